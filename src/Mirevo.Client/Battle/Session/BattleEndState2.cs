namespace Mirevo.Client.Battle;

/// <summary>The battle is over and shows its result.</summary>
public class BattleEndState2 : SingletonFsmState<BattleEndState2>
{
    [Pending]
    public override void OnEnterState(object? arg) { }

    [Pending]
    public override void OnLeaveState() { }
}

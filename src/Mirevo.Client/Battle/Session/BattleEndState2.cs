namespace Mirevo.Client.Battle;

/// <summary>The battle is decided and shows how it ended.</summary>
public class BattleEndState2 : SingletonFsmState<BattleEndState2>
{
    [Pending]
    public override void OnEnterState(object? arg) { }

    [Pending]
    public override void OnLeaveState() { }
}

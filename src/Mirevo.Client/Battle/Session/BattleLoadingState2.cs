namespace Mirevo.Client.Battle;

/// <summary>A battle is being loaded.</summary>
public class BattleLoadingState2 : SingletonFsmState<BattleLoadingState2>
{
    [Pending]
    public override void OnEnterState(object? arg) { }

    [Pending]
    public override void OnLeaveState() { }
}

namespace Mirevo.Client.Battle;

/// <summary>A battle is being loaded.</summary>
public class BattleLoadingState2 : SingletonFsmState<BattleLoadingState2>
{
    /// <summary>Everybody in the match, by number.</summary>
    public readonly List<PlayerReadyInfo> PlayerList = [];

    [Pending]
    public override void OnEnterState(object? arg) { }

    [Pending]
    public override void OnLeaveState() { }
}

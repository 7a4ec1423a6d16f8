namespace Mirevo.Client.Lobby;

/// <summary>The player stands in the lobby.</summary>
public class HallState : SingletonFsmState<HallState>
{
    [Pending]
    public override void OnEnterState(object? arg) { }

    /// <summary>Also called when a battle server is reached, so that the lobby is gone before the battle is there.</summary>
    [Pending]
    public override void OnLeaveState() { }
}

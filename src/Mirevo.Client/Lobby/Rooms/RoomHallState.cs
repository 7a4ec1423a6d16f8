namespace Mirevo.Client.Lobby;

/// <summary>A screen of the player's custom room. Goes back immediately if there is no room.</summary>
public abstract class RoomHallState<T> : THallState<T> where T : RoomHallState<T>, new()
{
    public sealed override void OnEnterState(object? arg)
    {
        if (TeamManager.Instance is not { HasTeam: true, IsRoom: true } && HallState.IsInstanceActive)
        {
            HallState.GoBack();
            return;
        }
        // Whoever leaves the room doesn't want to make another one.
        HallState.Instance.Fsm.RemoveTargetState(HallBaseCreateRoomSetState.Name);
        ShowRoom(arg);
    }

    /// <summary>From one room straight into another.</summary>
    public sealed override void OnRefreshState(object? arg)
    {
        UICreateRoom.DestroyInstance();
        ShowRoom(arg);
    }

    /// <summary>All room screens use the same window.</summary>
    public sealed override void OnLeaveState()
    {
        UICreateRoom.DestroyInstance();
        UIChat.DestroyInstance();
    }

    protected abstract void ShowRoom(object? arg);
}

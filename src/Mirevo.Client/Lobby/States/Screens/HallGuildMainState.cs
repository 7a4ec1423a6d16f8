namespace Mirevo.Client.Lobby;

public class HallGuildMainState : THallState<HallGuildMainState>
{
    public override void OnEnterState(object? arg)
    {
        // A player with a guild doesn't go back to looking for one.
        HallState.Instance.Fsm.RemoveTargetState(HallGuildCreateState.Name);
        HallState.Instance.Fsm.RemoveTargetState(HallGuildJoinState.Name);
        UIHallGuildMain.OpenUI(arg);
    }

    public override void OnLeaveState()
    {
        UIHallGuildMain.DestroyInstance();
        UIHallGuildMembers.DestroyInstance();
    }
}

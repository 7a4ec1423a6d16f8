namespace Mirevo.Client.Social;

public class HallGuildMainState : THallState<HallGuildMainState>
{
    public override void OnEnterState(object? arg)
    {
        // Going back must not lead to the guild search, now that the player has a guild.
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

/*
 * Only hides the members' window on leaving; HallGuildMainState destroys it.
 */
namespace Mirevo.Client.Social;

public class HallGuildMemberState : THallState<HallGuildMemberState>
{
    public override void OnEnterState(object? arg) => UIHallGuildMembers.OpenUI(arg);

    public override void OnLeaveState() => UIHallGuildMembers.IsVisable = false;
}

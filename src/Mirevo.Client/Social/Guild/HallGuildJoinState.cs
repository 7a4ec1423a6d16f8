/*
 * Calls UIHallGuildJoin.OpenUI on entering and destroys that window on leaving.
 */
namespace Mirevo.Client.Social;

public class HallGuildJoinState : THallState<HallGuildJoinState>
{
    public override void OnEnterState(object? arg) => UIHallGuildJoin.OpenUI(arg);

    public override void OnLeaveState() => UIHallGuildJoin.DestroyInstance();
}

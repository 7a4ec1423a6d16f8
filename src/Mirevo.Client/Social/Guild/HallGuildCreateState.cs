/*
 * Calls UIHallGuildCreateDetails.OpenUI on entering and destroys that window on leaving.
 */
namespace Mirevo.Client.Social;

public class HallGuildCreateState : THallState<HallGuildCreateState>
{
    public override void OnEnterState(object? arg) => UIHallGuildCreateDetails.OpenUI(arg);

    public override void OnLeaveState() => UIHallGuildCreateDetails.DestroyInstance();
}

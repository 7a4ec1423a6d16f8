/*
 * Ties the spectator window to a hall state: preloaded in Preprocess, shown on entering, destroyed
 * on leaving.
 */
namespace Mirevo.Client.Social;

public class HallSpectatorState : THallState<HallSpectatorState>
{
    public override void OnEnterState(object? arg) => UIHallSpectator.ShowUI(arg);

    public override void OnLeaveState() => UIHallSpectator.DestroyInstance();

    public override void Preprocess() => UIHallSpectator.PreLoadRes();
}

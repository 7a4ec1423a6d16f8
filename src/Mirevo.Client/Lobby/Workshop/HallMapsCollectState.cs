/*
 * Keeps the window of collected maps on screen during this lobby state: a refresh shows it again
 * with the new argument, leaving only hides it.
 */
namespace Mirevo.Client.Lobby;

public class HallMapsCollectState : THallState<HallMapsCollectState>
{
    public override void OnEnterState(object? arg) => UIHallMapsCollect.ShowUI(arg);

    public override void OnRefreshState(object? arg) => UIHallMapsCollect.ShowUI(arg);

    public override void OnLeaveState() => UIHallMapsCollect.IsVisable = false;

    public override void Preprocess() => UIHallMapsCollect.PreLoadRes();
}

/*
 * Keeps the map details window on screen during this lobby state: entering and refreshing both
 * hand their argument to ShowUI, leaving hides it.
 */
namespace Mirevo.Client.Lobby;

public class HallMapDetailsState : THallState<HallMapDetailsState>
{
    public override void OnEnterState(object? arg) => UIHallMapDetails.ShowUI(arg);

    public override void OnRefreshState(object? arg) => UIHallMapDetails.ShowUI(arg);

    public override void OnLeaveState() => UIHallMapDetails.IsVisable = false;

    public override void Preprocess() => UIHallMapDetails.PreLoadRes();
}

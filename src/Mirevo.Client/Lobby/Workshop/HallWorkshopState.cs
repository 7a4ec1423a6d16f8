/*
 * Keeps the workshop's main window on screen during this lobby state: enter and refresh both call
 * ShowUI with their argument, leaving hides it.
 */
namespace Mirevo.Client.Lobby;

public class HallWorkshopState : THallState<HallWorkshopState>
{
    public override void OnEnterState(object? arg) => UIHallWorkshop.ShowUI(arg);

    public override void OnRefreshState(object? arg) => UIHallWorkshop.ShowUI(arg);

    public override void OnLeaveState() => UIHallWorkshop.IsVisable = false;

    public override void Preprocess() => UIHallWorkshop.PreLoadRes();
}

/*
 * Keeps the maps library window on screen during this lobby state: enter and refresh take the same
 * path through ShowUI, leaving only hides it.
 */
namespace Mirevo.Client.Lobby;

public class HallMapsLibrarystate : THallState<HallMapsLibrarystate>
{
    public override void OnEnterState(object? arg) => UIHallMapsLibrary.ShowUI(arg);

    public override void OnRefreshState(object? arg) => UIHallMapsLibrary.ShowUI(arg);

    public override void OnLeaveState() => UIHallMapsLibrary.IsVisable = false;

    public override void Preprocess() => UIHallMapsLibrary.PreLoadRes();
}

/*
 * Shows the match window on entering and destroys it, rather than hiding it, on leaving.
 */
namespace Mirevo.Client.Lobby;

public class HallWorkshopMatchState : THallState<HallWorkshopMatchState>
{
    public override void OnEnterState(object? arg) => UIHallWorkshopMatch.ShowUI(arg);

    public override void OnLeaveState() => UIHallWorkshopMatch.DestroyInstance();
}

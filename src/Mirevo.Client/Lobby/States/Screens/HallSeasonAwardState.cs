namespace Mirevo.Client.Lobby;

public class HallSeasonAwardState : THallState<HallSeasonAwardState>
{
    public override void OnEnterState(object? arg) => UIHallSeasonAwardShow.ShowUI(arg);

    // The window shares its one place with the mall's.
    public override void OnLeaveState()
    {
        UIHallMallAwardShow.DestroyInstance();
        UIPopupMallTips.DestroyInstance();
        UIPopupMallBuy.DestroyInstance();
        UIPopupTeamMall.DestroyInstance();
    }
}

namespace Mirevo.Client.Lobby;

public class HallAwardShowState : THallState<HallAwardShowState>
{
    public override void OnEnterState(object? arg) => UIHallAwardShow.ShowUI(arg);

    // The window shares its one place with the mall's.
    public override void OnLeaveState()
    {
        UIHallMallAwardShow.DestroyInstance();
        UIPopupMallTips.DestroyInstance();
        UIPopupMallBuy.DestroyInstance();
        UIPopupTeamMall.DestroyInstance();
    }
}

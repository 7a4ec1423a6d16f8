namespace Mirevo.Client.Lobby;

public class HallMallChessSkinAwardState : THallState<HallMallChessSkinAwardState>
{
    public override void OnEnterState(object? arg) => UIHallMallChessSkinAwardShow.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIHallMallChessSkinAwardShow.DestroyInstance();
        UIPopupMallTips.DestroyInstance();
        UIPopupMallBuy.DestroyInstance();
        UIPopupTeamMall.DestroyInstance();
    }
}

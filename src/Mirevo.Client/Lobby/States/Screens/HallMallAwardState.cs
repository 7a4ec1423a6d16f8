namespace Mirevo.Client.Lobby;

public class HallMallAwardState : THallState<HallMallAwardState>
{
    public override void OnEnterState(object? arg) => UIHallMallAwardShow.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIHallMallAwardShow.DestroyInstance();
        UIPopupMallTips.DestroyInstance();
        UIPopupMallBuy.DestroyInstance();
        UIPopupTeamMall.DestroyInstance();
    }
}

namespace Mirevo.Client.Economy;

public class HallBagState : THallState<HallBagState>
{
    public override void OnEnterState(object? arg) => UIHallBag.ShowUI(arg);

    public override void OnRefreshState(object? arg) => UIHallBag.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIHallBag.IsVisable = false;
        UIPopupBagPropsSelect.DestroyInstance();
    }

    public override void Preprocess() => UIHallBag.PreLoadRes();
}

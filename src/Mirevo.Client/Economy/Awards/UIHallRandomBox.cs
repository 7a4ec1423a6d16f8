namespace Mirevo.Client.Economy;

public class UIHallRandomBox : PendingMenu<UIHallRandomBox>
{
    [Pending]
    public static void OpenUI(GoodsData? data) => PendingWindow.Tell();
}

public class HallRandomBoxState : ScreenState<HallRandomBoxState, UIHallRandomBox>;

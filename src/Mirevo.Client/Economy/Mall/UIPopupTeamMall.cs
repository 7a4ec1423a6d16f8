namespace Mirevo.Client.Economy;

public class UIPopupTeamMall : PendingMenu<UIPopupTeamMall>
{
    [Pending]
    public static void OpenUI(MallConsume mallConsume) => PendingWindow.Tell();
}

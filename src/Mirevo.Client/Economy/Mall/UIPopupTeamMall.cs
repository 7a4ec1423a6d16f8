namespace Mirevo.Client.Economy;

public static class UIPopupTeamMall
{
    /// <summary>Whether it is open.</summary>
    [Pending]
    public static bool HasInstance => false;

    [Pending]
    public static void OpenUI(MallConsume mallConsume) => PendingWindow.Tell();
}

namespace Mirevo.Client.Economy;

/// <summary>Asks for confirmation before spending currency.</summary>
public static class UIPopupCandyTips
{
    [Pending]
    public static void OpenUI(int moneyCount, int donutsCount, Action OnOk, string titleName, string comment, int showDes = 0) => PendingWindow.Tell();

    [Pending]
    public static void OpenUIBySkin(MallConsume _mallConsume, int moneyCount, int donutsCount, Action OnOk, string titleName, string comment, int showType = 0) =>
        PendingWindow.Tell();

    [Pending]
    public static void DestroyInstance() { }
}

namespace Mirevo.Client.Popups;

/// <summary>Tells a young player that the time is over.</summary>
public static class UIPopupGrowthGuardian
{
    [Pending]
    public static void Open() => PendingWindow.Tell();
}

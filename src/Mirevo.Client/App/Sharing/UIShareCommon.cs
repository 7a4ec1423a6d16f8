namespace Mirevo.Client.App;

public static class UIShareCommon
{
    [Pending]
    public static void OpenUI(object? arg) => PendingWindow.Tell();
}

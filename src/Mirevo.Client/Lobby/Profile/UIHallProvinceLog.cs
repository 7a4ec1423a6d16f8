namespace Mirevo.Client.Lobby;

public static class UIHallProvinceLog
{
    [Pending]
    public static void OpenUI(object? arg) => PendingWindow.Tell();
}

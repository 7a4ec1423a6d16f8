namespace Mirevo.Client.Lobby;

public static class UIHallCountryLog
{
    [Pending]
    public static void OpenUI(object? arg) => PendingWindow.Tell();
}

namespace Mirevo.Client.Economy;

public static class UIHallSeason
{
    [Pending]
    public static void OpenUI(object? arg) => PendingWindow.Tell();
}

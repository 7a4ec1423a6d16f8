namespace Mirevo.Client.Lobby;

public static class UIHallPicBookHeroPanel
{
    [Pending]
    public static void OpenUI(object? arg) => PendingWindow.Tell();
}

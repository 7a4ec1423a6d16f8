namespace Mirevo.Client.App;

/// <summary>Offers to share a picture that the player has taken of the game.</summary>
public static class UIScreenShot
{
    [Pending]
    public static void OpenUI(string url) => PendingWindow.Tell();
}

namespace Mirevo.Client.Social;

/// <summary>The lobby's side panel with friends and team.</summary>
[Pending]
public class UIHallSocialPanel : PendingMenu<UIHallSocialPanel>
{
    /// <param name="parent">Where it lies.</param>
    public static void OpenUI(Node parent) => PendingWindow.Tell();

    public void OnTweenMove(MoveType moveType) { }
}

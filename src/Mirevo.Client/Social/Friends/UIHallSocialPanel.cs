namespace Mirevo.Client.Social;

/// <summary>Friends and team at the side of the lobby.</summary>
[Pending]
public class UIHallSocialPanel : PendingMenu<UIHallSocialPanel>
{
    /// <param name="parent">Where it lies.</param>
    public static void OpenUI(Node parent) => PendingWindow.Tell();

    public void OnTweenMove(MoveType moveType) { }
}

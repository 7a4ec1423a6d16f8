namespace Mirevo.Client.Lobby;

/// <summary>What was said. All channels share it, one at a time.</summary>
public class ChatPage : Component
{
    public ChatScrollViewFiller ScrollViewFiller;

    /// <summary>Shown as long as nobody has said anything.</summary>
    public RectNode GoNothing;
    public Text NothingText;

    /// <summary>Leaves room for the controls of a channel.</summary>
    public void Place(float left, float top)
    {
        ScrollViewFiller.RectNode.Fill(left: left, top: top);
        GoNothing.Fill(left: left, top: top);
    }
}

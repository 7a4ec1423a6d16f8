namespace Mirevo.Client.Social;

/// <summary>Head, name and speech bubble.</summary>
public class WorldChatSide : Component
{
    public RectNode HeadPoint;
    public Text TxtName;
    public UIBubble Bubble;

    UIHeadBoxItem? _head;

    public void Show(in ChatMsgData message, float mostWidth)
    {
        _head ??= PlayerHeads.Take(HeadPoint);
        _head?.InitUI(message.HeadIconId, message.HeadPicFrame, null);
        TxtName.Content = message.UserName;
        Bubble.Init(message, mostWidth);
    }
}

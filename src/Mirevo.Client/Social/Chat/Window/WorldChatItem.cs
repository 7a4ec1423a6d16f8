namespace Mirevo.Client.Social;

/// <summary>A message with its sender: the player's own on the right, all others on the left.</summary>
public class WorldChatItem : Component
{
    const float NameHeight = 26, MostWidth = 430;

    public WorldChatSide Others, Own;

    public float Measure(in ChatMsgData message) => NameHeight + SideOf(message).Bubble.Measure(message, MostWidth).Y;

    public void Show(in ChatMsgData message)
    {
        var side = SideOf(message);
        Others.Node.SetActive(side == Others);
        Own.Node.SetActive(side == Own);
        side.Show(message, MostWidth);
    }

    WorldChatSide SideOf(in ChatMsgData message) => SelfPlayerInfo.IsSelf(message.UserId) ? Own : Others;
}

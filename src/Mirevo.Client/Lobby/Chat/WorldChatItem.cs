/*
 * Picks one of two sides by the sender and hides the other. Measuring and showing both take their
 * width from WidthFor, or the row's height would not match its wrapped text.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A message with its sender: the player's own on the right, all others on the left.</summary>
public class WorldChatItem : ChatItem
{
    const float NameHeight = 26, BesideBubble = 82, MostWidth = 560;

    public WorldChatSide Others, Own;

    public override bool IsFor(in ChatMsgData message) => message.Type != MsgType.System;

    protected override float MeasureBody(in ChatMsgData message)
    {
        var side = SideOf(message);
        return NameHeight + side.Bubble.Measure(ChatActions.AsText(message), WidthFor(side, message)).Y;
    }

    protected override void ShowBody(in ChatMsgData message)
    {
        var side = SideOf(message);
        Others.Node.SetActive(side == Others);
        Own.Node.SetActive(side == Own);
        side.Show(message, WidthFor(side, message));
    }

    WorldChatSide SideOf(in ChatMsgData message) => SelfPlayerInfo.IsSelf(message.UserId) ? Own : Others;

    /// <summary>
    /// In a row 600 wide, a bubble without an action gets 600 - 82 = 518; one 700 wide stops at
    /// 560.
    /// </summary>
    float WidthFor(WorldChatSide side, in ChatMsgData message) =>
        Math.Min(MostWidth, RectNode.Rect.Width - BesideBubble - side.WidthOfAction(message));
}

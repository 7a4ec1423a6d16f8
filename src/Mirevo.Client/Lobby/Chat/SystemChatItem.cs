/*
 * Shows a system message as bare text, in a row as high as that text plus padding.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Something that has happened.</summary>
public class SystemChatItem : ChatItem
{
    const float Padding = 12;

    public Text MsgText;

    public override bool IsFor(in ChatMsgData message) => message.Type == MsgType.System;

    /// <summary>
    /// Text 40 high gives 52.
    /// </summary>
    protected override float MeasureBody(in ChatMsgData message) => MsgText.Measure(message.Msg, MsgText.RectNode.Rect.Width).Y + Padding;

    protected override void ShowBody(in ChatMsgData message) => MsgText.Content = message.Msg;
}

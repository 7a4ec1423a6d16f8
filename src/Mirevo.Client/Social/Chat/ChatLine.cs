namespace Mirevo.Client.Social;

/// <summary>Shortens chat messages to fit into a narrow space.</summary>
static class ChatLine
{
    const string Dots = "...";
    const string Colon = "：";

    /// <summary>The message as text, even if it is an emote or invitation.</summary>
    public static string WordsOf(in ChatMsgData message) => message switch
    {
        { IsExpression: true } => Localization.GetText("Chat_ExpressionTips"),
        { Type: MsgType.Recommend } => Localization.GetText("Recommend_TipsContent_05"),
        _ => Util.RemoveRichTextChar(message.Msg),
    };

    /// <summary>Shortens a message to the space left next to the sender's name.</summary>
    public static string Fit(string sender, string words, Text into)
    {
        var room = into.RectNode.Rect.Width - Utility.GetTextLength(sender + Colon, into);
        if (words == "" || Utility.GetTextLength(words, into) <= room)
            return words;
        var kept = 0;
        while (kept < words.Length && Utility.GetTextLength(words[..kept], into) < room)
            kept++;
        // The dots are about as wide as two Latin letters or one Chinese character.
        kept = Math.Max(0, kept - (words[^1] is >= ')' and <= 'z' ? 2 : 1));
        if (kept > 0 && Utility.GetTextLength(words[..kept] + Dots, into) > room)
            kept--;
        if (kept > 0 && char.IsHighSurrogate(words[kept - 1]))
            kept--;
        return words[..kept] + Dots;
    }
}

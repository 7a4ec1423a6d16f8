namespace Mirevo.Client.Social;

/// <summary>What a player says.</summary>
/// <param name="ExpressionId">0 for a text.</param>
/// <param name="ShortcutIndex">Number of a quick phrase; −1 for what was typed.</param>
/// <param name="ReceiverId">Only for private messages.</param>
public readonly record struct SendChatData(string Content, uint ExpressionId = 0, int ShortcutIndex = -1, string ReceiverId = "");

namespace Mirevo.Client.Social;

/// <summary>A line of a chat.</summary>
[Pending]
public struct ChatMsgData;

namespace Mirevo.Client.Social;

/// <summary>The latest message of a channel.</summary>
public class LastChatData
{
    public ChatMsgData MsgData;
    public CHATTYPE ChatType;
}

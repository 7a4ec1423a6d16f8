namespace Mirevo.Client.Social;

/// <summary>A line of a chat.</summary>
[Pending]
public struct ChatMsgData
{
    /// <summary>−1 for no line.</summary>
    public int MsgId;
    public string UserName;
    public string Msg;
    public bool IsExpression;
    public MsgType Type;

    /// <summary>When it came, in seconds since the start of the program.</summary>
    public long time;

    public enum MsgType { Normal = 0, Recommend = 5 }
}

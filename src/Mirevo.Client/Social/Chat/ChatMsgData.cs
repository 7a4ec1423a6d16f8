namespace Mirevo.Client.Social;

/// <summary>A chat message.</summary>
[Pending]
public struct ChatMsgData
{
    /// <summary>−1 for no message.</summary>
    public int MsgId;
    public string UserName;
    public string Msg;
    public bool IsExpression;
    public MsgType Type;

    /// <summary>When it arrived, in seconds since program start.</summary>
    public long time;

    public enum MsgType { Normal = 0, Recommend = 5 }
}

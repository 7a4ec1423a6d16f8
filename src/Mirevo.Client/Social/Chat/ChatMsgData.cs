namespace Mirevo.Client.Social;

/// <summary>A chat message.</summary>
public struct ChatMsgData
{
    /// <summary>−1 for no message.</summary>
    public int MsgId;

    /// <summary>Who sent it.</summary>
    public string UserId, UserName;
    public uint HeadIconId, HeadPicFrame, BubbleId;

    /// <summary>The sender's number in the match; <see cref="ChatMgr.NoPlayer"/> for who doesn't play.</summary>
    public uint PlayerIndex;
    public string Msg;

    /// <summary>0 for a text.</summary>
    public uint ExpressionId;
    public MsgType Type;

    /// <summary>When it arrived, in seconds since program start.</summary>
    public long time;

    public enum MsgType { Normal = 0, Recommend = 5 }

    public readonly bool IsExpression => ExpressionId != 0;
}

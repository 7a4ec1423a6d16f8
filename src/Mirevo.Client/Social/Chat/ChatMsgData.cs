namespace Mirevo.Client.Social;

/// <summary>A chat message, with its sender as known when it came.</summary>
public partial struct ChatMsgData()
{
    /// <summary>−1 for no message.</summary>
    public int MsgId;

    /// <summary>Who sent it.</summary>
    public string UserId = "", UserName = "";

    /// <summary>To whom a private message goes.</summary>
    public string ReceiverId = "";
    public string Country = "";
    public uint Province, Level;

    /// <summary>The sender's tier.</summary>
    public uint Cup;
    public uint HeadIconId, HeadPicFrame, BubbleId;

    /// <summary>Style of the sender's lines that fly over a match.</summary>
    public uint DanmakuId;
    public App.PlayerGuildInfo? GuildInfo;

    /// <summary>What the sender plays on.</summary>
    public PLATFORMTYPE DeviceType;

    /// <summary>Style of the sender's name, from a battle pass; 0 for none.</summary>
    public uint PassportSpecialNameType;

    /// <summary>Only for lines of the guild and of matches.</summary>
    public CHATTYPE channelType;

    /// <summary>The sender's number in the match; <see cref="ChatMgr.NoPlayer"/> for who doesn't play.</summary>
    public uint PlayerIndex;

    /// <summary>Without tags, unless it is a <see cref="CampLine"/>.</summary>
    public string Msg = "";

    /// <summary>0 for a text.</summary>
    public uint ExpressionId;
    public MsgType Type;

    /// <summary>What a <see cref="MsgType.InviteItem"/> leads to.</summary>
    public InviteInfo? Invite;

    /// <summary>The line-up of a <see cref="MsgType.Recommend"/>.</summary>
    public SharedLineup? recommendBase;

    /// <summary>When it arrived, in seconds since program start.</summary>
    public long time;

    /// <summary>When it was sent, by the server's clock.</summary>
    public long SendTime;

    /// <summary>So much time has passed since the message before that its own is shown.</summary>
    public bool NeedShowTime;

    public readonly bool IsExpression => ExpressionId != 0;
}

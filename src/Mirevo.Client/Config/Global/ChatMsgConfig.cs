namespace Mirevo.Client.Config;

/// <summary>Limits of the chat. Times in seconds.</summary>
public class ChatMsgConfig
{
    public int MaxRecordCnt = 10;
    public float OutOfDateTime = 120;
    public int DuplicateCount = 4;
    public int WorldInterval = 3;
    public int WorldLevelLimit = 3;
    /// <summary>Number of messages kept in world chat.</summary>
    public int MaxWorldChatCnt = 8;
    public int BarrageInterval = 3;
    public int PvpChatLimit = 15;
    public int PrivateInterval;
    public int TeamInteval;
    /// <summary>How long an emote is shown above a player in a match.</summary>
    public float ExpressionShowCDTime = 5;
    public float InviteCDTime = 30;
    /// <summary>An emote sent more often than this becomes a favourite.</summary>
    public int RecordSendEmotionNum = 10;
    public int RecordEmotionCount = 14;
    public Color CampColor;
}

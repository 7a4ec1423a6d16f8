namespace Mirevo.Client.Social;

/// <summary>Somebody with whom the player talks, or could.</summary>
public class ChatState(string userId)
{
    const int OnlineBonus = 1_000_000_000, NewBonus = 100_000_000;

    readonly string _unreadKey = "UnreadTalk_" + userId;

    public string UserId => userId;

    /// <summary>What the player hasn't read, also before the program was started.</summary>
    public uint MsgCount
    {
        get => AccountProfile.GetProfileUint(_unreadKey, 0);
        set
        {
            if (value == MsgCount)
                return;
            AccountProfile.SetProfileUint(_unreadKey, value);
        }
    }

    /// <summary>The talk that is open.</summary>
    public bool IsTalking { get; set; }

    /// <summary>The last message from there, in seconds since the program started; 0 for none.</summary>
    public long LastSendTime { get; set; }

    public bool IsNew => MsgCount > 0;

    public bool IsOnline => PlayerInfoManager.Instance.GetPlayerInfo(userId) is { } player && player.Status != PLAYERSTATUS.Offline;

    /// <summary>Highest first: who is there, with news, who wrote last.</summary>
    public long Sort => (IsOnline ? OnlineBonus : 0) + (IsNew ? NewBonus : 0) + Math.Min(LastSendTime, NewBonus - 1);
}

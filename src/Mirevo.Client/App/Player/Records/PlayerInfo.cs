namespace Mirevo.Client.App;

/// <summary>
/// Everything known about a player. Maps from messages are stored without copying. After changing a record, call
/// <see cref="NotifyChange"/>.
/// </summary>
public partial class PlayerInfo
{
    public string UserId = "";
    public string UserName = "";

    /// <summary>The record may still be on its way.</summary>
    public string ShownName => UserName == "" ? Localization.GetText("Common_UpdatingNickName") : UserName;

    /// <summary>Country code, also the name of the flag sprite.</summary>
    public string Country = "";
    public uint Province;

    /// <summary>The player's id on the login channel.</summary>
    public string channelId = "";
    public CHANELTYPE ChannelType;

    /// <summary>Never null.</summary>
    public readonly PlayerGuildInfo GuildInfo = new();

    /// <summary>Seconds of server time.</summary>
    public long LastLoginTime;
    public long RegisterTime;

    /// <summary>When moderators last removed the portrait.</summary>
    public long ResetHeadPicTime;

    /// <summary>Points in tournaments.</summary>
    public uint TournamenPoint;

    /// <summary>Plays on a console and only with other console players.</summary>
    public bool Ps4Only;

    /// <summary>The match that the player watches; 0 for none.</summary>
    public ulong ObservePvpId;
    public uint CompetitionCnt;
    public uint followCount;
    public uint fansCount;

    /// <summary>Paths of recorded matches.</summary>
    public IDictionary<ulong, string> historyPvp = new Dictionary<ulong, string>();
    public readonly List<CSDTPunishment> listPunishment = [];

    /// <summary>Features closed for this player only.</summary>
    public readonly List<SWITCHTYPE> FuncSwitchs = [];

    public LAUNCHTYPE LaunchType;
    public CHANNELVIPTYPE ChannelVipType;

    // The following is only filled for the local player.

    /// <summary>When country and province may be changed again.</summary>
    public long refreshCountryTime;
    public long RefreshProvinceTime;

    /// <summary>Today's first win has been rewarded.</summary>
    public bool IsDailyFirstWin;

    /// <summary>The daily refresh: seconds after midnight in universal time, and the hour on the device's clock.</summary>
    public int ServerRefreshTime;
    public string ServerRefreshLocalTime = "";
    public int RefreshTimeWeekly;

    public IDictionary<uint, long> expBonus = new Dictionary<uint, long>();
    public IDictionary<uint, long> candyBonus = new Dictionary<uint, long>();

    /// <summary>Period in which the game asks for a rating in the shop.</summary>
    public long CommentBeginTime;
    public long CommentEndTime;

    public readonly Signal<PlayerInfo> ChangeCallback = new();

    /// <summary>The avatar has changed.</summary>
    public readonly Signal<PlayerInfo> SkinChangeCallback = new();
    public readonly Signal SceneChangeCallback = new();

    public PLATFORMTYPE LastLoginDeviceType { get; set; }

    public DateTime RegisterDateTime => Util.GetSvrDateTime(RegisterTime);

    CSDTPermission? Permission { get; set; }

    /// <summary>Who may see the matches. Never null.</summary>
    public CSDTPermission permission { get => Permission ??= new(); set => Permission = value; }

    bool IsOwn => SelfPlayerInfo.IsSelf(UserId);

    public void NotifyChange() => ChangeCallback.Invoke(this);

    public void NotifySkinChange() => SkinChangeCallback.Invoke(this);

    public void SceneChange() => SceneChangeCallback.Invoke();
}

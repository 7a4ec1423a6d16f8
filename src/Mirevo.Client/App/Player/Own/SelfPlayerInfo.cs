namespace Mirevo.Client.App;

/// <summary>
/// The local player: the login answer and everything that has changed since. All features read these values, so they
/// are static; the instance handles messages of the server.
/// </summary>
[AutoCreateSingleton]
public partial class SelfPlayerInfo : Singleton<SelfPlayerInfo>
{
    static PlayerInfo? _playerInfo = new();

    /// <summary>Used while there is no player.</summary>
    public static readonly PlayerInfo EmptyPlayerInfo = new();

    /// <summary>Login channels linked to the account.</summary>
    public static readonly ChannelBindInfo ChannelBindInfo = new();

    /// <summary>The player's profile on the messenger used to log in.</summary>
    public static readonly ParloOrCRInfo OwnParloOrCRInfo = new();

    /// <summary>Counters of the matches that all players play together.</summary>
    public static readonly WeMatchInfo WeMatchInfo = new();

    /// <summary>Values by the numbers of <see cref="PropertyType"/>.</summary>
    public static readonly IPlayerProperty playerProperty = new();

    /// <summary>Raised after every login, including reconnects.</summary>
    public static readonly Signal<CSRspLogin> LoginCallback = new();

    /// <summary>A different player has logged in.</summary>
    public static readonly Signal AccountChangeCallback = new();

    /// <summary>Never null. A new object after each login.</summary>
    public static PlayerInfo PlayerInfo => _playerInfo ?? EmptyPlayerInfo;

    /// <summary>Empty before the first login. Stays after a logout.</summary>
    public static string UserId { get; internal set; } = "";

    /// <summary>The player's id for the voice service.</summary>
    public static string UniqueId { get; private set; } = "";

    /// <summary>The player being watched.</summary>
    public static string WatchUserId { get; set; } = "";

    /// <summary>Of the last login on this device; null before the first one.</summary>
    public static string? LastLoginUserId => Prefs.Has(Usage.LastUserKey) ? Prefs.GetText(Usage.LastUserKey) : null;

    /// <summary>The account has no player yet.</summary>
    public static bool FirstLogin
    {
        get => Prefs.GetInt("_FirstLogin_" + OrskParam.OpenId) == 0;
        set
        {
            Prefs.SetInt("_FirstLogin_" + OrskParam.OpenId, value ? 0 : 1);
            Prefs.Save();
        }
    }

    /// <summary>From a logout until the next login.</summary>
    public static bool Offline { get; private set; }

    /// <summary>The phone number linked to the account.</summary>
    public static string PhoneNumber { get; set; } = "";

    /// <summary>Server time in seconds.</summary>
    public static long BindPhoneNumberTime { get; set; }

    /// <summary>The server's id for customer service.</summary>
    public static string ServerId => "def_01";

    public static string SvServiceAppId { get; private set; } = "";

    public static string SvServiceAppKey { get; private set; } = "";

    /// <summary>RSA key, as XML, that encrypts reports about players.</summary>
    public static string PlayerReportPublicKey { get; set; } = "";

    /// <summary>Where reports about players go; null when the server names no address.</summary>
    public static string? ReportCallbackUrl { get; private set; } = "";

    /// <summary>The <see cref="VoiceMark"/> of servers where teams can talk only while they play.</summary>
    public const uint VoiceInMatches = 2;

    /// <summary>0 without a voice service.</summary>
    public static uint VoiceMark { get; private set; }

    /// <summary>Teams can talk here.</summary>
    public static bool HasTeamVoice => VoiceMark == 3 || VoiceMark == VoiceInMatches && OnlineState.InMatch;

    /// <summary>The player's code for inviting others.</summary>
    public static string? voravuduInviteCode { get; set; }

    /// <summary>When that code may be changed again.</summary>
    public static long resetInviteCodeCD { get; set; }

    /// <summary>When moderators last removed the portrait, in server time.</summary>
    public static long ResetHeadPicTime { get; private set; }

    /// <summary>Returning players who linked themselves to this one.</summary>
    public static uint BindOldUerdCount { get; private set; }

    public static bool IsSelf(string? otherUserId) => otherUserId == UserId;

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        ChannelBindInfo.Initialize();
    }

    public override void Uninitialize() => ChannelBindInfo.Uninitalize();

    /// <summary>The values stay readable until the next login.</summary>
    public static void Logout()
    {
        Offline = true;
        AccountProfile.Accout = null;
    }
}

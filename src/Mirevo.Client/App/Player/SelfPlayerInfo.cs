namespace Mirevo.Client.App;

/// <summary>The player of this client.</summary>
public static partial class SelfPlayerInfo
{
    static CountryData? _cfgCountry;

    /// <summary>Decides whose tables the player gets. Empty until the server names one.</summary>
    public static string CfgCountryCode
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _cfgCountry = CfgDataMgr.Instance.GetCountryDataByCountry(value);
            ResUtility.NotifyCfgUpdate();
            CfgDataMgr.Instance.Reload();
        }
    } = "";

    /// <summary>Empty before the login.</summary>
    [Pending]
    public static PlayerInfo PlayerInfo { get; } = new();

    /// <summary>The server keeps players of desktops and telephones apart.</summary>
    [Pending]
    public static bool TagPCMobileInterflow { get; set; }

    [Pending]
    public static string? UserId { get; private set; }

    /// <summary>Of the last login on this device; null before the first one.</summary>
    [Pending]
    public static string? LastLoginUserId => UserId;

    /// <summary>The number that the account is bound to.</summary>
    [Pending]
    public static string PhoneNumber { get; set; } = "";

    /// <summary>The account has no player yet.</summary>
    [Pending]
    public static bool FirstLogin { get; set; }

    /// <summary>The profile at the messenger that served the login.</summary>
    public static readonly ParloOrCRInfo OwnParloOrCRInfo = new();

    /// <summary>Names the server to the customer service.</summary>
    public static string ServerId => "def_01";

    [Pending]
    public static string SvServiceAppId => "";

    [Pending]
    public static string SvServiceAppKey => "";

    /// <summary>Another player than before has logged in.</summary>
    [Pending]
    public static event Action? AccountChangeCallback { add { } remove { } }

    /// <summary>Number of the tables for the player's country; empty without countries.</summary>
    public static string GetCfgCountryZone()
    {
        _cfgCountry ??= CfgDataMgr.Instance.GetCountryDataByCountry(CfgCountryCode);
        return _cfgCountry == null ? "" : Utility.ToCachedString(_cfgCountry.Zone);
    }

    /// <summary>Takes over what the server knows of the player.</summary>
    [Pending]
    public static void Login(CSRspLogin rsp) => UserId = rsp.Id;
}

namespace Mirevo.Client.App;

/// <summary>State of the publishing platform's editions, and of starts from its game centre.</summary>
public static partial class OrskParam
{
    /// <summary>The game has to log in first.</summary>
    public const int eFlag_NeedLogin = 3001;
    /// <summary>Login data came with the start and waits in <see cref="PlatformBridge.LoginSuccessParamStr"/>.</summary>
    public const int eFlag_UrlLogin = 3002;
    /// <summary>The player has to choose between two accounts.</summary>
    public const int eFlag_NeedSelectAccount = 3003;

    /// <summary>Login channel of a start from the game centre; -1 for none.</summary>
    public static int WakeUpChannelId = -1;
    public static int WakeUpRetFlag;

    /// <summary>The player chose the account that came with the start.</summary>
    public static bool NeedSwitchAccount;

    /// <summary>The program that started the game; null when the player did.</summary>
    public static string? LaunchFrom;
    public static string? gamedata;

    /// <summary>The player is being asked which account to use. The team of the start is joined only after that.</summary>
    public static bool IsAnthor;

    /// <summary>The publisher's area of the login in use.</summary>
    public static int AreaId = 2;
    public static int AreaIdCR;
    public static int AreaIdParlo;

    public static bool IsOrskChannel => AppUtil.GetBuildChannelId() == "orsk";

    public static bool IsOrskChildChannel => AppUtil.GetBuildChannelId().Contains("orsk");

    /// <summary>The login channel in use.</summary>
    public static int CurrentType => PlatformBridge.Instance.CurrentChannelId;

    /// <summary>The messenger of this login can invite friends who aren't in the game.</summary>
    public static bool CanInviteFromMessenger => (CHANELTYPE)CurrentType switch
    {
        CHANELTYPE.Parlo => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ParloOfflineInvite),
        CHANELTYPE.Cr => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_CROfflineInvite),
        _ => false,
    };

    public static bool IsParloOrCRChannel => (CHANELTYPE)CurrentType is CHANELTYPE.Parlo or CHANELTYPE.Cr;

    /// <summary>The team to join, and who invites.</summary>
    public static string? TeamId { get; set; }

    public static string? UserId { get; set; }

    /// <summary>Reads them from <see cref="gamedata"/>, written as "TeamId_1_UserId_2".</summary>
    public static void SetTeamIdAndUserId()
    {
        var parts = (gamedata ?? "").Split('_');
        TeamId = After("TeamId") ?? TeamId;
        UserId = After("UserId") ?? UserId;

        string? After(string name) =>
            Array.IndexOf(parts, name) is >= 0 and var i && i + 1 < parts.Length && parts[i + 1] != "" ? parts[i + 1] : null;
    }

    internal static void ClearTeam() => (TeamId, UserId) = (null, null);
}

/*
 * Maps the name of a lobby state to the key of its 3D backdrop. CitySceneManager.SwitchScene first
 * asks Stays, which leaves the current backdrop alone, and only then For. It tries the key, and
 * the fallback only when the key yields no scene. With neither, it shows the player's own scene,
 * blurred.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Assigns 3D backdrops to the lobby's screens.</summary>
static class Backdrops
{
    const string Mall = "UI_Mall", Pass = "UI_Passport", Season = "UI_Season", Gift = "UI_Gift", Tournament = "UI_Tournament";
    const string Heroes = "UI_PicShowChess", Guild = "UI_Guild";

    /// <summary>The edition with its own season backdrop.</summary>
    const string OwnSeasonChannel = "cb", OwnSeason = "UI_SeasonCb";

    /// <summary>Screens that keep the current backdrop.</summary>
    static readonly HashSet<string> _stateWhiteList =
        [HallPicInfoState.Name, HallMallSceneState.Name, HallMainState.Name, HallMainPlayerState.Name];

    /// <summary>
    /// Checked before the switch in For, so a state listed here gets the mall even if an arm names
    /// it too.
    /// </summary>
    static readonly HashSet<string> _stateMallList =
    [
        HallScenePreviewState.Name, HallChargeState.Name, HallMallState.Name, HallAwardShowState.Name,
        HallRandomBoxState.Name, HallMallGeneralState.Name, HallMallAwardState.Name, HallActivityState.Name, HallMallFragmentState.Name,
        HallMallChessSkinAwardState.Name,
    ];

    public static bool Stays(string hallName) => _stateWhiteList.Contains(hallName);

    /// <returns>The scene, and a fallback if it is missing. Null means the player's own scene.</returns>
    public static (string? Key, string? Fallback) For(string hallName)
    {
        if (_stateMallList.Contains(hallName))
            return (Mall, null);
        // Arms compare with class names, since patterns need constants, while the sets above hold
        // each state's Name. Period 12 gives "UI_Passport_12", with "UI_Passport" as fallback.
        return hallName switch
        {
            nameof(HallBattlePassportState) or nameof(HallBattlePassportBuyState) =>
                ($"{Pass}_{BattlePassportMgr.Instance.Period}", Pass),
            nameof(HallSeasonState) => (SeasonKey(""), Season),
            nameof(HallSeasonAwardState) => (SeasonKey("_Mh_"), Season),
            nameof(HallCommonOpenBoxState) => (Gift, null),
            nameof(HallTournamentState) or nameof(HallTournamentDetailsState) or nameof(HallGuildCreateState) or nameof(HallGuildJoinState)
                or nameof(HallGuildMemberState) => (Tournament, null),
            nameof(HallPicShowChess) => (Heroes, null),
            nameof(HallGuildMainState) => (Guild, null),
            _ => (null, null),
        };
    }

    /// <summary>
    /// In season 7, "" gives "UI_Season7" and "_Mh_" gives "UI_Season_Mh_7". The special channel
    /// ignores both kind and season.
    /// </summary>
    static string SeasonKey(string kind) => PlatformBridge.Instance.GetChannelID() == OwnSeasonChannel
        ? OwnSeason
        : $"{Season}{kind}{SelfPlayerInfo.PlayerInfo.season.CurRankSeason}";
}

namespace Mirevo.Client.Battle;

/// <summary>Everything that a match needs to know before it begins.</summary>
public partial class BattleCreateInfo
{
    /// <summary>Melee rules are sent together with modes, as numbers from here on.</summary>
    public const uint FirstMeleeRule = 1000;

    /// <summary>For the server inside the process.</summary>
    public EMVGameMode ClientMode;

    /// <summary>Under which the battle core keeps the match.</summary>
    public ulong gameIndex;

    public ulong BattleId;

    /// <summary>The local user, or the player being watched.</summary>
    public string HostPlayerId = "";

    public string OpenPlatAppId = "";
    public bool IsWatch;
    public int SequenceInterval = 500;
    public long CreateTime;

    /// <summary>The match runs already.</summary>
    public bool IsReconnect;

    public uint MeleeRule;
    public PVPMODE PvpMode;

    /// <summary>The mode whose rules hold: rooms of friends can choose.</summary>
    public PVPMODE ApplyMode;

    /// <summary>Only set when watching a tournament.</summary>
    public ulong tNClassRoundId;

    public uint CustomSubMode;

    /// <summary>Whether the local user plays, watches or is referee.</summary>
    public TEAMGROUP TeamGroup;

    public BattleModeConfig? Battle2ModeConfig;
    public bool IsTournamentRoom;
    public BattleExtData? ExtData;

    /// <summary>The user-made map.</summary>
    public WorkshopSetting? Workshop;

    /// <summary>Played for beans.</summary>
    public bool FobblesMode;

    /// <summary>Begins at once, without the loading screen.</summary>
    public bool IsNoLoading;

    /// <summary>The server runs inside the process.</summary>
    public bool IsOffline;

    public bool IsGuide;

    /// <summary>Voice rooms of the match and of the own camp.</summary>
    public string PvpVoiceId = "", PvpVoiceUserId = "", CampVoiceId = "";
    public uint PvpVoiceMemId, CampVoiceMemId;

    /// <summary>Picture of the community whose room it is.</summary>
    public string CommunityLogoIcon = "";

    /// <summary>By their numbers, like the next two.</summary>
    public readonly List<Battle2PlayerData> PlayerList = [];
    public readonly List<Battle2PlayerData> RefereePlayerList = [];
    public readonly List<Battle2PlayerData> ObserverPlayerList = [];

    BattleMode _battleMode;

    /// <summary>Carries what the battle core and its server tell each other.</summary>
    public IFrameProcessor? FrameProcessor { get; set; }

    public BattleMode Mode
    {
        get
        {
            if (_battleMode == BattleMode.None)
                _battleMode = RulesMode is PVPMODE.TeamBattle or PVPMODE.TeamBattleRank ? BattleMode.MirevoTeam : BattleMode.Mirevo;
            return _battleMode;
        }
    }

    public bool IsCloseReadBookButton => RulesMode == PVPMODE.CombatTraining;

    public bool IsMeleeModel => RulesMode == PVPMODE.Melee && MeleeRule != 0;

    public bool IsOfflineModel => IsOffline;

    /// <summary>Only rooms of friends can pause.</summary>
    public bool IsGamePauseAndResumeable => !IsWatch && !IsTournamentRoom && Workshop is null && PvpMode == PVPMODE.Custom
        && TeamGroup is TEAMGROUP.TypeCompetotpr or TEAMGROUP.TypeReferee;

    PVPMODE RulesMode => PvpMode == PVPMODE.Custom ? ApplyMode : PvpMode;

    public List<string> GetSpecifyTeamGroupPlayers(TEAMGROUP type) =>
        [.. PlayerList.Where(player => player.TeamGroup == type).Select(player => player.UserId)];

    /// <returns><see cref="TEAMGROUP.TypeMaxNum"/> for somebody who doesn't play.</returns>
    public TEAMGROUP GetPlayerTeamGroup(string? playerID) =>
        string.IsNullOrEmpty(playerID)
            ? TEAMGROUP.TypeMaxNum : PlayerList.Find(player => player.UserId == playerID)?.TeamGroup ?? TEAMGROUP.TypeMaxNum;

    /// <summary>Key of the mode's name.</summary>
    public string GetBattleTypeName(PVPMODE curPVPMPDE) => curPVPMPDE switch
    {
        >= PVPMODE.Mirevo and <= PVPMODE.TeamBattleRank or PVPMODE.NewPlayerGuide => $"Mode_Type_{(int)curPVPMPDE}",
        PVPMODE.CombatTraining => "Mode_Type_18",
        _ => "",
    };
}

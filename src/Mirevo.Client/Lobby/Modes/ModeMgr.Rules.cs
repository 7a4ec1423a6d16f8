namespace Mirevo.Client.Lobby;

/// <summary>Which modes exist, are open, and suit the player and the team.</summary>
public partial class ModeMgr
{
    public List<PVPMODE> ModeTypes { get; } =
    [
        PVPMODE.Mirevo, PVPMODE.MirevoRank, PVPMODE.NewPlayer, PVPMODE.Melee, PVPMODE.NewPlayerGuide,
        PVPMODE.TeamBattle, PVPMODE.TeamBattleRank, PVPMODE.CombatTraining,
    ];

    /// <summary>Modes that the server has closed.</summary>
    public List<PVPMODE> CloseModeTypes { get; } = [];

    public bool CurrentModeTeamSupport => CheckModeTeamSupport(CurrentMode);

    public bool CheckModeIsOpen(PVPMODE mode)
    {
        if (!ModeIsOpen && GlobalConfig.Instance.IsContainsMode(mode))
            return false;
        return mode switch
        {
            PVPMODE.Mirevo or PVPMODE.MirevoRank or PVPMODE.TeamBattle or PVPMODE.TeamBattleRank => ModeTypes.Contains(mode),
            PVPMODE.Custom => TeamManager.Instance.IsValid,
            PVPMODE.Melee => SelfPlayerInfo.HasMelee,
            _ => true,
        };
    }

    public bool CheckModeLvUnlock(PVPMODE mode) => CheckModeLvUnlock(mode, out _);

    /// <param name="unLockLvl">The level that opens it.</param>
    public bool CheckModeLvUnlock(PVPMODE mode, out int unLockLvl)
    {
        var row = RowOf(mode);
        unLockLvl = (int)(row?.Lvl ?? 0);
        return row != null && SelfPlayerInfo.PlayerInfo.Level >= row.Lvl;
    }

    /// <summary>Whether the mode selection offers a mode.</summary>
    /// <param name="needViewMelee">Also offer melee in the days when it is closed.</param>
    public bool GetModeUnLock(PVPMODE mode, bool needViewMelee) =>
        CheckModeLvUnlock(mode)
        && (CheckModeIsOpen(mode) || needViewMelee && mode == PVPMODE.Melee)
        && (!TeamManager.Instance.IsRoom || RowOf(mode) is { ApplyCustomMode: true });

    /// <summary>Whether matches of this mode are ranked.</summary>
    public bool CheckModeChangeMMR(PVPMODE mode) => RowOf(mode) is { ChangeMmr: true };

    public bool CheckModeTeamSupport(PVPMODE mode) => RowOf(mode) is { TeamPlayerNum: > 1 };

    /// <summary>Whether the player can invite others to what is selected.</summary>
    /// <param name="error">Why not.</param>
    public bool CheckTeamSupport(out string error)
    {
        var type = CurrentPvpType;
        var isPossible = type == ePvpType.Workshop || type != ePvpType.Tournament && CurrentModeTeamSupport;
        error = isPossible ? "" : type == ePvpType.Tournament
            ? Localization.GetText("Tournament_Tips_41")
            : Localization.GetText($"Mode_Type_{(int)CurrentMode}") + Localization.GetText("Team_24");
        return isPossible;
    }

    /// <summary>Modes by the card that offers them, in the order of the cards.</summary>
    public SortedDictionary<uint, List<PVPMODE>> GetAllModelDic()
    {
        var groups = new SortedDictionary<uint, List<PVPMODE>>();
        foreach (var mode in CfgDataMgr.Instance.GetAllModelData())
        {
            var isBlocked = !ModeIsOpen && GlobalConfig.Instance.IsContainsMode(mode) || GlobalConfig.Instance.IsContainsLiteMode(mode);
            if (isBlocked || GroupOf(mode) is not { } group)
                continue;
            if (!groups.TryGetValue(group, out var modes))
                groups.Add(group, modes = []);
            if (!modes.Contains(mode))
                modes.Add(mode);
        }
        return groups;
    }

    public EModeClassType GetClassTypeByMode(PVPMODE mode) =>
        RowOf(mode) is { } row && GlobalConfig.Instance.ModeConfig.FindLast(entry => entry.Class == row.Class) is { } found
            ? found.ClassType : EModeClassType.Classic;

    public List<PVPMODE> GetModeByClassType(EModeClassType type)
    {
        var number = GlobalConfig.Instance.ModeConfig.FindLast(entry => entry.ClassType == type)?.Class ?? 0;
        return ModeTypes.FindAll(mode => RowOf(mode)?.Class == number);
    }

    public void SetNewPlayerModeCloseOpen(bool isOpen)
    {
        var (from, to) = isOpen ? (CloseModeTypes, ModeTypes) : (ModeTypes, CloseModeTypes);
        from.Remove(PVPMODE.NewPlayer);
        if (!to.Contains(PVPMODE.NewPlayer))
            to.Add(PVPMODE.NewPlayer);
    }

    /// <summary>How a mode is played, a numbered line for each rule. Empty if there is nothing to say.</summary>
    public static string RulesOf(PVPMODE mode)
    {
        var rules = new List<string>();
        Localization.QueryTextByPrefix($"ModeRule_{(int)mode}", rules);
        return string.Join('\n', rules.Select((rule, index) => $"{index + 1}. {rule}"));
    }

    static ModeData? RowOf(PVPMODE mode) => CfgDataMgr.Instance.GetModeDataCfgInfo(mode);

    static uint? GroupOf(PVPMODE mode) => mode switch
    {
        PVPMODE.MirevoRank or PVPMODE.TeamBattleRank => 0,
        PVPMODE.Mirevo or PVPMODE.TeamBattle => 1,
        PVPMODE.CombatTraining => 2,
        PVPMODE.Melee => 3,
        PVPMODE.NewPlayer => 4,
        PVPMODE.NewPlayerGuide => 5,
        PVPMODE.Custom or PVPMODE.ModeMaxNum => null,
        _ => (uint)mode,
    };
}

namespace Mirevo.Client.Lobby;

/// <summary>
/// Knows what the start button starts: the kind of match and, for matches of the game itself, the mode. Both are remembered for each
/// account.
/// </summary>
public partial class ModeMgr : Singleton<ModeMgr>, IPlayerData
{
    const string ModeKey = "PVPMODE", ModeBeforeRoomKey = "ModeBeforeRoom", PvpTypeKey = "CurrentPvpType";

    /// <summary>Raised when another kind of match was selected.</summary>
    public readonly Signal PvpTypeChangeCallback = new();

    /// <summary>Raised when another mode was selected, and when modes open or close.</summary>
    public readonly Signal OnModeChange = new();

    /// <summary>Modes can be chosen. This edition then has all of them, even those that <see cref="GlobalConfig"/> blocks.</summary>
    public static bool ModeIsOpen => ModelFuncConfig.GetModelFuncOpen(ModelFuncType.Mode);

    static PVPMODE DefaultMode =>
        GlobalConfig.Instance.IsContainsMode(PVPMODE.NewPlayer) || GlobalConfig.Instance.IsContainsLiteMode(PVPMODE.NewPlayer)
        ? PVPMODE.Mirevo
        : PVPMODE.NewPlayer;

    /// <summary>Selected before the player entered a custom room. The game may have been closed in there.</summary>
    static PVPMODE ModeBeforeRoom => (PVPMODE)AccountProfile.GetProfileInt(ModeBeforeRoomKey, (int)DefaultMode);

    public PVPMODE CurrentMode => (PVPMODE)AccountProfile.GetProfileInt(ModeKey, (int)DefaultMode);

    /// <summary>Setting it keeps the chosen map or tournament; use <see cref="PlayerSetPvpType"/> for the player's choice.</summary>
    public ePvpType CurrentPvpType
    {
        get => (ePvpType)AccountProfile.GetProfileInt(PvpTypeKey, 0) is var type && type == ePvpType.Workshop
            && WorkshopMgr.Instance.CurMapId == 0
            ? ePvpType.GameBase
            : type;
        set
        {
            if (value == CurrentPvpType)
                return;
            AccountProfile.SetProfileInt(PvpTypeKey, (int)value);
            PvpTypeChangeCallback.Invoke();
        }
    }

    public void PlayerSetPvpType(ePvpType type)
    {
        if (type != ePvpType.Tournament)
            TournamentMgr.Instance.CurTournamentIdInMode = 0;
        if (type != ePvpType.Workshop)
            WorkshopMgr.Instance.ClearWorkshopCurSelectMap();
        CurrentPvpType = type;
    }

    /// <summary>Selects a mode instead of a player's map. That of a custom room is part of its rules.</summary>
    public void SetCurrentMode(PVPMODE mode)
    {
        if (mode == PVPMODE.Melee)
        {
            // Melee is only played alone, and starts directly from its card.
            if (TeamManager.Instance.HasTeam)
                TeamManager.Instance.ReqLeaveTeam();
            return;
        }
        if (WorkshopMgr.Instance.CurMapId != 0)
            PlayerSetPvpType(ePvpType.GameBase);
        Store(mode);
    }

    /// <summary>Selects another mode if the current one is unavailable.</summary>
    public void UpdateCurrentMode()
    {
        if (TeamManager.Instance.HasTeam)
            return;
        var mode = CurrentMode == PVPMODE.Custom ? ModeBeforeRoom : CurrentMode;
        var isRated = CheckModeChangeMMR(mode) && !SelfPlayerInfo.PlayerInfo.InSeason;
        Store(isRated || !CheckModeIsOpen(mode) || !CheckModeLvUnlock(mode) ? GetUnchangMMRMode((PVPMODE)(-1)) : mode);
    }

    /// <summary>Deselects a tournament that the player no longer takes part in.</summary>
    public void CheckPvpTypeValidity()
    {
        if (CurrentPvpType != ePvpType.Tournament)
        {
            UpdateCurrentMode();
            return;
        }
        var tournaments = TournamentMgr.Instance;
        if (tournaments.CurTournamentIdInMode != 0
            && tournaments.CheckTournamentValidAndEnrollById(tournaments.CurTournamentIdInMode, true))
            return;
        CurrentPvpType = ePvpType.GameBase;
        UpdateCurrentMode();
    }

    /// <summary>The first unrated mode from this one on that the player can play.</summary>
    public PVPMODE GetUnchangMMRMode(PVPMODE tmpMode)
    {
        for (; tmpMode <= PVPMODE.CustomBattle; tmpMode++)
        {
            foreach (var mode in CfgDataMgr.Instance.GetAllModelData())
                if (mode >= tmpMode && !CheckModeChangeMMR(mode))
                {
                    tmpMode = mode;
                    break;
                }
            if (tmpMode < 0)
                break;
            if (CheckModeIsOpen(tmpMode) && CheckModeLvUnlock(tmpMode))
                return tmpMode;
        }
        return PVPMODE.NewPlayer;
    }

    void Store(PVPMODE mode)
    {
        if (mode == PVPMODE.Custom && CurrentMode != PVPMODE.Custom)
            AccountProfile.SetProfileInt(ModeBeforeRoomKey, (int)CurrentMode);
        AccountProfile.SetProfileInt(ModeKey, (int)mode);
        SetRedByType(mode);
        OnModeChange.Invoke();
    }
}

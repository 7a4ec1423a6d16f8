namespace Mirevo.Client.Lobby;

/// <summary>Which modes are available and which one is selected.</summary>
[AutoCreateSingleton]
public partial class ModeMgr : Singleton<ModeMgr>, IPlayerData
{
    [Order(5)]
    void IPlayerData.Logout() => Logout();

    /// <param name="unLockLvl">The level that opens it.</param>
    public bool CheckModeLvUnlock(PVPMODE mode, out int unLockLvl)
    {
        var row = CfgDataMgr.Instance.GetModeDataCfgInfo(mode);
        unLockLvl = (int)(row?.Lvl ?? 0);
        return row != null && SelfPlayerInfo.PlayerInfo.Level >= row.Lvl;
    }

    [Pending]
    public void SetCurrentMode(PVPMODE mode) { }

    [Pending]
    public void PlayerSetPvpType(ePvpType type) { }

    [Pending]
    public PVPMODE CurrentMode => PVPMODE.Mirevo;

    [Pending]
    public ePvpType CurrentPvpType => ePvpType.GameBase;

    /// <summary>The server allows choosing a mode.</summary>
    [Pending]
    public bool ModeIsOpen => false;

    /// <summary>Raised when another kind of match was selected.</summary>
    [Pending]
    public Action? PvpTypeChangeCallback;

    /// <summary>Deselects a tournament that the player no longer takes part in.</summary>
    [Pending]
    public void CheckPvpTypeValidity() { }

    /// <summary>Modes that have been closed.</summary>
    [Pending]
    public List<PVPMODE> CloseModeTypes { get; } = [];

    [Pending]
    public bool CheckModeIsOpen(PVPMODE mode) => true;

    /// <summary>Whether matches of this mode are ranked.</summary>
    [Pending]
    public bool CheckModeChangeMMR(PVPMODE mode) => false;

    /// <summary>There is a new mode that the player hasn't seen yet.</summary>
    [Pending]
    public bool IsShowModeRed => false;

    [Pending]
    public bool CheckMeleeTaskIsFinish() => false;

    /// <summary>Selects another mode if the current one is unavailable.</summary>
    [Pending]
    public void UpdateCurrentMode() { }
}

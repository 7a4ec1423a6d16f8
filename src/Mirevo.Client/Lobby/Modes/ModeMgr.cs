namespace Mirevo.Client.Lobby;

/// <summary>Which modes are open, and which one is chosen.</summary>
[AutoCreateSingleton]
public partial class ModeMgr : Singleton<ModeMgr>
{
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

    /// <summary>The server lets modes be chosen.</summary>
    [Pending]
    public bool ModeIsOpen => false;

    /// <summary>Another kind of match was chosen.</summary>
    [Pending]
    public Action? PvpTypeChangeCallback;

    /// <summary>A tournament stays chosen only while the player takes part in it.</summary>
    [Pending]
    public void CheckPvpTypeValidity() { }

    /// <summary>Modes that were open and are not any more.</summary>
    [Pending]
    public List<PVPMODE> CloseModeTypes { get; } = [];

    [Pending]
    public bool CheckModeIsOpen(PVPMODE mode) => true;

    /// <summary>Matches of the mode count for the rank.</summary>
    [Pending]
    public bool CheckModeChangeMMR(PVPMODE mode) => false;

    /// <summary>A new mode has not been looked at.</summary>
    [Pending]
    public bool IsShowModeRed => false;

    [Pending]
    public bool CheckMeleeTaskIsFinish() => false;

    /// <summary>Chooses another mode when the present one can't be played.</summary>
    [Pending]
    public void UpdateCurrentMode() { }
}

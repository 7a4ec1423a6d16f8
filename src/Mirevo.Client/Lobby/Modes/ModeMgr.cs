namespace Mirevo.Client.Lobby;

/// <summary>Which modes are open, and which one is chosen.</summary>
[AutoCreateSingleton]
public class ModeMgr : Singleton<ModeMgr>
{
    /// <param name="unLockLvl">The level that opens it.</param>
    [Pending]
    public bool CheckModeLvUnlock(PVPMODE mode, out int unLockLvl)
    {
        unLockLvl = 0;
        return false;
    }

    [Pending]
    public void SetCurrentMode(PVPMODE mode) { }

    [Pending]
    public void PlayerSetPvpType(ePvpType type) { }

    [Pending]
    public void Logout() { }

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
}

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
}

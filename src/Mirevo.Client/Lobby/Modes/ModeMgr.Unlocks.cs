namespace Mirevo.Client.Lobby;

public partial class ModeMgr
{
    /// <summary>The modes that the last new level has opened. What announces them takes them out.</summary>
    public List<PVPMODE> UnlockMode { get; } = [];

    /// <summary>The same for the screen where modes are chosen.</summary>
    public List<PVPMODE> ModeViewUnlockMode { get; } = [];

    public void Logout()
    {
        UnlockMode.Clear();
        ModeViewUnlockMode.Clear();
    }

    public override void Initialize() => SelfPlayerInfo.PlayerLevelChangeCallback += OnLevelChange;

    public override void Uninitialize() => SelfPlayerInfo.PlayerLevelChangeCallback -= OnLevelChange;

    /// <summary>Everybody begins with the modes of the first level.</summary>
    void OnLevelChange(uint level)
    {
        if (level < 2)
            return;
        Logout();
        UnlockMode.AddRange(CfgDataMgr.Instance.GetModesByLevel(level));
        ModeViewUnlockMode.AddRange(UnlockMode);
    }
}

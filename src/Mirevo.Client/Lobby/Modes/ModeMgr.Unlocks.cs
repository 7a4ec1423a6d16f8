namespace Mirevo.Client.Lobby;

public partial class ModeMgr
{
    /// <summary>Modes unlocked by the last level-up. <see cref="UIPopupModeUnlock"/> removes them once announced.</summary>
    public List<PVPMODE> UnlockMode { get; } = [];

    /// <summary>The same modes, for the mode selection.</summary>
    public List<PVPMODE> ModeViewUnlockMode { get; } = [];

    public void Logout()
    {
        UnlockMode.Clear();
        ModeViewUnlockMode.Clear();
    }

    public override void Initialize() => SelfPlayerInfo.PlayerLevelChangeCallback += OnLevelChange;

    public override void Uninitialize() => SelfPlayerInfo.PlayerLevelChangeCallback -= OnLevelChange;

    /// <summary>Modes of the first level aren't reported, because everyone has them from the start.</summary>
    void OnLevelChange(uint level)
    {
        if (level < 2)
            return;
        Logout();
        UnlockMode.AddRange(CfgDataMgr.Instance.GetModesByLevel(level));
        ModeViewUnlockMode.AddRange(UnlockMode);
    }
}

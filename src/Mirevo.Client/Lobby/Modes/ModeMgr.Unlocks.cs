namespace Mirevo.Client.Lobby;

/// <summary>Hears when modes open or close.</summary>
public partial class ModeMgr : IPlayerData
{
    const float CheckInterval = 1;

    /// <summary>Modes unlocked by the last level-up. <see cref="UIPopupModeUnlock"/> removes them once announced.</summary>
    public List<PVPMODE> UnlockMode { get; } = [];

    /// <summary>The same modes, for the mode selection.</summary>
    public List<PVPMODE> ModeViewUnlockMode { get; } = [];

    void IPlayerData.Login(CSRspLogin reply) => DoLogin();

    public void DoLogin()
    {
        _isFirstPopupMelee |= _lastUserId != SelfPlayerInfo.UserId;
        _lastUserId = SelfPlayerInfo.UserId ?? "";
        SetNewPlayerModeCloseOpen(SelfPlayerInfo.EnableNewPlayerMode);
    }

    public void Logout()
    {
        UnlockMode.Clear();
        ModeViewUnlockMode.Clear();
    }

    public override void Initialize()
    {
        When(SelfPlayerInfo.OnReloadNtfDlg, OnReload);
        When(SelfPlayerInfo.PlayerLevelChangeCallback, OnLevelChange);
        When(SelfPlayerInfo.WeekIndexNtfDlg, OnWeekChange);
        When(TournamentMgr.Instance.CupsCameDlg, SelfPlayerInfo.CheckTournamentStatusChange);
        Repeat(LeaveClosedMelee, 0, CheckInterval);
    }

    void OnReload(CSNtfReload reload)
    {
        SetNewPlayerModeCloseOpen(reload.EnableNewPlayerMode);
        OnModeChange.Invoke();
    }

    /// <summary>Modes of the first level aren't reported, because everyone has them from the start.</summary>
    void OnLevelChange(uint level)
    {
        if (level < 2)
            return;
        Logout();
        UnlockMode.AddRange(CfgDataMgr.Instance.GetModesByLevel(level));
        ModeViewUnlockMode.AddRange(UnlockMode);
        OfferRanked();
    }

    /// <summary>Selects the ranked mode when the player rises above the level that unlocks it, unless a team has chosen a mode.</summary>
    void OfferRanked()
    {
        if (!TeamManager.Instance.HasTeam && CheckModeLvUnlock(PVPMODE.MirevoRank, out var needed)
            && SelfPlayerInfo.PlayerInfo.Level == needed)
            SetCurrentMode(PVPMODE.MirevoRank);
    }

    void LeaveClosedMelee()
    {
        if (CurrentMode == PVPMODE.Melee && !SelfPlayerInfo.GetMeleeIsOpen())
            UpdateCurrentMode();
    }
}

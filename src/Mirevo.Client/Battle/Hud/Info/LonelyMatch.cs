namespace Mirevo.Client.Battle;

/// <summary>Ends matches that nobody else ends.</summary>
sealed class LonelyMatch
{
    bool _isOver;

    /// <summary>Somebody has lost the connection.</summary>
    public bool HasLostSomebody { get; set; }

    public void Update()
    {
        TellThatAllAreGone();
        EndOfflineMatch();
    }

    /// <summary>Nobody is left whom one could watch.</summary>
    void TellThatAllAreGone()
    {
        if (!HasLostSomebody)
            return;
        HasLostSomebody = false;
        if (BattleLogicHelper.CreateInfo is not { IsWatch: true }
            || BattleLogicHelper.PlayerList.Exists(static player => player.playerCPPCore.online_status))
            return;
        AudioManager.PlayEffect("Sound/UI/leavecheeseboard");
        UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("Battle_Error_18"),
            Localization.GetText("Common_Ok"), static _ =>
            {
                if (BattleState2.IsInstanceActive)
                    BattleState2.Instance.WatchPlayerLeaveBattle();
            });
    }

    /// <summary>Otherwise a server says that the match is over.</summary>
    void EndOfflineMatch()
    {
        if (_isOver || BattleLogicHelper.CreateInfo is not { IsOfflineModel: true }
            || BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_GAME_OVER
            || BattleLogicHelper.HostPlayer is not { } host
            || BattleLogicHelper.PlayerList.Exists(static player => player is { playerCPPCore.is_dead: false, IsFighting: true }))
            return;
        _isOver = true;
        UIBattlePlayerFinish.ShowAllFinish((uint)host.playerCPPCore.rank + 1);
    }
}

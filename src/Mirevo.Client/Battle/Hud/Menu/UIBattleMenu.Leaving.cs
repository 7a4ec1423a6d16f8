namespace Mirevo.Client.Battle;

public partial class UIBattleMenu
{
    /// <summary>Leaves early, gives up, or says why neither is possible.</summary>
    public void OnClickLeave()
    {
        var (match, round) = (BattleLogicHelper.CreateInfo!, BattleLogicHelper.Context.currentRound);
        Hide();
        if (match.IsWatch)
            WatchButtons.AskToStopWatching();
        else if (BattleLogicHelper.HostPlayer is not { } host)
            BattleState2.Instance.SendPlayerEscape();
        else if (host.playerCPPCore.is_dead)
            UIPopupTips.ShowLocalized("Setting_AlreadyDeath");
        else if (match.PvpMode == PVPMODE.NewPlayer && round < GetSurrenderRound)
            UIPopupTips.Show(Localization.GetText("Settubg_Surrender_Tips", [GetSurrenderRound]));
        else if ((match.PvpMode != PVPMODE.Custom || match.OpenPlatAppId.Length > 0) && round < GetSurrenderRound)
            UIPopupDialog.ConfirmLoss(Localization.GetText("UIBattle_Info_27", [GetSurrenderRound]), "Battle_Finish_2",
                static () => BattleState2.Instance.SendPlayerEscape());
        else if (match.Mode != BattleMode.MirevoTeam || MayTeamGiveUp(host, round))
            UIPopupDialog.ConfirmLoss(Localization.GetText("UIBattle_Info_28")
                + (match.Mode == BattleMode.MirevoTeam ? $"\n{Localization.GetText("BattleTeam_BothOut")}" : ""), "Setting_Surrender", GiveUp);
    }

    public void OnClickPauseGame()
    {
        if (BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_BUILD_FORMATION)
            UIPopupTips.ShowLocalized("Battle_Tips_ResumeGame_1");
        else if (BattleLogicHelper.HostPlayer is { } host)
        {
            if (host.playerCPPCore.current_suspend_remain_CD > 0)
                UIPopupTips.ShowLocalized("Create_Room_Tips_111");
            else
                BattleLogicHelper.HostController.req_Suspend();
        }
        else if (BattleLogicHelper.CreateInfo!.TeamGroup == TEAMGROUP.TypeReferee)
        {
            if (BattleLogicHelper.RefereenerController is { swigCPtr: not 0 } referee)
                referee.req_Suspend();
            else
                Log.Error("RefereenerController.swigCPtr is IntPtr.Zero");
        }
    }

    public void OnClickResumeGame() => UITopTipWindow.Instance.OnClickResumeGame();

    /// <summary>A team mate without a connection gets time to come back, and nobody is asked again at once.</summary>
    static bool MayTeamGiveUp(ChessPlayerBridge host, int round)
    {
        var rules = BattleLogicHelper.ModeCfg.Double;
        if (host.Teammate is { playerCPPCore.online_status: false } mate && BattleLogicHelper.CreateInfo is { IsOfflineModel: false }
            && rules.TeamOfflineWaitingTime - mate.CacheData.OfflineTime is >= 1 and var left)
        {
            UIPopupTips.Show(Localization.GetText("UIBattle_Info_14", [left / 1000]));
            return false;
        }
        if (host.CacheData.LastGiveUpRound == 0
            || rules.TeamSurrenderMinRound + host.CacheData.LastGiveUpRound - round is not (>= 1 and var rounds))
            return true;
        UIPopupTips.Show(Localization.GetText("UIBattle_Info_13", [rounds]));
        return false;
    }

    /// <summary>The match may have ended while the question was open.</summary>
    static void GiveUp()
    {
        if (BattleLogicHelper.HostController is { swigCPtr: not 0 } own)
            own.req_Surrender(true);
    }
}

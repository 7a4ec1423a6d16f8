/*
 * Brings the battle screen to life when the match begins. Install relies on the panels that
 * Initialize has made: it fills them, sends the player's automatic options to the core and then
 * passes on the current phase, so that a match already under way is shown as it stands. Helpers
 * and the display of a running pause come last. The greeting runs beside this as a routine, which
 * waits for the first round before it shows the second banner.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoMode
{
    ChessmanCountShow? _chessmanCount;

    /// <summary>Only in matches against computers that ask for it.</summary>
    BattleGuideAuxiliary? _auxiliary;

    /// <summary>Fills all panels.</summary>
    public void Install()
    {
        // Set before the panels are filled, so whatever asks for it during their Install already
        // finds it true.
        IsInitOver = true;
        AudioManager.PlayEffect("Sound/UI/intoscene");
        UIBattleInfoPanel.Instance.Install();
        UIBattlePlayerPanel.Instance.Install();
        UIHeroSelectPanel.Instance.Install();
        UIBattleEquipPanel.Instance.Install();
        UIChessmanPresenterPanel.Instance.Install();
        UIBattleSellArea.Instance.Install();
        SceneTemplatesArea.Instance.Install();
        if (FobblesHelper.FobblesModeEnable)
            _chessmanCount = ChessmanCountShow.Create(SceneTemplatesArea.Instance.LockPlayerAreaPoint);
        UIMarquee.BattleIsFobbles = FobblesHelper.FobblesModeEnable;
        var match = BattleLogicHelper.Context;
        // Only a match at its very beginning is greeted: whoever comes back in round 3, or in
        // round 1 once the battle is being prepared, sees no banner.
        if (match is { currentRound: <= 1, currentPhase: < ERoundPhase.RP_PREPARE_BATTLE } && !IsForbiddenGameStart
            && !GuideManager.IsGuide)
            StartRoutine(PlayBattleStartEffect());
        SendHabits();
        // The event carries the phase that already holds, not a new one. It has to come after the
        // panels are filled, which then react as to a real change.
        var phase = new PhaseChangeEvent { Phase = match.currentPhase };
        BattleLogicHelper.EventQueue.DispatchPhaseChangeEvent(ref phase);
        if (!GuideManager.IsGuide && BattleLogicHelper.CreateInfo is { IsWatch: false })
            TipsManager.CreateInstance();
        if (BattleLogicHelper.HostPlayer is { Data.AuxiliaryConfigId: > 0 } host)
        {
            _auxiliary = new BattleGuideAuxiliary();
            _auxiliary.Initialize(host);
        }
        var game = MatchRules.Game;
        if (!game.suspend)
            return;
        UITopTipWindow.Instance.SetGamePauseStatus(true, (char)game.who_suspend, game.suspend_id);
        // A menu that doesn't exist yet needs no word: Open reads the suspend flag itself.
        if (UIBattleMenu.HasInstance)
            UIBattleMenu.Instance.UpdatePauseStatusChange(true);
    }

    /// <summary>Welcomes the players, and waits with the first round until a pause is over.</summary>
    public IEnumerator PlayBattleStartEffect()
    {
        UITopTipWindow.Instance.ShowTopTipBox(TipWindow.GameStart, Localization.GetText("Battle_Tips_16"),
            Localization.GetText("Battle_Tips_6", [1]), false);
        var game = MatchRules.Game;
        DebugLogger.Log(
            $"PlayBattleStartEffect wait_palyer_time: {game.wait_palyer_time} cur_round_PrepareTime:{game.cur_round_PrepareTime}");
        // The core counts in milliseconds: 2500 waits 2.5 seconds, and a negative rest doesn't
        // wait at all.
        yield return Wait.Seconds(Math.Max(0, game.wait_palyer_time / 1000f));
        // The banner names the round's opponent.
        yield return Wait.While(static () => MatchRules.Game.suspend || BattleLogicHelper.Context.currentRound < 1);
        // Asked again because the waits take time: if round 2 has begun meanwhile, a banner for
        // round 1 would be wrong.
        if (!IsForbiddenRoundStart && BattleLogicHelper.Context.currentRound <= 1)
            FirstRoundStartTip();
    }

    public void FirstRoundStartTip()
    {
        // The banner takes its text from this label, so the name has to be refreshed first.
        UIBattleInfoPanel.Instance.FreshMatchPlayerName();
        UITopTipWindow.Instance.ShowTopTipBox(TipWindow.Round, UIBattleInfoPanel.Instance.Text_MatchPlayerName.Text ?? "",
            Localization.GetText("Battle_Tips_6", [1]), false);
    }

    /// <summary>What the core does by itself for this player.</summary>
    static void SendHabits()
    {
        if (GuideManager.IsGuide || BattleLogicHelper.CreateInfo!.IsWatch
            || BattleLogicHelper.HostPlayer is not { playerCPPCore: { is_dead: false } player })
            return;
        var controller = BattleLogicHelper.HostController;
        // The two habits come from the stored settings, but auto play from the core's own state,
        // which is read before the requests and sent back unchanged.
        var (sends, combines, isTrusted) =
            (Wants(BattleParamType.AutoSendChessToBattle), Wants(BattleParamType.AutoAssembleChess), player.auto_trusteeship);
        DebugLogger.Log($"autoSend:{sends} autoAssemble:{combines} autoTrust: {isTrusted}");
        controller.req_AutoFormationOn(sends);
        controller.req_SetAutoUpgrade(combines);
        controller.req_TrustShip(isTrusted);

        static bool Wants(BattleParamType habit) => GameSettings.Instance.GetBattleSetting(habit) == 1;
    }
}

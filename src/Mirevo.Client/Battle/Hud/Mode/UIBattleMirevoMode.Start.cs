using System.Collections;

namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoMode
{
    ChessmanCountShow? _chessmanCount;

    /// <summary>Fills all panels.</summary>
    public void Install()
    {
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
        if (match is { currentRound: <= 1, currentPhase: < ERoundPhase.RP_PREPARE_BATTLE } && !IsForbiddenGameStart && !GuideManager.IsGuide)
            StartRoutine(PlayBattleStartEffect());
        SendHabits();
        var phase = new PhaseChangeEvent { Phase = match.currentPhase };
        BattleLogicHelper.EventQueue.DispatchPhaseChangeEvent(ref phase);
        var game = BattleLogicHelper.GameData;
        if (game.suspend)
            UITopTipWindow.Instance.SetGamePauseStatus(true, (char)game.who_suspend, game.suspend_id);
    }

    /// <summary>Welcomes the players, and waits with the first round until a pause is over.</summary>
    public IEnumerator PlayBattleStartEffect()
    {
        UITopTipWindow.Instance.ShowTopTipBox(TipWindow.GameStart, Localization.GetText("Battle_Tips_16"),
            Localization.GetText("Battle_Tips_6", [1]), false);
        yield return Wait.Seconds(Math.Max(0, BattleLogicHelper.GameData.wait_palyer_time / 1000f));
        yield return Wait.While(static () => BattleLogicHelper.GameData.suspend);
        if (!IsForbiddenRoundStart && BattleLogicHelper.Context.currentRound <= 1)
            FirstRoundStartTip();
    }

    public void FirstRoundStartTip()
    {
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
        controller.req_AutoFormationOn(Wants(BattleParamType.AutoSendChessToBattle));
        controller.req_SetAutoUpgrade(Wants(BattleParamType.AutoAssembleChess));
        controller.req_TrustShip(player.auto_trusteeship);

        static bool Wants(BattleParamType habit) => GameSettings.Instance.GetBattleSetting(habit) == 1;
    }
}

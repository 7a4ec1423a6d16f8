namespace Mirevo.Client.Battle;

/// <summary>The level with its experience, which the player can buy.</summary>
sealed class ExperienceBar(UIBattleInfoPanel hud)
{
    const string Pace = "UIBattleInfoReadBookCD";

    /// <summary>In combat trainings everybody rises alike.</summary>
    static bool MayBuyAny => BattleLogicHelper.CreateInfo is { IsCloseReadBookButton: false };

    static PlayerPresentation Player => BattleLogicHelper.LockPlayer!.playerCPPCore;

    public void Register() => UIBubbleTips.RegisterButton(hud.GuideButton_ReadChessBook.Node, OnClick, static () =>
    {
        var game = MatchRules.Game;
        return new(Localization.GetText("Battle_Title_ReadBook"),
            Localization.GetText("Battle_Guide_BubbleTip_1", [game.buy_exp_cost, game.buy_exp_get_exp]),
            Localization.GetText("Battle_Guide_BubbleTip_2"));
    });

    public void Begin()
    {
        var game = MatchRules.Game;
        (hud.Text_ReadCost.Content, hud.Text_AddExp.Content) =
            (Utility.ToCachedString(game.buy_exp_cost), "+" + Utility.ToCachedString(game.buy_exp_get_exp));
        Show(isPlaying: true);
    }

    /// <param name="isPlaying">Who is out can't buy experience any more, and onlookers never can.</param>
    public void Show(bool isPlaying)
    {
        hud.GuideButton_ReadChessBook.Node.SetActive(
            isPlaying && MayBuyAny && BattleLogicHelper.CreateInfo is { IsWatch: false, TeamGroup: TEAMGROUP.TypeCompetotpr }
            && !BattleLogicHelper.IsHostOut && BattleLogicHelper.MayAct);
        hud.Trans_SpModeExpPoint.SetActive(isPlaying && !MayBuyAny);
        hud.LevelPoint.SetActive(!hud.Trans_SpModeExpPoint.ActiveSelf);
    }

    /// <summary>On the highest level the bar is full.</summary>
    public void ShowLevel()
    {
        var (level, value) = (Player.current_level, Player.current_exp);
        hud.Text_BtnPlayerLevel.Content = hud.Text_SpPlayerLevel.Content = Utility.ToCachedString(level);
        var steps = BattleLogicHelper.ModeCfg.Common.Chess.PlayerLevelUpExp;
        if (!steps.TryGetValue(Utility.ToCachedString(level), out var needed))
            value = needed = steps.GetValueOrDefault(Utility.ToCachedString(level - 1));
        hud.Text_Exp.Content = hud.Text_SpExp.Content = $"{value}/{needed}";
        var share = needed == 0 ? 0 : (float)value / needed;
        hud.ImageProgress_Exp.FreshValue(share);
        hud.ImageProgress_SpExp.FreshValue(share);
        hud.ReadBookCallback.Invoke(BattleLogicHelper.LockPlayer!);
    }

    void OnClick()
    {
        if (BattleLogicHelper.LockPlayer is null || !UIBattleHelper.CheckMayAct())
            return;
        AudioManager.PlayEffect("Sound/UI/battlebtn");
        var game = MatchRules.Game;
        var reason = Player.current_level >= game.max_leavl ? BattleError.HighestLevel
            : Player.current_gold < game.buy_exp_cost ? BattleError.NoGold
            : null;
        if (reason is not null)
        {
            UIBattleHelper.ShowErrorPopTips(reason);
            return;
        }
        var question = hud.GuideButton_ReadChessBook.GuideData;
        question.ConfirmCallback = Buy;
        UISecondaryPopupView.OpenView(question,
            () => Localization.GetText("UIBattle_Guide_03", [game.buy_exp_cost, game.buy_exp_get_exp]));
    }

    void Buy()
    {
        if (!Util.OperateCD.IsOperate(Pace, hud.ButtonCD_ReadBook.IntervalTime * 1000))
            return;
        hud.ButtonCD_ReadBook.Enter();
        if (BattleLogicHelper.LockController is { swigCPtr: not 0 } controller)
            controller.req_BuyExp();
    }
}

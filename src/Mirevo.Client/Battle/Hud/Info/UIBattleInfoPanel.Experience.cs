namespace Mirevo.Client.Battle;

/// <summary>The level with its experience, which the player can buy.</summary>
public partial class UIBattleInfoPanel
{
    const string ExpPace = "UIBattleInfoReadBookCD";

    public Text Text_Exp, Text_BtnPlayerLevel, Text_ReadBook, Text_ReadCost, Text_AddExp;
    public UIImageProgressTween ImageProgress_Exp;
    public UIGuideTipConfig GuideButton_ReadChessBook;
    public UIButtonCD ButtonCD_ReadBook;

    /// <summary>The same above the button that buys experience, and without one.</summary>
    public Node LevelPoint, Trans_SpModeExpPoint;
    public Text Text_SpPlayerLevel, Text_SpExp;
    public UIImageProgressTween ImageProgress_SpExp;

    /// <summary>Called with the player whose experience is shown.</summary>
    public readonly Signal<ChessPlayerBridge> ReadBookCallback = new();

    /// <summary>In combat trainings everybody rises alike.</summary>
    static bool MayBuyExp => BattleLogicHelper.CreateInfo is { IsCloseReadBookButton: false };

    public void OnHostPlayerLevelChange(int level) => AudioManager.PlayEffect("Sound/UI/levelup");

    void OnLevelChange(int level)
    {
        OnHostPlayerLevelChange(level);
        FreshLevelData();
        OnChessCountChange();
        OnExpChange(Player!.playerCPPCore.current_exp);
    }

    void FreshLevelData() =>
        Text_BtnPlayerLevel.Content = Text_SpPlayerLevel.Content = Utility.ToCachedString(Player!.playerCPPCore.current_level);

    /// <param name="isPlaying">Who is out can't buy experience any more, and onlookers never can.</param>
    void ShowExp(bool isPlaying)
    {
        GuideButton_ReadChessBook.Node.SetActive(
            isPlaying && MayBuyExp && BattleLogicHelper.CreateInfo is { IsWatch: false, TeamGroup: TEAMGROUP.TypeCompetotpr }
            && !BattleLogicHelper.IsHostOut && BattleLogicHelper.MayAct);
        Trans_SpModeExpPoint.SetActive(isPlaying && !MayBuyExp);
        LevelPoint.SetActive(!Trans_SpModeExpPoint.ActiveSelf);
    }

    /// <summary>On the highest level the bar is full.</summary>
    void OnExpChange(int value)
    {
        var steps = BattleLogicHelper.ModeCfg.Common.Chess.PlayerLevelUpExp;
        var level = Player!.playerCPPCore.current_level;
        if (!steps.TryGetValue(Utility.ToCachedString(level), out var needed))
            value = needed = steps.GetValueOrDefault(Utility.ToCachedString(level - 1));
        Text_Exp.Content = Text_SpExp.Content = $"{value}/{needed}";
        var share = needed == 0 ? 0 : (float)value / needed;
        ImageProgress_Exp.FreshValue(share);
        ImageProgress_SpExp.FreshValue(share);
        ReadBookCallback.Invoke(Player);
    }

    void OnClickReadBookButton()
    {
        if (Player is not { } player || !UIBattleHelper.CheckMayAct())
            return;
        AudioManager.PlayEffect("Sound/UI/battlebtn");
        var game = MatchRules.Game;
        var reason = player.playerCPPCore.current_level >= game.max_leavl ? BattleError.HighestLevel
            : player.playerCPPCore.current_gold < game.buy_exp_cost ? BattleError.NoGold
            : null;
        if (reason is not null)
        {
            UIBattleHelper.ShowErrorPopTips(reason);
            return;
        }
        GuideButton_ReadChessBook.GuideData.ConfirmCallback = BuyExp;
        UISecondaryPopupView.OpenView(GuideButton_ReadChessBook.GuideData,
            () => Localization.GetText("UIBattle_Guide_03", [game.buy_exp_cost, game.buy_exp_get_exp]));
    }

    void BuyExp()
    {
        if (!Util.OperateCD.IsOperate(ExpPace, ButtonCD_ReadBook.IntervalTime * 1000))
            return;
        ButtonCD_ReadBook.Enter();
        if (BattleLogicHelper.LockController is { swigCPtr: not 0 } controller)
            controller.req_BuyExp();
    }
}

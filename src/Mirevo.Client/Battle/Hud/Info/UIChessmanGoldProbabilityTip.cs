namespace Mirevo.Client.Battle;

/// <summary>Where the next gold comes from, or what a higher level brings. Each is one of these, with its own texts.</summary>
public class UIChessmanGoldProbabilityTip : Component
{
    /// <summary>Base, interest, the last win, winning streak, losing streak.</summary>
    [Optional] public Text? Text_GoldValue_0, Text_GoldValue_1, Text_GoldValue_2, Text_GoldValue_3, Text_GoldValue_4;

    /// <summary>What buying experience costs and gives.</summary>
    [Optional] public Text? Text_Cost_1, Text_Cost_2;
    [Optional] public Node? CostObject;

    /// <summary>How often that must be done for the next level, and the gold for it.</summary>
    [Optional] public Text? Text_Level_1, Text_Level_2;
    [Optional] public Node? LevelObject;
    [Optional] public Text? Text_Tip;
    [Optional] public Text? Text_CurLevel, Text_NextLevel;
    [Optional] public UITextValueElement? CurLevelProbability, NextLevelProbability;

    public void FreshGold()
    {
        var panel = UIBattleInfoPanel.Instance;
        Write(Text_GoldValue_0, panel.BaseGoldValue);
        Write(Text_GoldValue_1, panel.InterestGoldValue);
        Write(Text_GoldValue_2, panel.winGoldValue);
        Write(Text_GoldValue_3, panel.WinsGoldValue);
        Write(Text_GoldValue_4, panel.LosesGoldValue);

        static void Write(Text? text, int value) => text!.Content = "+" + Utility.ToCachedString(value);
    }

    public void FreshProbability()
    {
        var (game, player) = (MatchRules.Game, BattleLogicHelper.LockPlayer!.playerCPPCore);
        var mayBuyExp = BattleLogicHelper.CreateInfo is { IsCloseReadBookButton: false };
        CostObject!.SetActive(mayBuyExp);
        Text_Cost_1!.Content = "·" + Localization.GetText("Battle_Level_WindowContent_1", [game.buy_exp_cost]);
        Text_Cost_2!.Content = Utility.ToCachedString(game.buy_exp_get_exp);
        var missing = player.max_exp - player.current_exp;
        LevelObject!.SetActive(mayBuyExp && missing > 0);
        var times = (missing + game.buy_exp_get_exp - 1) / Math.Max(1, game.buy_exp_get_exp);
        Text_Level_1!.Content = "·" + Localization.GetText("Battle_Level_WindowContent_2", [times]);
        Text_Level_2!.Content = Utility.ToCachedString(game.buy_exp_cost * times);
        Text_Tip!.Content = "·" + Localization.GetText("UIBattle_ProbitiyTip_01");
        var (rules, level) = (BattleLogicHelper.ModeCfg.Common.Chess, player.current_level);
        Write(CurLevelProbability!, Text_CurLevel!, rules, level);
        NextLevelProbability!.Node.SetActive(rules.ChessPickChance.ContainsKey(Utility.ToCachedString(level + 1)));
        Write(NextLevelProbability, Text_NextLevel!, rules, level + 1);
    }

    static void Write(UITextValueElement texts, Text caption, BattleChessConfig rules, int level)
    {
        caption.Content = Localization.GetText("Battle_Level", [level]);
        texts.SetValue([.. rules.GetLvPickProb(level).Select(chance => $"{chance / BattleChessConfig.Percent}%")]);
    }
}

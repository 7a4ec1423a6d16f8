namespace Mirevo.Client.Battle;

/// <summary>Announces a round with its income, and its fight.</summary>
sealed class RoundNews(UIBattleInfoPanel hud, Purse purse)
{
    public void TellRound(int round)
    {
        AudioManager.PlayEffect("Sound/UI:roundstart");
        if (round == 1 || MatchRules.Game.suspend || !UITopTipWindow.HasInstance)
            return;
        var (isOwn, income) = (BattleLogicHelper.MayPlay, purse.Income);
        var (tired, gold) = (BattleLogicHelper.LockPlayer!.CacheData.TiredHp, income.All);
        UITopTipWindow.Instance.ShowTopTipBox_Round(TipWindow.Round, hud.Text_MatchPlayerName.Text ?? "", NameOf(round), tired, gold,
            isOwn && tired + gold > income.Base);
        if (isOwn)
            UITopTipWindow.Instance.ShowGoldTip(true, [new(GoldViewData.GoldType.Base, income.Base),
                new(GoldViewData.GoldType.Interest, income.Interest), new(GoldViewData.GoldType.Win, income.Win),
                new(GoldViewData.GoldType.Wins, income.Wins), new(GoldViewData.GoldType.Loses, income.Losses)]);
    }

    public void TellFight(int round)
    {
        AudioManager.PlayEffect("Sound/Bgm:bgm_battle_horn");
        if (BattleLogicHelper.IsCreepRound(round))
            Scheduler.Instance.AddSingleTask(() => AudioManager.PlayEffect(string.Format(RoundCreepConfigItem.SoundPath, round)),
                RoundCreepConfigItem.SoundDelayTime);
        if (UITopTipWindow.HasInstance)
            UITopTipWindow.Instance.ShowTopTipBox(TipWindow.BattleStart, Localization.GetText("Battle_Tips_1"), NameOf(round), false);
    }

    /// <summary>The match of a new player ends while others are still in: that must not come as a surprise.</summary>
    static string NameOf(int round) => round >= BattleLogicHelper.ModeCfg.Common.MaxRound
        ? Localization.GetText("Battle_LastRound") : Localization.GetText("Battle_Tips_6", [round]);
}

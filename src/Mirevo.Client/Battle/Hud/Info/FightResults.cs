namespace Mirevo.Client.Battle;

/// <summary>Tells how the fights of a round have ended, and what the player waits for.</summary>
sealed class FightResults(UIBattleInfoPanel hud)
{
    /// <summary>A player's fight is decided.</summary>
    public void Tell(in BattleResultEvent eventData)
    {
        if (BattleLogicHelper.LockPlayer is not { } shown || BattleLogicHelper.IsPause
            || BattleLogicHelper.GetPlayer((uint)eventData.PlayerPresenter.index) is not { } player)
            return;
        var results = player.playerCPPCore.battle_results;
        if (eventData.Round < 1 || eventData.Round > results.Count)
            return;
        var result = results[eventData.Round - 1];
        UIBattlePlayerPanel.Instance?.OnBattleAreaResult(player, result);
        ShowWhatIsAwaited();
        var isCreepRound = BattleLogicHelper.IsCreepRound(eventData.Round);
        var isAnnounced = !isCreepRound && AnnounceStreak(player);
        if (player == shown)
            ShowOwnResult(player, result, isCreepRound, isAnnounced);
        TellFight(player, BattleLogicHelper.GetPlayer((uint)result.target_idx), result, eventData.Round, isCreepRound);
    }

    /// <summary>First for the others' fights, then for the next round.</summary>
    public void ShowWhatIsAwaited()
    {
        var round = BattleLogicHelper.Context.currentRound;
        var isShown = BattleLogicHelper.Context.currentPhase is ERoundPhase.RP_BATTLE or ERoundPhase.RP_AFTER_BATTLE
            && BattleLogicHelper.LockPlayer is { IsOut: false } own && !Fights(own)
            && (BattleLogicHelper.PlayerList.Exists(Fights) || !BattleLogicHelper.IsLastFight(own));
        hud.Rect_WaitBattleOver.SetActive(isShown);
        if (isShown)
            hud.Text_Wait.Content =
                Localization.GetText(BattleLogicHelper.PlayerList.Exists(Fights) ? "BattleHud_OthersFight" : "BattleHud_NextRound");

        bool Fights(ChessPlayerBridge player) => !player.IsOut && player.playerCPPCore.battle_results.Count < round;
    }

    static bool AnnounceStreak(ChessPlayerBridge player)
    {
        var wins = player.playerCPPCore.continue_winning;
        if (wins < 1 || WinStreaks.StepOf(wins) is not (>= 0 and var step))
            return false;
        return UIBattleFlashTips.ShowTips(new((int)player.GetShowItem(ITEMTYPE.StreakWinTooltip), wins, step,
            Localization.GetText("Battle_Tips_0", [BattleNews.NameOf(player), wins])));
    }

    static void ShowOwnResult(ChessPlayerBridge player, SingleBattleResult result, bool isCreepRound, bool isAnnounced)
    {
        UIBattleDPSPanel.Instance?.OfferWinner(isBeaten: !result.isWinner && !result.isDraw && !isCreepRound);
        AudioManager.PlayEffect(result.isWinner || result.isDraw ? "Sound/UI:roundwin" : "Sound/UI:rounddefeat");
        if (!UITopTipWindow.HasInstance)
            return;
        var banners = UITopTipWindow.Instance;
        var kills = player.CacheData.KillRewardNum >= 1
            ? new GoldViewData(GoldViewData.GoldType.Kill, player.CacheData.KillRewardNum) : null;
        if (!isAnnounced && result.isWinner)
        {
            banners.ShowTopTipBox_Win(TipWindow.Win, !isCreepRound, player.playerCPPCore.continue_winning);
            if (!isCreepRound)
            {
                var (hasCut, cutGold) = player.CheckCutWin();
                banners.ShowGoldTip(false,
                    [new(GoldViewData.GoldType.Win, BattleLogicHelper.ModeCfg.Common.Player.NoneCreepRoundWinningGold),
                    hasCut ? new(GoldViewData.GoldType.CutWin, cutGold) : null, kills]);
                kills = null;
            }
        }
        else if (!isAnnounced)
            banners.ShowTopTipBox(result.isDraw ? TipWindow.Drew : TipWindow.Fail, "", "", false);
        if (kills is not null)
            banners.ShowGoldTip(false, [null, null, kills]);
    }

    /// <summary>Each fight is told once: by whoever is at home.</summary>
    void TellFight(ChessPlayerBridge player, ChessPlayerBridge? enemy, SingleBattleResult result, int round, bool isCreepRound)
    {
        if (!isCreepRound && !player.playerCPPCore.isCurrentHome && !player.playerCPPCore.isMirrorEnemy)
            return;
        var (left, right) = (Side(BattleNews.NameOf(player), result.remain_friends),
            Side(enemy is not null
                ? BattleNews.NameOf(enemy) : isCreepRound ? RoundCreepConfigItem.GetCreepRoundName(round) : "", result.remain_enemy));
        if (BattleLogicHelper.HostPlayer is { } host)
        {
            if (player.CampId == host.CampId)
                left = Own(left);
            else if (enemy?.CampId == host.CampId)
                right = Own(right);
        }
        BattleNews.Tell(left, hud.Sprite_Barrage_DuiZhan, right);

        static string Side(string name, int left) => left == 0 ? name : $"{name}<color=#FFB300>({left})</color>";

        static string Own(string text) => $"<color=#{BattleNews.OwnColor}>{text}</color>";
    }
}

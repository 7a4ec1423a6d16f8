namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    /// <summary>The own fight is over. Says what the player waits for.</summary>
    public Node Rect_WaitBattleOver;
    public Text Text_Wait;

    /// <summary>In the news of a match: becomes, against, and stars.</summary>
    public Sprite Sprite_Barrage_Dir, Sprite_Barrage_DuiZhan, Sprite_Barrage_Star, Sprite_Barrage_StarWhite;

    /// <summary>A player's fight is decided.</summary>
    public void OnProcess(ref BattleResultEvent eventData)
    {
        if (Player is null || BattleLogicHelper.IsPause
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
        if (player == Player)
            ShowOwnResult(player, result, isCreepRound, isAnnounced);
        TellFight(player, BattleLogicHelper.GetPlayer((uint)result.target_idx), result, eventData.Round, isCreepRound);
    }

    /// <summary>First for the others' fights, then for the next round.</summary>
    void ShowWhatIsAwaited()
    {
        var round = BattleLogicHelper.Context.currentRound;
        var isShown = BattleLogicHelper.Context.currentPhase is ERoundPhase.RP_BATTLE or ERoundPhase.RP_AFTER_BATTLE
            && Player is { } own && !IsOut(own) && !Fights(own)
            // With nobody left to fight, the match is over.
            && BattleLogicHelper.PlayerList.Exists(other => other.CampId != own.CampId && !IsOut(other));
        Rect_WaitBattleOver.SetActive(isShown);
        if (isShown)
            Text_Wait.Content =
                Localization.GetText(BattleLogicHelper.PlayerList.Exists(Fights) ? "BattleHud_OthersFight" : "BattleHud_NextRound");

        // The rules only say so some seconds after the fight.
        static bool IsOut(ChessPlayerBridge player) => player.playerCPPCore is { is_dead: true } or { current_hp: <= 0 };

        bool Fights(ChessPlayerBridge player) => !player.playerCPPCore.is_dead && player.playerCPPCore.battle_results.Count < round;
    }

    static bool AnnounceStreak(ChessPlayerBridge player)
    {
        var wins = player.playerCPPCore.continue_winning;
        if (wins < 1 || WinStreaks.StepOf(wins) is not (>= 0 and var step))
            return false;
        return UIBattleFlashTips.ShowTips(new((int)player.GetShowItem(ITEMTYPE.StreakWinTooltip), wins, step,
            Localization.GetText("Battle_Tips_0", [BattleNews.NameOf(player), wins])));
    }

    void ShowOwnResult(ChessPlayerBridge player, SingleBattleResult result, bool isCreepRound, bool isAnnounced)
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
        BattleNews.Tell(left, Sprite_Barrage_DuiZhan, right);

        static string Side(string name, int left) => left == 0 ? name : $"{name}<color=#FFB300>({left})</color>";

        static string Own(string text) => $"<color=#{BattleNews.OwnColor}>{text}</color>";
    }
}

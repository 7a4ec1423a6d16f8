namespace Mirevo.Client.Battle;

public partial class UIBattlePlayerElement
{
    public void OnProcess(ref UpgradeDataEvent eventData)
    {
        if (Player is { } player && eventData.playerPointer == player.playerCPPCore.swigCPtr)
            OnSendCardAssemble(player.GetCardDataByHandle(eventData.targetHandle));
    }

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        if (Player is not { } player)
            return;
        Fobbles.SetActive(FobblesHelper.FobblesModeEnable && eventData.Phase != ERoundPhase.RP_BATTLE);
        if (eventData.Phase == ERoundPhase.RP_BATTLE)
            Text_ContinueCount.Node.SetActive(false);
        if (eventData.Phase != ERoundPhase.RP_AFTER_BATTLE)
            return;
        _cacheHostHp = player.playerCPPCore.current_hp;
        Text_ContinueCount.Node.SetActive(!_isOut && player.playerCPPCore.continue_winning >= LongStreak);
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (Player is not { } player || eventData.PlayerPresenter.swigCPtr != player.playerCPPCore.swigCPtr)
            return;
        switch (eventData.DataType)
        {
            case PlayerDataUpdateEvent.Type.Shop: ShowBeans(player); break;
            case PlayerDataUpdateEvent.Type.Giveup: _isGiveUp = player.IsSurrender; break;
            case PlayerDataUpdateEvent.Type.Escape: BattleNews.Tell(Localization.GetText("Battle_PlayerEscape", [BattleNews.NameOf(player)])); break;
            case PlayerDataUpdateEvent.Type.Hp: CountLoss(player); break;
            case PlayerDataUpdateEvent.Type.Online when !_isOut && !player.IsEscape: OnPlayerIsOnLine(player); break;
            case PlayerDataUpdateEvent.Type.AddShareCard when eventData.ExData is uint card: TellCard(player, "UIBattle_TeamPvp_05", card); break;
            case PlayerDataUpdateEvent.Type.RemoveShareCard when eventData.ExData is uint card: TellCard(player, "UIBattle_TeamPvp_09", card); break;
            case PlayerDataUpdateEvent.Type.GiveCard when eventData.ExData is ChessCardData { Res: { } given }: TellCard(player, "UIBattle_TeamPvp_07", (uint)given.SheetData.id); break;
            case PlayerDataUpdateEvent.Type.GiveEquip: TellItem(player, "UIBattle_TeamPvp_03", eventData.Handle); break;
            case PlayerDataUpdateEvent.Type.AskCard: TellCard(player.Teammate, "UIBattle_TeamPvp_04", eventData.Handle); break; // the one who is asked has the event
            case PlayerDataUpdateEvent.Type.CutWin: OnCutWin(player, (int)eventData.CutWinIndx); break;
            case PlayerDataUpdateEvent.Type.Death: OnPlayerFinish(player.playerCPPCore.death_drop_nums, player.playerCPPCore.death_drop_gold_num); break;
        }
    }

    /// <summary>What the player has paid for new shops, in matches for beans.</summary>
    void ShowBeans(ChessPlayerBridge player)
    {
        Fobbles.SetActive(FobblesHelper.FobblesModeEnable);
        if (!Fobbles.ActiveSelf)
            return;
        FB_Ttq_Img.SetSpriteDynamic(FobblesHelper.MoneyData?.Icon);
        FB_Ttq_Text.Content = Utility.ToCachedString(player.playerCPPCore.ttq_used);
    }

    /// <summary>The player is out. Pairs are announced once both are, with what both have lost.</summary>
    public void OnPlayerFinish(int equipCount, int goldCount)
    {
        var player = Player!;
        if (BattleLogicHelper.CreateInfo?.Mode != BattleMode.MirevoTeam)
        {
            ShowFinishBarrageTip(BattleMode.Mirevo, _isGiveUp, equipCount, goldCount, BattleNews.NameOf(player), "");
            return;
        }
        var dropped = UIBattlePlayerPanel.Instance.CampEquipDropDict;
        var total = dropped[player.CampId] = dropped.GetValueOrDefault(player.CampId) + equipCount;
        if (player.Teammate is { playerCPPCore.is_dead: false })
            return;
        ShowFinishBarrageTip(BattleMode.MirevoTeam, _isGiveUp, total, goldCount, BattleNews.NameOf(player),
            player.Teammate is { } mate ? BattleNews.NameOf(mate) : "");
        dropped.Remove(player.CampId);
    }

    public void ShowFinishBarrageTip(BattleMode mode, bool isGiveUp, int loseEquip, int loseGold, string playerA, string playerB)
    {
        var isTeam = mode != BattleMode.Mirevo;
        var text = Localization.GetText((isTeam, isGiveUp) switch
        {
            (true, true) => "Battle_Finish_Team_7",
            (true, false) => "Battle_Finish_Team_8",
            (false, true) => "Battle_Finish_7",
            _ => "Battle_Finish_10",
        }, [playerA, playerB]);
        if (loseEquip > 0)
            text += Localization.GetText(isTeam ? "Battle_Finish_Team_9" : "Battle_Finish_11", [loseEquip]);
        if (loseGold > 0)
        {
            if (UITopTipWindow.HasInstance)
                UITopTipWindow.Instance.ShowGloldAnim(Node.Position);
            text += Localization.GetText(isTeam ? "Battle_Finish_Team_10" : "Battle_Finish_12", [loseGold]);
        }
        BattleNews.Tell(text);
    }

    /// <summary>What the last fight cost the player, for the banner of the next round.</summary>
    void CountLoss(ChessPlayerBridge player)
    {
        if (BattleLogicHelper.Context.currentPhase is ERoundPhase.RP_BUILD_FORMATION or ERoundPhase.RP_AFTER_BATTLE)
            player.CacheData.TiredHp = Math.Max(0, _cacheHostHp - player.playerCPPCore.current_hp);
    }

    static void OnCutWin(ChessPlayerBridge player, int index)
    {
        var streaks = player.playerCPPCore.interrupt_continue_winning;
        if (index < streaks.Count && BattleLogicHelper.GetPlayer((uint)streaks[index].interrupted_player_idx) is { } loser)
            BattleNews.Tell(Localization.GetText("Battle_Finish_9", [BattleNews.NameOf(loser), streaks[index].interrupt_num, BattleNews.NameOf(player)]));
    }

    void OnSendCardAssemble(UIChessData data)
    {
        if (data.IsNotNull && data.Res is { } card)
            BattleNews.TellStarUp(Player!, card);
    }
}

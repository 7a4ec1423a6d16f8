/*
 * Turns the battle's events into what the row shows and into announcements. The subscriptions made
 * in Initialize deliver events about the whole match, so the handlers for upgrades and player data
 * first compare native pointers and drop what concerns others. Phase changes concern each row and
 * set the baseline, _afterFight, from which CountLoss later works out the health lost outside
 * fights. When a player is out, OnPlayerFinish builds the announcement; in team matches the rows
 * of both mates work together through _isFinished and the panel's CampEquipDropDict, so that one
 * message covers the pair.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattlePlayerElement
{
    /// <summary>
    /// From this level on, an announced piece gets the larger text, the coloured name and the other
    /// star sprite.
    /// </summary>
    const int MostStars = 3;

    /// <summary>Everybody knows that the player is out.</summary>
    bool _isFinished;

    /// <summary>
    /// The event carries only a handle, so the piece is looked up with the player whose pointer
    /// matches; other rows ignore the event.
    /// </summary>
    public void OnProcess(ref UpgradeDataEvent eventData)
    {
        if (Player is { } player && eventData.playerPointer == player.playerCPPCore.swigCPtr)
            OnSendCardAssemble(player.GetCardDataByHandle(eventData.targetHandle));
    }

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        if (Player is not { } player)
            return;
        // The spent beans give way during the fight and come back with the next phase, in matches
        // for beans only.
        Fobbles.SetActive(FobblesHelper.FobblesModeEnable && eventData.Phase != ERoundPhase.RP_BATTLE);
        if (eventData.Phase == ERoundPhase.RP_BATTLE)
        {
            Text_ContinueCount.Node.SetActive(false);
            player.CacheData.TiredHp = 0; // or who doesn't lose anything any more would hear of the same loss in each round
        }
        if (eventData.Phase != ERoundPhase.RP_AFTER_BATTLE)
            return;
        // The baseline for CountLoss: the round just fought and the health left after it. It is
        // taken only on entering this phase, so Hp events that follow are measured against it.
        _afterFight = (BattleLogicHelper.Context.currentRound, player.playerCPPCore.current_hp);
        player.CacheData.TiredHp = 0;
        // Only the visibility changes here, undoing what RP_BATTLE hid. The number and its colour
        // come from FreshRoundResultCombo.
        Text_ContinueCount.Node.SetActive(!_isOut && player.playerCPPCore.continue_winning >= LongStreak);
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        // The event reaches the rows of other players too; the native pointer tells whose it is.
        if (Player is not { } player || eventData.PlayerPresenter.swigCPtr != player.playerCPPCore.swigCPtr)
            return;
        switch (eventData.DataType)
        {
            case PlayerDataUpdateEvent.Type.Shop: ShowBeans(player); break;
            case PlayerDataUpdateEvent.Type.Giveup: OnPlayerGiveup(); break;
            case PlayerDataUpdateEvent.Type.Escape: OnPlayerEscape(); break;
            case PlayerDataUpdateEvent.Type.Hp: CountLoss(player); break;
            case PlayerDataUpdateEvent.Type.Online: OnPlayerIsOnLine(); break;
            // ExData is untyped, so the three cases with a pattern check what it holds. With
            // another type the event matches no case and nothing happens.
            case PlayerDataUpdateEvent.Type.AddShareCard when eventData.ExData is uint card: OnPlayerShareChessman(card); break;
            case PlayerDataUpdateEvent.Type.RemoveShareCard when eventData.ExData is uint card: OnPlayerChessmanReturn(card); break;
            case PlayerDataUpdateEvent.Type.GiveCard when eventData.ExData is ChessCardData given: OnPlayerGiveChessman(given); break;
            case PlayerDataUpdateEvent.Type.GiveEquip: OnPlayerGiveEquip(eventData.Handle); break;
            case PlayerDataUpdateEvent.Type.AskCard: OnPlayerAskForChessman(eventData.Handle); break;
            case PlayerDataUpdateEvent.Type.CutWin: OnCutWin(player, (int)eventData.CutWinIndx); break;
            case PlayerDataUpdateEvent.Type.Death:
                OnPlayerFinish(player.playerCPPCore.death_drop_nums, player.playerCPPCore.death_drop_gold_num);
                break;
        }
    }

    /// <summary>
    /// OnPlayerFinish reads this flag to choose its text, so it has an effect only if it is set
    /// before the Death event is handled.
    /// </summary>
    public void OnPlayerGiveup() => _isGiveUp = Player!.IsSurrender;

    public void OnPlayerEscape() => BattleNews.Tell(Localization.GetText("Battle_PlayerEscape", [BattleNews.NameOf(Player!)]));

    /// <summary>What the player has paid for new shops, in matches for beans.</summary>
    void ShowBeans(ChessPlayerBridge player)
    {
        // In other matches the picture and number stay untouched, since Fobbles, their parent, is
        // hidden.
        if (!FobblesHelper.FobblesModeEnable)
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
        // The camp's sum is kept in the panel because each mate has a row of its own. If the first
        // one out drops 2 pieces of equipment, 2 is stored and nothing is said; if the second then
        // drops 3, the total is 5 and is announced.
        var dropped = UIBattlePlayerPanel.Instance.CampEquipDropDict;
        var total = dropped[player.CampId] = dropped.GetValueOrDefault(player.CampId) + equipCount;
        // Set before the mate's row is checked, because that row will look at this flag when its
        // own player is out. Initialize starts it from is_dead, so a mate who was out before the
        // row was set up counts as finished.
        _isFinished = true;
        // Only a row that is found and not finished holds the message back. If Find returns null,
        // the pattern fails and the message goes out.
        if (UIBattlePlayerPanel.Instance.BattlePlayerSimpleList.Find(row => row.Player == player.Teammate) is { _isFinished: false })
            return;
        ShowFinishBarrageTip(BattleMode.MirevoTeam, _isGiveUp, total, goldCount, BattleNews.NameOf(player),
            player.Teammate is { } mate ? BattleNews.NameOf(mate) : "");
        // The sum has been told. Without its entry, the camp counts from 0 again.
        dropped.Remove(player.CampId);
    }

    public void ShowFinishBarrageTip(BattleMode mode, bool isGiveUp, int loseEquip, int loseGold, string playerA, string playerB)
    {
        // Modes other than BattleMode.Mirevo get the team texts.
        var isTeam = mode != BattleMode.Mirevo;
        var text = Localization.GetText((isTeam, isGiveUp) switch
        {
            (true, true) => "Battle_Finish_Team_7",
            (true, false) => "Battle_Finish_Team_8",
            (false, true) => "Battle_Finish_7",
            _ => "Battle_Finish_10",
        }, [playerA, playerB]);
        // Losses are separate sentences added to the end, so a loss of 0 leaves no trace in the
        // message.
        if (loseEquip > 0)
            text += Localization.GetText(isTeam ? "Battle_Finish_Team_9" : "Battle_Finish_11", [loseEquip]);
        if (loseGold > 0)
        {
            // The animation needs the top window, which may not exist; the sentence about the gold
            // is added either way.
            if (UITopTipWindow.HasInstance)
                UITopTipWindow.Instance.ShowGloldAnim(Node.Position);
            text += Localization.GetText(isTeam ? "Battle_Finish_Team_10" : "Battle_Finish_12", [loseGold]);
        }
        BattleNews.Tell(text);
    }

    /// <summary>What the player has lost without a fight, for the banner of the next round.</summary>
    void CountLoss(ChessPlayerBridge player)
    {
        var match = BattleLogicHelper.Context;
        // The round whose fight came last. While formations are built, currentRound already counts
        // the coming fight, hence one less. In other phases the result is 0 and TiredHp keeps its
        // value, as it does while building for round 1.
        var fought = match.currentPhase switch
        {
            ERoundPhase.RP_AFTER_BATTLE => match.currentRound,
            ERoundPhase.RP_BUILD_FORMATION => match.currentRound - 1,
            _ => 0,
        };
        // Measured from the baseline and overwritten, not added up, so repeated Hp events count
        // nothing twice. With 40 health stored after round 7 and 34 left while building for round
        // 8, the loss is 6. Gained health gives 0, and so does a baseline from another round.
        if (fought > 0)
            player.CacheData.TiredHp = fought == _afterFight.Round ? Math.Max(0, _afterFight.Hp - player.playerCPPCore.current_hp) : 0;
    }

    static void OnCutWin(ChessPlayerBridge player, int index)
    {
        var streaks = player.playerCPPCore.interrupt_continue_winning;
        // An index past the end of the list or an unknown player means no message. The text takes
        // the player whose streak ended, its length, and then the one who ended it.
        if (index < streaks.Count && BattleLogicHelper.GetPlayer((uint)streaks[index].interrupted_player_idx) is { } loser)
            BattleNews.Tell(Localization.GetText("Battle_Finish_9",
                [BattleNews.NameOf(loser), streaks[index].interrupt_num, BattleNews.NameOf(player)]));
    }

    /// <summary>Pieces have become one with more stars.</summary>
    public void OnSendCardAssemble(UIChessData data)
    {
        // The arrow and the stars are sprites of the info panel, so without it nothing can be
        // announced.
        if (data is not { IsNotNull: true, Res: { } card } || !UIBattleInfoPanel.HasInstance)
            return;
        var (panel, isBest) = (UIBattleInfoPanel.Instance, card.CardLvl >= MostStars);
        var size = isBest ? 28 : 24;
        // One star for each level: a piece of level 2 gets two white stars at size 24, one of
        // level 3 three of the other kind at size 28.
        var stars = new Sprite?[card.CardLvl];
        Array.Fill(stars, isBest ? panel.Sprite_Barrage_Star : panel.Sprite_Barrage_StarWhite);
        BattleNews.Tell(
            TextFontSize(BattleNews.NameOf(Player!), size, Player == BattleLogicHelper.HostPlayer ? BattleNews.OwnColor : "FFFFFF"),
            panel.Sprite_Barrage_Dir,
            TextFontSize(card.LocalizedName, size, isBest ? "E0B977" : "FFFFFF"),
            stars);
    }

    /// <param name="color">As six digits.</param>
    public static string TextFontSize(string content, float size, string color) => $"<color=#{color}><size={size}>{content}</size></color>";
}

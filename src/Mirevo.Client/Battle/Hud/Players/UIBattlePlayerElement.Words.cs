using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>What the player says appears beside the row, and what a team mate does in the chat of the own side.</summary>
public partial class UIBattlePlayerElement
{
    const float MostWidth = 300;

    public UIBubble Bubble;

    /// <summary>What the bubble hangs on.</summary>
    public Animator Anim_ChatBubble;

    /// <summary>Shows that the player speaks.</summary>
    public UINVoiceTipsSpeaking micTips;

    Routine? _delayRoutine;

    /// <summary>The bubble says that the player is offline.</summary>
    bool _saysOffline;

    public void OnAcceptChatInfo(ChatMsgData data)
    {
        if (data.PlayerIndex != Player?.ID)
            return;
        _saysOffline = false;
        Anim_ChatBubble.Node.SetActive(true);
        Bubble.Init(data, MostWidth);
        Bubble.Node.GetOrAdd<Reading>(); // the marquee runs on when this has been said
        _delayRoutine?.Stop();
        _delayRoutine = DelayAction(GlobalConfig.Instance.ChatMsgCfg.ExpressionShowCDTime, HideWords);
    }

    /// <summary>Happens during the match, even if the row is hidden meanwhile.</summary>
    public static Routine? DelayAction(float delayTime, Action callback)
    {
        return UIBattlePlayerPanel.Instance.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(delayTime);
            callback();
        }
    }

    public void OnPlayerShareChessman(uint id) => TellCard(Player, "UIBattle_TeamPvp_05", id);

    public void OnPlayerChessmanReturn(uint id) => TellCard(Player, "UIBattle_TeamPvp_09", id);

    public void OnPlayerGiveChessman(ChessCardData data)
    {
        if (data.Res is { } card)
            TellCard(Player, "UIBattle_TeamPvp_07", (uint)card.SheetData.id);
    }

    public void OnPlayerGiveEquip(uint ResId)
    {
        if (new EquipmentRes(ResId).SheetConfigure is { } item)
            ChatMgr.Instance.TellCamp(Player!,
            [
                new(CampMsgType.Localization, "UIBattle_TeamPvp_03"),
                new(CampMsgType.Sprite, UIBattleHelper.GetEquipIcon((int)ResId)),
                new(CampMsgType.Localization, item.Equipment_Name),
            ]);
    }

    /// <summary>The team mate wants a piece from this player.</summary>
    public void OnPlayerAskForChessman(uint id) => TellCard(Player!.Teammate, "UIBattle_TeamPvp_04", id);

    public void OnPlayerIsOnLine()
    {
        if (Player is not { IsEscape: false } player || _isOut)
            return;
        UIBattleInfoPanel.Instance.OnPlayerOffline();
        if (player.playerCPPCore.online_status)
        {
            if (_saysOffline)
                HideWords();
        }
        else if (player.Teammate is { } mate && mate == BattleLogicHelper.HostPlayer)
        {
            ChatMgr.Instance.TellCamp(player, new BattleChatCampInfo(CampMsgType.Localization, "UIBattle_TeamPvp_01"));
            _saysOffline = true;
        }
    }

    void HideWords()
    {
        _saysOffline = false;
        Anim_ChatBubble.Node.SetActive(false);
    }

    static void TellCard(ChessPlayerBridge? player, string what, uint id)
    {
        if (player is null || BattleChessCardResManager.Instance.GetResById(id) is not { } card)
            return;
        ChatMgr.Instance.TellCamp(player,
        [
            new(CampMsgType.Localization, what),
            new(CampMsgType.Sprite, UIBattleHelper.GetHeroIcon(card.CardResId)),
            new(CampMsgType.Localization, $"Entity_{card.EntityResId}_Name", UIBattleHelper.GetQualityHexColorRichText(card.Quality)),
            .. Enumerable.Repeat(new BattleChatCampInfo(CampMsgType.Sprite, "chat_1001"), (int)card.CardLvl),
        ]);
    }
}

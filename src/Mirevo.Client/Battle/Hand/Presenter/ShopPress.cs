using EMoveType = Mirevo.Client.Battle.CommandMoveChessman.EMoveType;

namespace Mirevo.Client.Battle;

/// <summary>A card of the shop that is pressed: a click buys it, and whoever holds it has it explained.</summary>
sealed class ShopPress(UIBattleMirevoPresenter hand, DropTarget target)
{
    /// <summary>A click often moves a little: up to this time it still is one, if it ends on the same card.</summary>
    const float QuickTime = .3f;

    /// <summary>A card is explained once it is held longer than for a quick click, which would only flicker.</summary>
    const float ExplainTime = .25f;

    UIBattleHeroCardElement? _card;
    double _time;
    bool _isExplained;

    /// <summary>Of the card that was pressed: the shop may be dealt anew before the button is let go.</summary>
    public uint Handle { get; private set; }

    /// <summary>The press was a click that has slipped.</summary>
    public bool WasQuick => _card is { } card && Time.Real - _time < QuickTime && Pointer.IsOver(card.SelfRect);

    static InputListenerManager Pointer => InputListenerManager.Instance;

    static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    public void Begin()
    {
        _time = Time.Real;
        _card = Pointer.CurSelectObject?.Get<UIBattleHeroCardElement>();
        Handle = _card is { Data.isInShop: true } card ? HandleAt(card.Pos) : 0;
    }

    public void Update()
    {
        if (_card != null && !_isExplained && !hand.IsDragChessman && Time.Real - _time >= ExplainTime)
            Explain();
    }

    public void End()
    {
        _card = null;
        if (!_isExplained)
            return;
        _isExplained = false;
        if (BattleHeroTipShopElement.HasInstance)
            BattleHeroTipShopElement.Instance.CloseView();
    }

    public void Explain()
    {
        if (!hand.IsOperationPressChessman
            || UIBattleHelper.GetSelectChessmanData(Pointer.CurSelectObject, false) is not { isInShop: true } card)
            return;
        _isExplained = true;
        if (BattleHeroTipShopElement.HasInstance)
            BattleHeroTipShopElement.Instance.FreshView(new CardShowView(card));
    }

    public void Buy()
    {
        if (UIHeroSelectPanel.Instance is not { IsOpen: true })
            return;
        var (_, card) = UIBattleHelper.GetSelectChessmanData(Pointer.CurSelectObject);
        if (!card.isInShop || FobblesHelper.CheckChessUIDataMaskEnable(card))
            return;
        if (BattleHeroTipShopElement.HasInstance && new CardShowView(card) is { IsSkillLong: true } much)
        {
            BattleHeroTipShopElement.Instance.FreshView(much);
            _isExplained = false; // stays until the next press
        }
        if (!MayBuy(card))
            return;
        var place = Player!.GetHeadSpareHandCardPos();
        BattleLogicHelper.LockController.req_BuyChess(Handle);
        ArrivalEffects.Show(EMoveType.StoreToHand, new(place, 0));
        hand.SendMoveChessmanCallback(EMoveType.StoreToHand, card, CommandExecResult.Success, false);
    }

    /// <summary>Tells why not.</summary>
    public bool MayBuy(UIChessData card)
    {
        if (Handle == 0 || HandleAt(card.shopIndex) != Handle)
            return false;
        var reason = BattleError.Standstill
            ?? (Player!.playerCPPCore.current_gold < card.Res!.BuyPrice ? BattleError.NoGold
            : Player.CheckHandBagFull() && !CompletesStarUp(card) && !target.IsFreeCell ? BattleError.BenchFull
            : null);
        if (reason is not null)
            UIBattleHelper.ShowErrorPopTips(reason);
        return reason is null;
    }

    static uint HandleAt(int place) =>
        Player?.playerCPPCore.shop_contents is { swigCPtr: not 0 } shop && place >= 0 && place < shop.Count ? shop[place].handle : 0;

    static bool CompletesStarUp(UIChessData card) =>
        UIBattleHelper.CountCopies(Player!, (uint)card.Res!.SheetData.id) >= MatchRules.Game.upgrade_num - 1;
}

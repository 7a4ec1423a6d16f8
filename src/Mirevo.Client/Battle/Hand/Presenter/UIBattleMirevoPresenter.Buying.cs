using EMoveType = Mirevo.Client.Battle.CommandMoveChessman.EMoveType;

namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    /// <summary>A click often moves a little: up to this time it still is one, if it ends on the same card.</summary>
    const float QuickTime = .3f;

    /// <summary>The card that was pressed, by its handle: the shop may be dealt anew before the button is let go.</summary>
    uint _pressedHandle;

    UIBattleHeroCardElement? _pressedShopCard;
    float _pressTime;

    /// <summary>A click on a card of the shop buys it.</summary>
    public void OnClickCardEvent()
    {
        if (UIHeroSelectPanel.Instance is not { IsOpen: true })
            return;
        var (_, card) = UIBattleHelper.GetSelectChessmanData(Pointer.CurSelectObject);
        if (!card.isInShop || FobblesHelper.CheckChessUIDataMaskEnable(card))
            return;
        if (BattleHeroTipShopElement.HasInstance && new CardShowView(card) is { IsSkillLong: true } much)
        {
            BattleHeroTipShopElement.Instance.FreshView(much);
            _isShopChessmanTipInfo = false; // stays until the next press
        }
        if (!MayBuy(card))
            return;
        var place = Player!.GetHeadSpareHandCardPos();
        BattleLogicHelper.LockController.req_BuyChess(_pressedHandle);
        ShowArrival(EMoveType.StoreToHand, new(place, 0));
        SendMoveChessmanCallback(EMoveType.StoreToHand, card, CommandExecResult.Success, false);
    }

    void RememberShopPlace()
    {
        _pressTime = (float)Time.Real;
        _pressedShopCard = Pointer.CurSelectObject?.Get<UIBattleHeroCardElement>();
        _pressedHandle = _pressedShopCard is { Data.isInShop: true } card ? HandleAt(card.Pos) : 0;
    }

    /// <summary>Tells why not.</summary>
    bool MayBuy(UIChessData card)
    {
        if (_pressedHandle == 0 || HandleAt(card.shopIndex) != _pressedHandle)
            return false;
        var reason = BattleError.Standstill is { } standstill ? standstill
            : Player!.playerCPPCore.current_gold < card.Res!.BuyPrice ? BattleError.NoGold
            : Player.CheckHandBagFull() && !CompletesStarUp(card) && !IsOverFreeCell ? BattleError.BenchFull
            : null;
        if (reason is not null)
            UIBattleHelper.ShowErrorPopTips(reason);
        return reason is null;
    }

    static uint HandleAt(int place) =>
        Player?.playerCPPCore.shop_contents is { swigCPtr: not 0 } shop && place >= 0 && place < shop.Count ? shop[place].handle : 0;

    static bool CompletesStarUp(UIChessData card) =>
        UIBattleHelper.CountCopies(Player!, (uint)card.Res!.SheetData.id) >= MatchRules.Game.upgrade_num - 1;

    /// <summary>The card goes to the board, so the bench doesn't matter.</summary>
    bool IsOverFreeCell => IsDragChessman && CanOperationChessman && UnderPiece?.Get<BattleChessGrid>() is { IsOwnHalf: true } cell
        && UIBattleHelper.FindUIChessDataFromXY(cell.GridX, cell.GridY).IsNull;

    /// <summary>The press was a click that has slipped.</summary>
    bool WasQuick() => _pressedShopCard is { } card && Time.Real - _pressTime < QuickTime && Pointer.IsOver(card.SelfRect);
}

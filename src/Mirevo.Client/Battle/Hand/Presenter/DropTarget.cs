/*
 * Works out from the pointer and the selected piece which kind of move a drop would be, and to
 * which place. Find tries the sell area, then bench places, then board cells, and the first that
 * applies decides. SaleOf and WayTo then choose by where the piece is now: shop, bag or board. No
 * move is carried out here.
 */
using EMoveType = Mirevo.Client.Battle.CommandMoveChessman.EMoveType;

namespace Mirevo.Client.Battle;

/// <summary>Where the piece in the hand would go.</summary>
sealed class DropTarget(UIBattleMirevoPresenter hand)
{
    /// <summary>What is dragged would go to the board, so the bench doesn't matter.</summary>
    public bool IsFreeCell => hand.IsDragChessman && hand.CanOperationChessman && Under?.Get<BattleChessGrid>() is { IsOwnHalf: true } cell
        && UIBattleHelper.FindUIChessDataFromXY(cell.GridX, cell.GridY).IsNull;

    static InputListenerManager Pointer => InputListenerManager.Instance;

    /// <summary>What a piece would be put on. An item on the ground leaves its cell free.</summary>
    static Node? Under => Pointer.GetSelectObject().Node is var under && under?.Get<EquipmentCollider>() is null
        ? under : Pointer.GetSelectObject(typeof(BattleChessGrid));

    /// <summary>What letting go of the selected piece here would mean.</summary>
    public (EMoveType, Point) Find()
    {
        var piece = hand.CurPresenterChessman;
        // Over the sell area nothing further down is tried, even if SaleOf finds that the piece
        // can't be sold.
        if (hand.IsOperationChessmanInSell && UIBattleSellArea.Instance is { IsSellHeroArea: true })
            return (SaleOf(piece), default);
        var under = Under;
        var place = under?.Get<HeroCardElement>();
        // The place's index becomes X: place 3 gives (3, 0). A Share place that is not in use
        // falls through to the checks below.
        if (place != null && IsInUse(place))
            return (WayTo(place, piece), new(place.Index, 0));
        if (!hand.CanOperationChessman)
        {
            // A place that gets this far is a Share place, as the others have returned above.
            // Dropping elsewhere gives no tip.
            if (place != null || under?.Get<BattleChessGrid>() != null)
                UIBattleHelper.ShowErrorPopTips(BattleError.PiecesStay);
            return default;
        }
        if (under?.Get<BattleChessGrid>() is not { IsOwnHalf: true } cell || cell.OwnId != BattleLogicHelper.LockPlayer!.ID
            || piece.isInBag && UIBattleHelper.FindUIChessDataFromXY(cell.GridX, cell.GridY).isShareTarget) // they would change places
            return default;
        return (piece.isInShop ? EMoveType.StoreToBattle
            : piece.isInBag ? EMoveType.HandToBattle
            : piece.isInBoard ? EMoveType.BattleToBattle
            : EMoveType.None,
            new(cell.GridX, cell.GridY));
    }

    /// <summary>Pieces are only lent while the boards can change.</summary>
    public bool IsInUse(HeroCardElement place) => hand.CanOperationChessman || place.GridType != HeroCardElement.EGridType.Share;

    /// <summary>
    /// A bench piece can be sold in any phase, a board piece only while the board may change and
    /// neither share flag is set.
    /// </summary>
    EMoveType SaleOf(UIChessData piece) => piece switch
    {
        { isInShop: true } => EMoveType.None,
        { isInBag: true } => EMoveType.HandToStore,
        { isInBoard: true, isInShareSlot: false, isShareTarget: false } when hand.CanOperationChessman => EMoveType.BattleToStore,
        _ => EMoveType.None,
    };

    static EMoveType WayTo(HeroCardElement place, UIChessData piece)
    {
        if (place.OwnId != BattleLogicHelper.LockPlayer!.ID)
            return EMoveType.None;
        // The place picks one kind for each origin: a board piece over a Give place becomes
        // BattleGive.
        var (fromShop, fromBench, fromBoard) = place.GridType switch
        {
            HeroCardElement.EGridType.Share => (EMoveType.ShopToShare, EMoveType.HandToShare, EMoveType.BattleToShare),
            HeroCardElement.EGridType.Give => (EMoveType.ShopGive, EMoveType.HandGive, EMoveType.BattleGive),
            _ => (EMoveType.StoreToHand, EMoveType.HandToHand, EMoveType.BattleToHand),
        };
        var isBench = place.GridType == HeroCardElement.EGridType.Hand;
        if (piece.isInShop)
            return fromShop;
        // Only Hand places are compared with bagidx, so Share place 2 is still a move for the
        // piece on bench place 2.
        if (piece.isInBag)
            return isBench && piece.CharacterInfo.bagidx == place.Index ? EMoveType.None : fromBench;
        // A piece in a share slot can't go to the bench from here, but Share and Give places still
        // take it.
        return piece.isInBoard && !piece.isShareTarget && !(isBench && piece.isInShareSlot) ? fromBoard : EMoveType.None;
    }
}

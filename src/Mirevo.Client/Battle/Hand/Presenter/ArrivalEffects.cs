using EMoveType = Mirevo.Client.Battle.CommandMoveChessman.EMoveType;

namespace Mirevo.Client.Battle;

/// <summary>What one sees of a move where it ends.</summary>
static class ArrivalEffects
{
    const string Landed = "Effect/Templates/Common:land", Bought = "Effect/Templates/Common:buy", Sold = "Effect/Templates/Common:sell";
    const float ShowTime = 1;

    /// <summary>Dust where a piece is put down, light around one that has just been bought.</summary>
    public static void Show(EMoveType kind, Point place)
    {
        var isOnBench = kind is EMoveType.StoreToHand or EMoveType.BattleToHand or EMoveType.HandToHand;
        if (!isOnBench && kind is not (EMoveType.StoreToBattle or EMoveType.HandToBattle or EMoveType.BattleToBattle))
            return;
        var effect = kind is EMoveType.StoreToHand or EMoveType.StoreToBattle ? Bought : Landed;
        BoardEffects.PlayAt(BoardEffects.PlaceOf(isOnBench, place.X, place.Y), effect, ShowTime);
    }

    /// <summary>Coins where it stood, and one that flies to the purse.</summary>
    public static void ShowSale(UIChessData piece)
    {
        BoardEffects.PlayAt(BoardEffects.PlaceOf(piece), Sold, ShowTime);
        if (UIBattleSellArea.Instance is { } area)
            UITopTipGoldTip.Fly(area.Rect_Sell.Node.Position);
    }
}

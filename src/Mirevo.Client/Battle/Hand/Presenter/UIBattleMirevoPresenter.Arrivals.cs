using EMoveType = Mirevo.Client.Battle.CommandMoveChessman.EMoveType;

namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    const string Landed = "Effect/Templates/Common:land", Bought = "Effect/Templates/Common:buy", Sold = "Effect/Templates/Common:sell";
    const float ArrivalTime = 1;

    /// <summary>Dust where a piece is put down, light around one that has just been bought.</summary>
    static void ShowArrival(EMoveType kind, Point place)
    {
        var isOnBench = kind is EMoveType.StoreToHand or EMoveType.BattleToHand or EMoveType.HandToHand;
        if (!isOnBench && kind is not (EMoveType.StoreToBattle or EMoveType.HandToBattle or EMoveType.BattleToBattle))
            return;
        var effect = kind is EMoveType.StoreToHand or EMoveType.StoreToBattle ? Bought : Landed;
        BoardEffects.PlayAt(BoardEffects.PlaceOf(isOnBench, place.X, place.Y), effect, ArrivalTime);
    }

    /// <summary>Coins where it stood, and one that flies to the purse.</summary>
    static void ShowSale(UIChessData piece)
    {
        BoardEffects.PlayAt(BoardEffects.PlaceOf(piece), Sold, ArrivalTime);
        if (UIBattleSellArea.Instance is { } area)
            UITopTipGoldTip.Fly(area.Rect_Sell.Node.Position);
    }
}

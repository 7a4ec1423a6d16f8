namespace Mirevo.Client.Economy;

/// <summary>Where something can be got now, and the way there.</summary>
static class GoodsSources
{
    static bool IsInMall => HallMallState.IsInstanceActive || HallMallGeneralState.IsInstanceActive || HallMallAwardState.IsInstanceActive;

    /// <summary>The most interesting first.</summary>
    public static List<SkipAccessData> Of(GoodsData goods) => !FunctionSkip.DicSkipData.TryGetValue(goods.ID, out var sources) ? [] :
    [
        .. sources.Where(IsOpen).OrderBy(source => source.Sort).ThenByDescending(source => source.BoxSort)
        .ThenByDescending(source => source.BoxData?.Type ?? default)
            .ThenBy(source => source.GoodsData!.ID),
    ];

    public static void Go(SkipAccessData source)
    {
        if (!source.IsOfMall)
            FunctionSkip.OpenUI(source.SkipMainName, source.AttachType);
        else if (OfferOf(source) is { } offer)
        {
            UIHallMallGeneral.OpenUI(offer.MallId);
            UIHallMallAwardShow.OpenUIByMallGoods(offer);
        }
    }

    /// <summary>Whoever is in the mall already needs no way there.</summary>
    static bool IsOpen(SkipAccessData source) =>
        !source.IsOfMall || !IsInMall && OfferOf(source) is { ListMallConsume.Count: > 0, IsShowDown: false };

    static MallGoods? OfferOf(SkipAccessData source) =>
        BagDataMgr.Instance.GetMallGoodsDataById((source.BoxData ?? source.GoodsData)!.ID, mallGoodId: false);
}

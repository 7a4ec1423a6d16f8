namespace Mirevo.Client.Economy;

/// <summary>Prices in shards of expired skins. Common shards can stand in for missing ones.</summary>
static class SkinShards
{
    static string CommonName => Localization.Within(Localization.GetText("item_piece_1142_name", true));

    /// <returns>Whether the player has enough.</returns>
    public static bool Cover(MallConsume offer, int count, out int common, out int own)
    {
        var price = offer.GetMallGoodsPrice(count);
        (common, own) = (0, BagDataMgr.Instance.GetGoodsCount(offer.consumeData?.ID ?? 0));
        if (own >= price)
        {
            own = price;
            return true;
        }
        if (CfgDataMgr.Instance.CommonCfgInfo is not { } rates
            || ShardRates.CommonFor(rates, offer.consumeData?.ID ?? 0, price - own) is not { } needed)
            return false;
        common = needed;
        return BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.ChessSkinDebris) >= common;
    }

    public static string Explain(MallConsume offer) => offer.consumeData is { ID: >= 1136 and <= 1139, NameWithin: var name } currency
        && CfgDataMgr.Instance.CommonCfgInfo is { } rates
            ? UIPopupCandyTips.ExplainRest(name, CommonName, ShardRates.WorthOfCommon(rates, currency.ID)) : "";
}

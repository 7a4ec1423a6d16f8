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
        var scale = Scale(offer.consumeData?.ID ?? 0);
        if (scale < 1)
            return false;
        common = (price - own + scale - 1) / scale;
        return BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.ChessSkinDebris) >= common;
    }

    public static string Explain(MallConsume offer) => offer.consumeData is { ID: >= 1136 and <= 1139, NameWithin: var name } currency
        ? UIPopupCandyTips.ExplainRest(name, CommonName, Scale(currency.ID))
        : "";

    /// <summary>How many shards a common one stands for; 0 if none.</summary>
    static int Scale(uint currency) => CfgDataMgr.Instance.CommonCfgInfo is not { } common ? 0 : currency switch
    {
        1136 => common.ExchangeChipScale1136,
        1137 => common.ExchangeChipScale1137,
        1138 => common.ExchangeChipScale1138,
        1139 => common.ExchangeChipScale1139,
        _ => 0,
    };
}

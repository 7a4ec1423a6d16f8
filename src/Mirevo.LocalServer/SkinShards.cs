namespace Mirevo.LocalServer;

/// <summary>Prices in shards of skins. Common shards stand in for what is missing of the others.</summary>
sealed class SkinShards(Tables tables)
{
    const uint Common = 1142;

    /// <returns>The same price, if it isn't one in shards, or there are enough of them.</returns>
    public IEnumerable<Consume> Pay(LocalSave save, Consume price)
    {
        var own = save.CountOf(price.Id);
        var scale = own >= price.Count ? 0 : ScaleOf(price.Id);
        if (scale == 0)
            return [price];
        var others = new Consume { Id = Common, Count = (price.Count - own + scale - 1) / scale };
        return own == 0 ? [others] : [new Consume { Id = price.Id, Count = own }, others];
    }

    /// <summary>How many a common one stands for; 0 if it doesn't.</summary>
    uint ScaleOf(uint currency) => (uint)(currency switch
    {
        1136 => tables.Common.ExchangeChipScale1136,
        1137 => tables.Common.ExchangeChipScale1137,
        1138 => tables.Common.ExchangeChipScale1138,
        1139 => tables.Common.ExchangeChipScale1139,
        _ => 0,
    });
}

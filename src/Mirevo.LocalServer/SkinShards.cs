namespace Mirevo.LocalServer;

/// <summary>Prices in shards of skins. Common shards stand in for what is missing of the others.</summary>
sealed class SkinShards(Tables tables)
{
    const uint Common = 1142;

    /// <returns>The same price, if it isn't one in shards, or there are enough of them.</returns>
    public IEnumerable<Consume> Pay(LocalSave save, Consume price)
    {
        var own = save.CountOf(price.Id);
        if (own >= price.Count || ShardRates.CommonFor(tables.Common, price.Id, (int)(price.Count - own)) is not { } common)
            return [price];
        var others = new Consume { Id = Common, Count = (uint)common };
        return own == 0 ? [others] : [new Consume { Id = price.Id, Count = own }, others];
    }
}

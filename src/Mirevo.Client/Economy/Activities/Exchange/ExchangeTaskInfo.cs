namespace Mirevo.Client.Economy;

/// <summary>Something that can be had for other goods.</summary>
public class ExchangeTaskInfo(ItemExchangeItem row)
{
    public uint Id => row.Id;

    public uint GroupId => row.GroupId;

    /// <summary>The same thing can be in it twice.</summary>
    public IReadOnlyList<Consume> Conds => row.Conds;

    public IReadOnlyList<Award> Awards => row.Awards;

    public int LimitedExchangeTime => (int)row.LimitedCount;

    /// <summary>How often the player has done it.</summary>
    public int ExchangedTime { get; set; }

    public bool OverExchangeTime => ExchangedTime >= LimitedExchangeTime;

    public bool CanExchange() => !OverExchangeTime && Conds.GroupBy(static cost => cost.Id)
        .All(static costs => BagDataMgr.Instance.GetGoodsCount(costs.Key) >= costs.Sum(static cost => cost.Count));
}

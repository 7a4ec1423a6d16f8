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

    /// <summary>Turns green once nothing is left.</summary>
    public string ExchangeProgress =>
        $"<color={(OverExchangeTime ? "#4ad633" : "#ff8b7a")}>{ExchangedTime}</color>/{LimitedExchangeTime}";

    public bool CanExchange() => !OverExchangeTime && Conds.GroupBy(static cost => cost.Id)
        .All(static costs => BagDataMgr.Instance.GetGoodsCount(costs.Key) >= costs.Sum(static cost => cost.Count));

    public void Exchange()
    {
        if (!CanExchange())
            UIPopupTips.ShowLocalized("Activity_CollectItems_Tips_2");
        else if (ActivityManager.Instance.GetCActivityByGroupId(ActivityType.ItemExchange, GroupId) is CItemExchange activity)
            activity.ReqItemExchange(Id);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>The objects in the bag, in the order in which they came.</summary>
sealed class OwnedGoods
{
    readonly List<GoodsData> _all = [];

    /// <summary>The same objects by type.</summary>
    readonly Dictionary<ITEMTYPE, List<GoodsData>> _byType = [];

    /// <param name="instanceId">Empty for everything that stacks.</param>
    public GoodsData? Find(uint id, string instanceId = "")
    {
        foreach (var goods in _all)
            if (goods.ID == id && goods.InstanceId == instanceId)
                return goods;
        return null;
    }

    public GoodsData? Find(GoodsIds? key) => key == null ? null : Find(key.Id, key.InstanceId);

    /// <returns>The bag's own list, which changes with it.</returns>
    public List<GoodsData> OfType(ITEMTYPE type, bool isSorted = false)
    {
        if (!_byType.TryGetValue(type, out var goods))
            return [];
        if (isSorted)
            goods.Sort(static (a, b) => a.ID.CompareTo(b.ID));
        return goods;
    }

    /// <summary>How many of a type the player has for good.</summary>
    public int CountOf(ITEMTYPE type)
    {
        var sum = 0;
        foreach (var goods in OfType(type))
            if (goods.IsForGood)
                sum += goods.Count;
        return sum;
    }

    public GoodsData? FirstValid(ITEMTYPE type) => OfType(type, isSorted: true).Find(static goods => goods.IsValid);

    public void Add(GoodsData goods)
    {
        _all.Add(goods);
        _byType.ListOf(goods.Type).Add(goods);
    }

    public void Remove(GoodsData goods)
    {
        _byType.ListOf(goods.Type).Remove(goods);
        _all.Remove(goods);
    }

    public void Clear()
    {
        _all.Clear();
        _byType.Clear();
    }
}

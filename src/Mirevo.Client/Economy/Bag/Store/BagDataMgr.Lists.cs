namespace Mirevo.Client.Economy;

/// <summary>Lists for the pages of the bag.</summary>
public partial class BagDataMgr
{
    /// <summary>What the player could sell, as copies. Of things that don't stack, the first one stays out.</summary>
    /// <param name="tp"><see cref="ITEMTYPE.Null"/> for all.</param>
    /// <param name="quality"><see cref="ITEMQUALITY.MaxNum"/> for all.</param>
    public List<GoodsData> GetCurSellGoodsData(ITEMTYPE tp, ITEMQUALITY quality)
    {
        var met = new HashSet<uint>();
        IEnumerable<ITEMTYPE> types = tp == ITEMTYPE.Null ? CanSellItemTypes.Skip(1) : [tp];
        var found = types.SelectMany(type => GetCanSellGoodsDatas(GetGoodsDatas(type, false), met, quality)).ToList();
        return [.. found.OrderByDescending(goods => goods.Quality).ThenBy(goods => goods.Type).ThenBy(goods => goods.ID)];
    }

    /// <param name="onceIds">Ids of single things met so far; grows.</param>
    public List<GoodsData> GetCanSellGoodsDatas(List<GoodsData> datas, HashSet<uint> onceIds, ITEMQUALITY quality)
    {
        var found = new List<GoodsData>();
        foreach (var goods in datas)
        {
            if (!ABHelper.IsInWhiteResByData(goods) || goods.BaseData is not { Visible: true }
                || quality != ITEMQUALITY.MaxNum && goods.Quality != quality)
                continue;
            if (goods.IsMultiply ? goods.Count < 1 : onceIds.Add(goods.ID))
                continue;
            var copy = GoodsData.Create(goods.ID, goods.IsMultiply ? goods.Count : 1)!;
            (copy.InstanceId, copy.ExpireTime) = (goods.InstanceId, goods.IsMultiply ? goods.ExpireTime : 0);
            found.Add(copy);
        }
        return found;
    }

    public List<uint> GetGoodsIds(ITEMTYPE tp, ITEMQUALITY curQuality) => GetCurSellGoodsData(tp, AnyIfNone(curQuality)).ConvertAll(goods => goods.ID);

    public List<GoodsIds> GetAllGoodsIds(ITEMTYPE tp, ITEMQUALITY curQuality) =>
        GetCurSellGoodsData(tp, AnyIfNone(curQuality)).ConvertAll(goods => new GoodsIds(goods.ID, goods.InstanceId));

    public List<GoodsData> GetPropsGoodsDatas(bool onlyVisible) =>
    [
        .. PropsItemTypes.SelectMany(type => GetGoodsDatas(type, false))
            .Where(goods => (!onlyVisible || goods.BaseData is { Visible: true }) && ABHelper.IsInWhiteResByData(goods))
            .OrderBy(goods => goods.Type).ThenByDescending(goods => goods.Quality).ThenBy(goods => goods.ID),
    ];

    /// <summary>Rows for the page of props.</summary>
    /// <param name="bagPropsData">The selected row, which may be gone; null for the first one.</param>
    /// <param name="listItems">Null if the player has none.</param>
    /// <returns>The row that is selected now.</returns>
    public BagPropsData? GetCurrentGoodsData(BagPropsData? bagPropsData, out List<BagPropsData>? listItems)
    {
        listItems = null;
        var props = GetPropsGoodsDatas(onlyVisible: true);
        if (props.Count == 0)
            return null;
        var chosen = props.Find(goods => bagPropsData?.goodsData is { } old && goods.ID == old.ID && goods.InstanceId == old.InstanceId) ?? props[0];
        listItems = props.ConvertAll(goods => BagPropsData.CreatItem(goods, goods == chosen, goods.IsNewGet, true));
        return listItems.Find(row => row.isChoose);
    }

    static ITEMQUALITY AnyIfNone(ITEMQUALITY quality) => quality == ITEMQUALITY.Null ? ITEMQUALITY.MaxNum : quality;
}

namespace Mirevo.Client.Economy;

/// <summary>Puts the offers of one tab in their lists.</summary>
/// <param name="isOfMall">Others are sold in an event, and can cost real money.</param>
sealed class MallTabFiller(MallOffers mall, uint tab, bool isOfMall = true)
{
    readonly HashSet<uint> _groups = [];

    public void Fill(IEnumerable<CSDTMallGoodsData> records)
    {
        var listed = mall.ByTab.ListOf(tab);
        listed.Clear();
        foreach (var record in records)
        {
            if (MallGoods.CreatMallGoods(record, mall.TabOf(record.MallGoods?.MallTabId ?? 0)) is not { } goods)
                continue;
            var row = record.MallGoods!;
            if (isOfMall && row.ChargePrivatePara != 0)
            {
                Log.Error($"The offer {row.Id} is sold for real money, so it doesn't belong in the mall.");
                continue;
            }
            LoadBanner(goods);
            Recommend(goods, row);
            if (row.GroupId == 0)
                listed.Add(goods);
            else
                AddToGroup(goods, row.GroupId);
        }
        // Of each group, the tab lists only the offer that sorts first.
        foreach (var group in _groups)
            if (mall.Groups.ListOf(group).MaxBy(goods => (uint)goods.Sort) is { } first)
                listed.Add(first);
    }

    void AddToGroup(MallGoods goods, uint group)
    {
        var members = mall.Groups.ListOf(group);
        if (_groups.Add(group))
            members.Clear();
        Replace(members, goods);
    }

    void Recommend(MallGoods goods, MallGoodsData row)
    {
        if (isOfMall && goods is { IsShow: true, ListMallConsume.Count: > 0 })
            FunctionSkip.FunSkipData(goods.GoodsData, row.Recommend != 0 ? nameof(UIHallMall) : nameof(UIHallMallGeneral), 0, "");
        if (row.Recommend != 0)
            Replace(mall.OnFirstPage.ListOf(row.Recommend), goods);
        if (row.Recommend2Nd != 0)
            Replace(mall.Recommended.ListOf(row.MallTabId), goods);
    }

    /// <summary>So that the picture is there when the player opens the mall.</summary>
    static void LoadBanner(MallGoods goods)
    {
        if (goods.IsShow && NoticeManager.Instance.GetBannerDataByTypeById(BANNERTYPE.Mall, goods.MallId) is { PicUrl.Length: > 0 } banner)
            UINetRawImage.HasPicture(banner.PicUrl);
    }

    static void Replace(List<MallGoods> list, MallGoods goods)
    {
        list.RemoveAll(other => other.MallId == goods.MallId);
        list.Add(goods);
    }
}

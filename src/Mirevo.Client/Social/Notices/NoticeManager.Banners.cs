namespace Mirevo.Client.Social;

/// <summary>Pictures with which the server advertises pages and offers.</summary>
public partial class NoticeManager
{
    readonly Dictionary<uint, CSDTBanner> _banners = [];

    public void InitLoginBanner(IReadOnlyList<CSDTBanner> banners)
    {
        _banners.Clear();
        foreach (var banner in banners)
            AddBanner(banner);
    }

    public void AddBanner(CSDTBanner? banner)
    {
        if (banner == null)
            return;
        _banners[banner.Id] = banner;
        DataChgDlg.Invoke();
    }

    /// <summary>Current banners of a type, most important first.</summary>
    public List<CSDTBanner> GetBannerDataByType(BANNERTYPE type) =>
    [
        .. _banners.Values.Where(banner => banner.BannerType == type && Shelf.IsWithin(banner.ShowBeginTime, banner.ShowEndTime))
            .OrderByDescending(banner => banner.Sort).ThenByDescending(banner => banner.Id),
    ];

    /// <param name="mallId">An offer of the mall.</param>
    public CSDTBanner? GetBannerDataByTypeById(BANNERTYPE type, uint mallId) =>
        GetBannerDataByType(type).Find(banner => banner.MallGoodsId == mallId);

    /// <summary>The first banner whose offer holds another look for a hero.</summary>
    public CSDTBanner? GetBannerByTypeByCardId(BANNERTYPE type, uint cardID) =>
        GetBannerDataByType(type).Find(banner => LookIn(banner, cardID) != null);

    [CsTcpMsgCallback(CSMsgID.NtfAddBanner)]
    void OnOnNtfAddBannerItem(CSNtfAddBanner news)
    {
        AddBanner(news.Banner);
        if (news.Banner?.BannerType == BANNERTYPE.HallMode)
            DataHallModelChangeDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRemoveBanner)]
    void OnNtfRemoveBannerItem(CSNtfRemoveBanner removed)
    {
        _banners.Remove(removed.Id);
        DataChgDlg.Invoke();
    }

    static GoodsData? LookIn(CSDTBanner banner, uint hero) =>
        BagDataMgr.Instance.GetMallGoodsDataById(banner.MallGoodsId, mallGoodId: true) is { IsShow: true } offer
            ? ContentsOf(offer.GoodsData).Select(static goods => goods.Presented)
                .FirstOrDefault(goods => ChessSkinManager.Instance.GoodsId2ChessId(goods.ID) == hero)
            : null;

    /// <summary>Of a chest, what it may hold and what it gives after some openings.</summary>
    static IEnumerable<GoodsData> ContentsOf(GoodsData goods) => goods is not GoodsDataBox { Type: ITEMTYPE.RandChest } box ? [goods] :
    [
        .. box.AwardDatas(isrepeat: true) ?? [],
        .. (CfgDataMgr.Instance.GetCumulativeDataById(box.PropData?.CumulativeRewardId ?? 0)?.Cumulative ?? [])
            .Select(static step => GoodsData.Create(step.Reward, 0)).OfType<GoodsData>(),
    ];
}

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

    [CsTcpMsgCallback(CSMsgID.NtfAddBanner)]
    void OnOnNtfAddBannerItem(CSTcpMsg msg)
    {
        AddBanner(msg.Ntf?.AddBanner?.Banner);
        if (msg.Ntf?.AddBanner?.Banner?.BannerType == BANNERTYPE.HallMode)
            DataHallModelChangeDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRemoveBanner)]
    void OnNtfRemoveBannerItem(CSTcpMsg msg)
    {
        if (msg.Ntf?.RemoveBanner is not { } removed)
            return;
        _banners.Remove(removed.Id);
        DataChgDlg.Invoke();
    }
}

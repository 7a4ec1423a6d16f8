namespace Mirevo.Client.App;

/// <summary>Pictures for loading screens.</summary>
public partial class SelfPlayerInfo
{
    /// <summary>Highest id first.</summary>
    public static readonly List<ADSInfo> ADSImageDatas = [];

    /// <summary>Takes the next picture in turn; null if there is none.</summary>
    public static ADSInfo? GetAdsData()
    {
        var next = ADSImageDatas.Find(ads => !ads.IsShowed && CheckAdsIsShow(ads));
        if (next == null)
        {
            foreach (var ads in ADSImageDatas)
                if (ads.IsShowed)
                    ads.IsShowed = false;
            next = ADSImageDatas.Find(CheckAdsIsShow);
        }
        if (next != null)
            next.IsShowed = true;
        return next;
    }

    public static bool CheckAdsIsShow(ADSInfo? ads) =>
        ads != null && Util.GetSvrUtcTime() is var now && now > ads.StartTime && now < ads.EndTime
        && (ads.Limit == 0 || ads.ShowCount < ads.Limit);

    /// <summary>The server counts how often a player sees them.</summary>
    public static void ReqShowAds(ADSInfo? ads)
    {
        if (ads != null)
            Hall.Ask(new CSReqIncAdShowCount { Id = (uint)ads.Id, Type = ADSTYPE.PvpLoading },
                (CSRspIncAdShowCount counted) => ads.ShowCount = (int)counted.Count, quiet: true);
    }

    static void InitLoadingAds(CSDTAdsInfo? adsInfo)
    {
        ADSImageDatas.Clear();
        foreach (var row in adsInfo?.Data ?? [])
        {
            ADSImageDatas.Add(new ADSInfo
            {
                Id = (int)row.Id, Title = row.Title, Res = row.Name, ShowCount = (int)row.ShowCount, Limit = (int)row.ShowLimit,
                StartTime = row.StartTime, EndTime = row.EndTime, IsPay = row.IsPay,
            });
            if (row.ShowLimit == 0 || row.ShowCount < row.ShowLimit)
                UINetRawImage.HasPicture(row.Name); // a loading screen can't wait for it
        }
        ADSImageDatas.Sort((a, b) => b.Id.CompareTo(a.Id));
    }
}

namespace Mirevo.Client.Lobby;

/// <summary>Reports views and clicks of banners to the statistics.</summary>
static class BannerEvents
{
    const int Seen = 1, Followed = 2;

    /// <summary>Reported once per account, except on the publisher's platform, which has its own statistics.</summary>
    public static void TellSeen(CSDTBanner banner)
    {
        var key = banner.Id + nameof(CSDTBanner);
        if (AccountProfile.GetProfileInt(key, 0) >= 1)
            return;
        if (!OrskParam.IsOrskChannel)
            AccountProfile.SetProfileInt(key, 1);
        Tell(banner, Seen);
    }

    public static void TellFollowed(CSDTBanner banner) => Tell(banner, Followed);

    static void Tell(CSDTBanner banner, int step)
    {
        if (OrskParam.IsOrskChannel)
        {
            Hall.Ask(new CSReqQuorrEvent { QuorrType = QUORRTYPE.Pailiantu, QuorrParamList = { banner.Id, (uint)step, 0 } }, quiet: true);
            return;
        }
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.BannerTag, new Dictionary<string, string>
        {
            ["accountId"] = SelfPlayerInfo.UserId,
            ["bannerId"] = banner.Id.ToString(),
            ["step"] = step.ToString(),
        });
    }
}

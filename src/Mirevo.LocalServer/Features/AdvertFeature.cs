namespace Mirevo.LocalServer.Features;

/// <summary>What the game shows of itself: banners of the lobby, and pictures while a match loads. They come with the game.</summary>
sealed class AdvertFeature(Tables tables, TimeProvider clock) : Feature
{
    const string CupWindow = "UIHallTournament", PassWindow = "UIHallBattlePassport";

    /// <summary>Seasons and offers of the mall have the numbers below and above.</summary>
    const uint CupBanner = 102, PassBanner = 101;

    /// <summary>Then a player knows the picture.</summary>
    const uint MostShowings = 12;

    static readonly CSDTAds[] _pictures =
    [
        new() { Id = 3, Name = "advert_skins.jpg", Title = "Advert_Skins" },
        new() { Id = 2, Name = "advert_cups.jpg", Title = "Advert_Cups" },
        new() { Id = 1, Name = "advert_pass.jpg", Title = "Advert_Pass" },
    ];

    public override void Register(Router router) => router.On<CSReqIncAdShowCount, CSRspIncAdShowCount>((account, request, response) =>
    {
        if (!_pictures.Any(picture => picture.Id == request.Id))
            return RESULT.Fail;
        var id = (uint)request.Id;
        response.Count = account.Save.SeenAdverts[id] = account.Save.SeenAdverts.GetValueOrDefault(id) + 1;
        return RESULT.Success;
    });

    public override void FillLogin(Account account, CSRspLogin login)
    {
        login.Ads = new();
        foreach (var picture in _pictures)
        {
            var shown = picture.Clone();
            (shown.ShowLimit, shown.ShowCount) = (MostShowings, account.Save.SeenAdverts.GetValueOrDefault(picture.Id));
            (shown.StartTime, shown.EndTime) = (1, long.MaxValue);
            login.Ads.Data.Add(shown);
        }
    }

    public override void FillDay(Account account, CSRspLogin today)
    {
        today.Banners.Data.Add(Banner(CupBanner, "banner_cups.jpg", CupWindow));
        if (tables.CurrentPass(clock) != null)
            today.Banners.Data.Add(Banner(PassBanner, "banner_pass.jpg", PassWindow));
    }

    static CSDTBanner Banner(uint id, string picture, string window) =>
        new() { Id = id, BannerType = BANNERTYPE.Hall, PicUrl = picture, SkipName = window, ShowBeginTime = 1 };
}

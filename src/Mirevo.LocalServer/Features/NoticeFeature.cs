namespace Mirevo.LocalServer.Features;

/// <summary>The notice board. Clients have the texts.</summary>
sealed class NoticeFeature(Tables tables, TimeProvider clock) : Feature
{
    /// <summary>Day of the version that the news is about.</summary>
    static readonly DateTime _release = new(2026, 12, 20);

    public override void Register(Router router) { }

    public override void FillDay(Account account, CSRspLogin today)
    {
        var since = Calendar.Seconds(_release, clock);
        today.Notice.Data.Add(Make(1, "Notice_Version", LABELTYPE.Update, since));
        today.Notice.Data.Add(Make(2, "Notice_Friends", LABELTYPE.Community, since));
        if (tables.CurrentSeason(clock) is not { } season)
            return;
        var notice = Make(1000 + season.Id, "Notice_Season", LABELTYPE.Activity, Calendar.Seconds(season.BeginDate, clock));
        (notice.EndTime, notice.CoverPicUrl, notice.PicUrl) =
            (Calendar.Seconds(season.EndDate, clock), SeasonFeature.Picture, SeasonFeature.Picture);
        notice.SkipInterface = "UIHallSeason";
        today.Notice.Data.Add(notice);
    }

    static CSDTNotice Make(uint id, string key, LABELTYPE label, long since) => new()
    {
        Id = id, Title = key, Subtitle = key + "_Sub", Content = key + "_Text", Flag = 1, LabelType = label, Ts = since,
        ShowType = NOTICESHOWTYPE.NoticeshowDefault, ContentType = NOTICECONTENTTYPE.NoticecontentText,
        NoticeType = NOTICETYPE.Open, Tap = NOTICETAP.New,
    };
}

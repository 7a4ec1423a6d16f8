using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>What the web service for notices is asked, and what it answers.</summary>
static class WebNotices
{
    static readonly string[] _languages =
    [
        "", "Chinese", "Japanese", "ChineseTraditional", "English", "French", "Spanish", "Russian", "Korean", "German", "Portuguese",
        "Vietnamese", "Thai", "Indonesian", "Q", "Turkish",
    ];

    public static string AddressOf(string page, string environment, NOTICESCREENINGSHOWTYPE type)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        var channel = AppUtil.GetBuildChannelId();
        List<(string Name, string Value)> query =
        [
            ("env", environment),
            ("language", $"{Math.Max(0, Array.IndexOf(_languages, Localization.CurrentLanguage))}"),
            ("country", player.Country is { Length: > 0 } country ? country : PlatformBridge.Instance.GetCountryCode()),
            ("channel", $"{(int)PlatformBridge.Instance.CurrentChannelId}"),
            ("download", channel == "vietnam" ? channel + "_google" : channel),
            ("apkVersion", AppUtil.GetAppVersionFull()),
            ("platform", "1"),
        ];
        if (type == NOTICESCREENINGSHOWTYPE.FACENOTICE && player.UserId != "")
            query.Add(("userid", player.UserId));
        if (type != NOTICESCREENINGSHOWTYPE.LOGINBEFORE)
            query.Add(("label", type switch
            {
                NOTICESCREENINGSHOWTYPE.LOGINAFTER => "pictureTextNotice",
                NOTICESCREENINGSHOWTYPE.FACENOTICE => "popPictureNotice",
                _ => "marquee",
            }));
        return page + (page.Contains('?') ? "&" : "?")
            + string.Join('&', query.Select(static part => $"{part.Name}={Uri.EscapeDataString(part.Value)}"));
    }

    /// <summary>Entries that can't be read are left out.</summary>
    public static (List<CSDTNotice> Notices, List<CSDTMarqueeItem> Marquees, List<FaceNoticeInfo> Limits) Read(string json,
        NOTICESCREENINGSHOWTYPE type)
    {
        var (notices, marquees, limits) = (new List<CSDTNotice>(), new List<CSDTMarqueeItem>(), new List<FaceNoticeInfo>());
        if (Parse(json) is not JsonObject answer || answer["list"] is not JsonArray list)
            return (notices, marquees, limits);
        foreach (var content in list.OfType<JsonObject>().Select(static entry => entry["notice_content"]).OfType<JsonObject>())
        {
            var notice = NoticeOf(content, isRaw: type == NOTICESCREENINGSHOWTYPE.LOGINBEFORE);
            if (type == NOTICESCREENINGSHOWTYPE.LOGINAFTER)
                notice.ShowType = NOTICESHOWTYPE.NoticeshowDefault;
            if (type == NOTICESCREENINGSHOWTYPE.FACENOTICE)
                notice.NoticeType = NOTICETYPE.Open;
            if (type != NOTICESCREENINGSHOWTYPE.FACENOTICE || notice.PicUrl != "")
                notices.Add(notice);
            if (Decoded(content, "MarqueeContent") is { Length: > 0 } marquee)
                marquees.Add(new CSDTMarqueeItem { Id = notice.Id, Content = marquee, StartTime = notice.Ts, EndTime = notice.EndTime,
                    Frequency = (uint)Number(content, "RollingFrequency") });
            if (content["extra"] is JsonObject { Count: > 0 } extra)
                limits.Add(new FaceNoticeInfo
                {
                    noticeID = notice.Id,
                    MaxShowCount = (uint)Number(extra, "total_times"),
                    EveryDayShowCount = (uint)Number(extra, "day_times"),
                    IsCarousel = Number(extra, "is_carousel") == 1,
                    CanPops = Number(extra, "today_pops") == 1,
                });
        }
        return (notices, marquees, limits);
    }

    /// <returns>Null for what isn't JSON.</returns>
    public static JsonNode? Parse(string json)
    {
        try
        {
            return JsonNode.Parse(json);
        }
        catch (JsonException error)
        {
            Log.Warning($"Notices can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Services write numbers as texts, too.</summary>
    public static string Text(JsonObject from, string key) => from[key]?.ToString() ?? "";

    public static long Number(JsonObject from, string key) =>
        long.TryParse(Text(from, key), CultureInfo.InvariantCulture, out var number) && number >= 0 ? number : 0;

    static string Decoded(JsonObject from, string key) => Uri.UnescapeDataString(Text(from, key));

    /// <param name="isRaw">Texts aren't encoded.</param>
    static CSDTNotice NoticeOf(JsonObject content, bool isRaw)
    {
        var notice = new CSDTNotice
        {
            Id = (uint)Number(content, "game_uuid"),
            Title = isRaw ? Text(content, "Title") : Decoded(content, "Title"),
            Subtitle = Decoded(content, "subtitle"),
            Content = (isRaw ? Text(content, "Content") : Decoded(content, "Content")).Replace('+', ' '),
            ContentType = NOTICECONTENTTYPE.NoticecontentText,
            PicUrl = Text(content, "PicUrl"),
            CoverPicUrl = Text(content, "coverPicUrl"),
            SkipUrl = Text(content, "SkipUrl"),
            Tap = (NOTICETAP)Number(content, "noticeTap"),
            JumpGoodsId = (uint)Number(content, "JumpGoodsId"),
            Ts = Number(content, "EffectiveTime"),
            EndTime = Number(content, "FailureTime"),
            PicJumpType = (PICNOTICEJUMPTYPE)Number(content, "PicJumpType"),
            ShowType = (NOTICESHOWTYPE)Number(content, "ShowType"),
            LabelType = (LABELTYPE)Number(content, "labelType"),
            NoticeType = (NOTICETYPE)Number(content, "Type"),
        };
        if (Text(content, "InUrl").Split('_') is [var screen, var tab, ..])
            (notice.SkipInterface, notice.SkipTab) = (screen, uint.TryParse(tab, out var number) ? number : 0);
        return notice;
    }
}

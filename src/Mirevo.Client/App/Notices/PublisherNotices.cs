using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Reads what the publisher's platform announces.</summary>
static class PublisherNotices
{
    const uint OrderStep = 1_000_000;

    /// <summary>A picture for all login channels.</summary>
    const string Everywhere = "-1";

    public static List<CSDTNotice> Read(string json, bool isBeforeLogin)
    {
        var notices = new List<CSDTNotice>();
        foreach (var entry in EntriesOf(json))
        {
            var (title, page) = (WebNotices.Text(entry, "title"), WebNotices.Text(entry, "msgUrl"));
            var isPicture = WebNotices.Number(entry, "contentType") != 0;
            var notice = new CSDTNotice
            {
                Id = IdOf(entry), Title = title, Label = Localization.GetText("CityNotice"), LabelType = LABELTYPE.Linkage,
                NoticeType = NOTICETYPE.Open, ShowType = NOTICESHOWTYPE.NoticeshowDefault, EndTime = WebNotices.Number(entry, "endTime"),
                Sort = isBeforeLogin ? WebNotices.Number(entry, "sort") : 0,
            };
            var custom = CustomOf(entry);
            if (isBeforeLogin)
                notice.PicUrl = custom.Any(static part => part.StartsWith("tex", StringComparison.Ordinal)) ? custom[0] : "";
            else if (custom.Length > 1)
                (notice.PicUrl, notice.CoverPicUrl, isPicture) = (custom[0], custom[1], true);
            else
                notice.CoverPicUrl = custom.FirstOrDefault("");
            notice.ContentType = isPicture ? NOTICECONTENTTYPE.NoticecontentPicture : NOTICECONTENTTYPE.NoticecontentText;
            (notice.Content, notice.SkipUrl) = isPicture || page == ""
                ? (WebNotices.Text(entry, "msgContent"), page)
                : ($"{WebNotices.Text(entry, "msgContent")}<a href=\"{page}\">{title}</a>", WebNotices.Text(entry, "contentUrl"));
            notices.Add(notice);
        }
        return notices;
    }

    public static List<CSDTMarqueeItem> ReadMarquees(string json) =>
    [
        .. EntriesOf(json).Select(static entry => new CSDTMarqueeItem
        {
            Id = IdOf(entry), Content = WebNotices.Text(entry, "msgContent"), StartTime = WebNotices.Number(entry, "beginTime"),
            EndTime = WebNotices.Number(entry, "endTime"), Frequency = (uint)GlobalConfig.Instance.OrskMarquee.Frequency,
        }),
    ];

    /// <param name="channel">Where the player has logged in.</param>
    public static IEnumerable<NoticeTextureInfo> ReadPictures(string json, uint channel)
    {
        foreach (var entry in EntriesOf(json))
        {
            var custom = CustomOf(entry);
            var values = custom.Skip(1).Select(static part => part.Split('=', 2)).Where(static part => part.Length == 2)
                .GroupBy(static part => part[0]).ToDictionary(static part => part.Key, static part => part.First()[1]);
            var channels = values.GetValueOrDefault("plat", "").Trim('{', '}').Split(',');
            if (!channels.Contains(Everywhere) && !channels.Contains($"{channel}"))
                continue;
            var place = (TEXTURE_SHOWTYPE)NumberOf("tex");
            yield return new NoticeTextureInfo
            {
                noticeID = (int)WebNotices.Number(entry, "msgid"), sort = (int)WebNotices.Number(entry, "sort"),
                textureType = place, PicUrl = place == TEXTURE_SHOWTYPE.TEXTURE_DEFULT ? "" : custom[0],
                UIName = values.GetValueOrDefault("uiname", ""), hierarchy = NumberOf("heir"),
                skipType = (PICNOTICEJUMPTYPE)NumberOf("skip"),
                skipPath = NumberOf("skip") == (uint)PICNOTICEJUMPTYPE.Out ? WebNotices.Text(entry, "msgUrl") : "",
            };

            uint NumberOf(string key) => uint.TryParse(values.GetValueOrDefault(key), out var number) ? number : 0;
        }
    }

    static IEnumerable<JsonObject> EntriesOf(string json) =>
        json != "" && WebNotices.Parse(json) is JsonArray list ? list.OfType<JsonObject>() : [];

    static uint IdOf(JsonObject entry) =>
        unchecked((uint)WebNotices.Number(entry, "msgid") + (uint)WebNotices.Number(entry, "order") * OrderStep);

    /// <summary>A picture first, then "name=value".</summary>
    static string[] CustomOf(JsonObject entry) =>
        WebNotices.Text(entry, "custom").Replace("amp;", "").Split('&', StringSplitOptions.RemoveEmptyEntries);
}

using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Reads the file with notices that lies on the content network. It is shown before the login.</summary>
static class ContentNotices
{
    const uint FirstId = 1_000_000;

    /// <summary>Entries with this platform are for other devices.</summary>
    const string OtherPlatform = "1";

    public static List<CSDTNotice> Read(string json)
    {
        var notices = new List<CSDTNotice>();
        if (json == "" || WebNotices.Parse(json.Replace("\n", "").Replace("\t", "").Replace("\r", "")) is not JsonArray list)
            return notices;
        for (var i = 0; i < list.Count; i++)
            if (list[i] is JsonObject entry && WebNotices.Text(entry, "platform") != OtherPlatform
                && WebNotices.Text(entry, "channel").Split('&').Contains(AppUtil.GetBuildChannelId())
                && entry["language"] is JsonObject languages && TextsIn(languages) is { } texts)
                notices.Add(new CSDTNotice
                {
                    Id = FirstId + (uint)i, Title = texts.Title, Content = texts.Content, ShowType = NOTICESHOWTYPE.NoticeshowDefault,
                    ContentType = NOTICECONTENTTYPE.NoticecontentText, NoticeType = NOTICETYPE.Open,
                    EndTime = Util.ReadUtc(WebNotices.Text(entry, "endTime")),
                });
        return notices;
    }

    /// <returns>Null without texts in the player's language.</returns>
    static (string Title, string Content)? TextsIn(JsonObject languages)
    {
        foreach (var (name, value) in languages)
        {
            var language = Enum.TryParse(name, out LanguageType known) ? known : LanguageType.English;
            if (language != Localization.CurrentLanguageType || value is not JsonObject texts)
                continue;
            var (title, content, link) = (Read(texts, "title"), Read(texts, "msgContent"), Read(texts, "Url"));
            if (link.Contains('=') && link.IndexOf('>') is var end and >= 0 && !link.Contains('"'))
                link = link.Insert(end, "\"").Replace("=", "=\""); // the file has its addresses without quotes
            return title != "" && content + link != "" ? (title, content + link) : null;

            string Read(JsonObject from, string key) =>
                language == LanguageType.English ? WebNotices.Text(from, key) : PlatformBridge.Unicode2String(WebNotices.Text(from, key));
        }
        return null;
    }
}

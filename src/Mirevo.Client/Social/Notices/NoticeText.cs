namespace Mirevo.Client.Social;

public enum NoticePart
{
    Title,
    Text,

    /// <summary>An address, or a path on the content network.</summary>
    Picture,

    /// <summary>An address and its text, separated by "|".</summary>
    Link,
}

/// <summary>Reads notices. Their texts may be keys, and contain links and pictures.</summary>
public static class NoticeText
{
    const string PictureStart = "</image=\"", PictureEnd = "\">", LinkStart = "<a", Dots = "...", WideSpace = "　";

    const int SummaryLength = 40;

    public static string TitleOf(CSDTNotice notice) => In(notice, notice.Title);

    public static string SubtitleOf(CSDTNotice notice) => In(notice, notice.Subtitle);

    public static string ContentOf(CSDTNotice notice) => In(notice, notice.Content);

    /// <summary>The notice is only a link, and has nothing to read.</summary>
    public static bool IsLink(CSDTNotice notice) => ContentOf(notice).Replace("\n", "").StartsWith(LinkStart, StringComparison.Ordinal);

    /// <summary>The web page of the notice in the player's language; empty without one.</summary>
    public static string PageOf(CSDTNotice notice) => OrskParam.IsOrskChannel ? notice.SkipUrl
        : notice.WebContent.FirstOrDefault(static page => page.LanguageType == Localization.CurrentLanguage)?.Translate ?? "";

    /// <param name="links">Addresses and their texts, separated by "|".</param>
    public static string WithoutLinks(string text, out List<string> links) =>
        Utility.GetUrl(text.Replace(@"\n", "\n"), out links, remove: true)!.Replace("  ", WideSpace);

    /// <summary>What stands on the page of a notice, from top to bottom.</summary>
    public static List<(NoticePart Part, string Value)> PartsOf(CSDTNotice notice)
    {
        var parts = Cut(WithoutLinks(ContentOf(notice), out var links));
        parts.Insert(parts is [(NoticePart.Picture, _), ..] ? 1 : 0, (NoticePart.Title, TitleOf(notice)));
        parts.AddRange(links.Select(static link => (NoticePart.Link, link)));
        return parts;
    }

    /// <summary>The first words, for the list.</summary>
    public static string SummaryOf(CSDTNotice notice)
    {
        var text = IsLink(notice) ? SubtitleOf(notice) : PartsOf(notice).Find(static part => part.Part == NoticePart.Text).Value ?? "";
        text = string.Join(' ', text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));
        if (text.Length <= SummaryLength)
            return text;
        var length = char.IsLowSurrogate(text[SummaryLength]) ? SummaryLength - 1 : SummaryLength;
        return text[..length].TrimEnd('.', ',', ' ') + Dots;
    }

    static string In(CSDTNotice notice, string text) => notice.Flag == 0 ? text : Localization.GetText(text, true);

    static List<(NoticePart Part, string Value)> Cut(string text)
    {
        var parts = new List<(NoticePart, string)>();
        while (text.IndexOf(PictureStart, StringComparison.Ordinal) is var start and >= 0
            && text.IndexOf(PictureEnd, start + PictureStart.Length, StringComparison.Ordinal) is var end and >= 0)
        {
            AddText(text[..start]);
            parts.Add((NoticePart.Picture, text[(start + PictureStart.Length)..end]));
            text = text[(end + PictureEnd.Length)..];
        }
        AddText(text);
        return parts;

        void AddText(string piece)
        {
            if (piece.Trim() != "")
                parts.Add((NoticePart.Text, piece.Trim('\n')));
        }
    }
}

namespace Mirevo.Client.Framework;

public static partial class Utility
{
    const string LinkStart = "<a href";
    const string LinkEnd = "</a>";
    const int MaxLinks = 100;

    /// <summary>Finds the first link of a rich text.</summary>
    /// <param name="label">The text of the link, or its address if it has no text.</param>
    /// <returns>The text, without the link if <paramref name="remove"/> is true.</returns>
    public static string? GetUrl2(string? str, out string url, out string label, bool remove) =>
        TakeLink(str, str?.IndexOf(LinkStart, StringComparison.Ordinal) ?? -1, out url, out label, remove);

    /// <summary>Finds the last link of a rich text.</summary>
    public static string? GetUrl(string? str, out string url, out string label, bool remove) =>
        TakeLink(str, str?.LastIndexOf(LinkStart, StringComparison.Ordinal) ?? -1, out url, out label, remove);

    /// <summary>Lists up to 100 links as "address|label".</summary>
    public static string? GetUrl(string? str, out List<string> urlAndlabel, bool remove)
    {
        urlAndlabel = [];
        var rest = str;
        while (urlAndlabel.Count < MaxLinks)
        {
            rest = GetUrl2(rest, out var url, out var label, remove: true);
            if (url == "")
                break;
            urlAndlabel.Add($"{url}|{label}");
        }
        return remove ? rest : str;
    }

    static string? TakeLink(string? str, int start, out string url, out string label, bool remove)
    {
        url = label = "";
        if (str == null || start < 0)
            return str;
        var open = str.IndexOf('"', start + LinkStart.Length);
        var close = open < 0 ? -1 : str.IndexOf('"', open + 1);
        var tagEnd = close < 0 ? -1 : str.IndexOf('>', close);
        if (tagEnd < 0)
            return str;

        var end = tagEnd + 1;
        var isClosed = str[tagEnd - 1] == '/';
        if (!isClosed)
        {
            end = str.IndexOf(LinkEnd, tagEnd, StringComparison.Ordinal);
            if (end < 0)
                return str;
            label = str[(tagEnd + 1)..end];
            end += LinkEnd.Length;
        }
        url = str[(open + 1)..close];
        if (isClosed)
            label = url;
        return remove ? str.Remove(start, end - start) : str;
    }
}

using System.Globalization;
using System.Text.RegularExpressions;

namespace Mirevo.Client.Config;

/// <summary>Finding several texts at once, and discounts.</summary>
public partial class Localization
{
    const int MostOfOnePrefix = 100;
    const int ShownLength = 30;

    /// <summary>Collects the texts of "prefix_0", "prefix_1" and so on, up to the first gap. Only the first may be missing.</summary>
    /// <param name="cnt">Highest number. Values below 1 mean 100.</param>
    public static void QueryTextByPrefix(string keyPrefix, List<string> result, bool ignoreEmpty = true, int cnt = 0)
    {
        for (var i = 0; i <= (cnt < 1 ? MostOfOnePrefix : cnt); i++)
        {
            if (!Texts.TryGetValue($"{keyPrefix}_{i}", out var text))
            {
                if (i > 0)
                    return;
            }
            else if (!ignoreEmpty || text != "")
            {
                result.Add(CurrentLanguageType == LanguageType.Arabic && !text.Contains("<a hre")
                    ? TextFixer.getInstance.GetArabicStr(text) : text);
            }
        }
    }

    public static void QueryTextByRegex(string pattern, List<string> result, bool ignoreEmpty = true)
    {
        var keys = new Regex(pattern);
        foreach (var (key, text) in Texts)
            if (keys.IsMatch(key) && !(ignoreEmpty && text == ""))
                result.Add(text.Replace(Edition, EditionName));
    }

    /// <summary>Keys that contain a text.</summary>
    public static List<string> FilterKeys(string pattern) => [.. Texts.Keys.Where(key => key.Contains(pattern))];

    /// <summary>For the text search tool: matching keys, ignoring case, with the start of their texts.</summary>
    public static List<string> FilterKeyValues(string pattern) =>
    [
        .. Texts.Where(entry => entry.Key.Contains(pattern, StringComparison.OrdinalIgnoreCase))
            .Select(entry => $"{entry.Key.Replace('_', '/')}: {Utility.GetShortString(entry.Value, ShownLength)?.Replace('/', '|')}"),
    ];

    /// <summary>"One, two, three", as the language writes it.</summary>
    public static string Enumerate(IEnumerable<string> texts) =>
        texts.DefaultIfEmpty("").Aggregate(static (all, next) => GetText("Common_List", [all, next]));

    /// <summary>What the language writes between the parts of a list.</summary>
    public static string ListMark => GetText("Common_List", ["", ""]);

    /// <param name="dis">Remaining fraction of the price, such as 0.8 for 20% off.</param>
    /// <param name="br">Splits it into two lines.</param>
    /// <param name="Size">Font size of the letters next to the number; 0 for the same size.</param>
    public static string GetDiscountText(float dis, bool br, int Size)
    {
        var tenths = (dis * 10).ToString("0.0", CultureInfo.InvariantCulture);
        switch (CurrentLanguage)
        {
            case "Chinese":
                return tenths + (br ? "\n" : "") + Sized(GetText("Mall_Discount"), Size);
            case "Japanese":
                var percent = ((1 - dis) * 100).ToString("0.#", CultureInfo.InvariantCulture);
                return percent + Sized(br ? "%\noff" : "%off", Size);
            default:
                return tenths;
        }
    }

    static string Sized(string text, int size) => size == 0 ? text : $"<size={size}>{text}</size>";
}

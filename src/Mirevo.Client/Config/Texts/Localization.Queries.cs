using System.Globalization;
using System.Text.RegularExpressions;

namespace Mirevo.Client.Config;

/// <summary>Several texts at once, and prices.</summary>
public partial class Localization
{
    const int MostOfOnePrefix = 100;
    const int ShownLength = 30;

    /// <summary>The texts of "prefix_0", "prefix_1" and so on, up to the first gap; the first one may be missing.</summary>
    /// <param name="cnt">Highest number; 100 for less than 1.</param>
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
                result.Add(CurrentLanguageType == LanguageType.Arabic && !text.Contains("<a hre") ? TextFixer.getInstance.GetArabicStr(text) : text);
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

    /// <summary>Keys that contain a part.</summary>
    public static List<string> FilterKeys(string pattern) => [.. Texts.Keys.Where(key => key.Contains(pattern))];

    /// <summary>For the tool that looks for texts: keys in any case, with the beginnings of their texts.</summary>
    public static List<string> FilterKeyValues(string pattern) =>
    [
        .. Texts.Where(entry => entry.Key.Contains(pattern, StringComparison.OrdinalIgnoreCase))
            .Select(entry => $"{entry.Key.Replace('_', '/')}: {Utility.GetShortString(entry.Value, ShownLength)?.Replace('/', '|')}"),
    ];

    /// <param name="dis">What remains of the price: 0.8 for 20 % off.</param>
    /// <param name="br">In two lines.</param>
    /// <param name="Size">Of the letters beside the number; 0 leaves them as large.</param>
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

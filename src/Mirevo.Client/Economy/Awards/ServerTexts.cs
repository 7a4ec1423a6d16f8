using System.Globalization;

namespace Mirevo.Client.Economy;

public static class ServerTexts
{
    const string TimeFormat = "yyyy/MM/dd HH:mm";

    extension(Util)
    {
        /// <summary>
        /// Fills the placeholders of a text that the server sent, such as "$item". Their names say what the values are: ids become names,
        /// stamps become dates.
        /// </summary>
        public static string? FormatString(string? describe, IReadOnlyCollection<KeyValuePair<string, string>>? param)
        {
            if (string.IsNullOrEmpty(describe) || param is not { Count: > 0 })
                return describe;
            foreach (var (key, value) in param)
            {
                if (key == "" || !describe.Contains(key, StringComparison.Ordinal))
                    continue;
                var text = Spoken(key, value);
                describe = describe.Replace(key, text);
                DebugLogger.LogError($"格式化内容转换 {key} {text} {describe}");
            }
            return describe;
        }
    }

    static string Spoken(string key, string value) => key switch
    {
        "$cup" when uint.TryParse(value, out var cup) && CupDataMgr.Instance.GetCupDataByCupID(cup) is { } tier =>
            Localization.GetCfgText(tier.Name),
        "$TournamentName" or "$TournamentRoundName" or "$Tournament_WeeklyMatch_Name" => Localization.GetCfgText(value),
        "$paytime" or "$time" or "$refundtime" when long.TryParse(value, CultureInfo.InvariantCulture, out var stamp) =>
            Util.GetTimeDateFormat(stamp, TimeFormat),
        "$item" or "$moneyid" when string.Join(',', value.Split(',').Select(NameOf).Where(static name => name != "")) is
            { Length: > 0 } names => names,
        "$items" => string.Join('\n', value.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(CountOf)
            .Where(static line => line != "")),
        "$reportedType" => Localization.Enumerate(value.Split('|').Where(static part => int.TryParse(part, out _))
            .Select(static part => Localization.GetText($"Report_BanType{part}", true))),
        _ => value,
    };

    /// <param name="entry">"id:count"</param>
    static string CountOf(string entry) =>
        entry.Split(':') is [var id, var count, ..] && NameOf(id) is { Length: > 0 } name ? $"{name}x{count}" : NameOf(entry);

    static string NameOf(string id) => uint.TryParse(id, out var number) && GoodsData.Create(number, 0) is { } goods
        ? $"<color=#{GlobalConfig.Instance.GetQualityColorStr((int)goods.Quality)}>{goods.Name}</color>"
        : "";
}

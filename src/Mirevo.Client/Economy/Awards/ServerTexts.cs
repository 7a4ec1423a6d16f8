using System.Text;

namespace Mirevo.Client.Economy;

public static class ServerTexts
{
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

    static string Spoken(string key, string value)
    {
        switch (key)
        {
            case "$cup":
                return uint.TryParse(value, out var cup) && CupDataMgr.Instance.GetCupDataByCupID(cup) is { } tier
                    ? Localization.GetCfgText(tier.Name) : value;
            case "$TournamentName" or "$TournamentRoundName" or "$Tournament_WeeklyMatch_Name":
                return Localization.GetCfgText(value);
            case "$paytime" or "$refundtime":
                return long.TryParse(value, out var stamp) ? Util.GetTimeDateFormat(stamp, "yyyy/MM/dd HH:mm") : value;
            case "$item" or "$moneyid":
                return ItemNames(value) is { Length: > 0 } names ? names : value;
            case "$items":
                return ItemLines(value);
            default:
                return value;
        }
    }

    /// <param name="ids">Separated by commas.</param>
    static string ItemNames(string ids)
    {
        var text = new StringBuilder();
        var pieces = ids.Split(',');
        for (var i = 0; i < pieces.Length; i++)
        {
            if (!uint.TryParse(pieces[i], out var id) || CfgDataMgr.Instance.GetItemBaseData(id) is not { } item)
                continue;
            text.Append(Coloured((int)item.Quality, Localization.GetCfgText(item.Name)));
            if (i < pieces.Length - 1)
                text.Append(',');
        }
        return text.ToString();
    }

    /// <param name="items">"id:count,id:count"</param>
    static string ItemLines(string items)
    {
        var lines = new StringBuilder();
        var isFirst = true;
        foreach (var piece in items.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = piece.Split(':');
            uint.TryParse(parts[0], out var id);
            if (GoodsData.Create(id, 0) is { } goods)
                lines.Append(isFirst ? "" : "\n").Append(Coloured((int)goods.Quality, goods.Name)).Append('x')
                    .Append(parts.ElementAtOrDefault(1));
            isFirst = false;
        }
        return lines.ToString();
    }

    static string Coloured(int quality, string text) => $"<color=#{GlobalConfig.Instance.GetQualityColorStr(quality)}>{text}</color>";
}

using System.Globalization;

namespace Mirevo.Client.Social;

/// <summary>Title and text of a mail. The server sends them as they are, or as keys with values to fill in.</summary>
public static class MailText
{
    const string TimeFormat = "yyyy/MM/dd HH:mm";

    public static bool IsReadable(CSDTMail mail)
    {
        var (title, content) = mail.Flag == 1
            ? (Localization.GetText(mail.Title, true), Localization.GetText(mail.Content, true)) : (mail.Title, mail.Content);
        return mail.Flag > 1 || title.Trim(' ') != "" && content.Trim(' ') != "";
    }

    public static (string Title, string Content) Of(CSDTMail mail)
    {
        if (mail.Flag == 0)
            return (mail.Title, mail.Content);
        var (title, content) = (Localization.GetText(mail.Title, true), Localization.GetText(mail.Content, true));
        foreach (var (key, value) in mail.Dict)
        {
            var text = TextOf(key, value);
            (title, content) = (title.Replace(key, text), content.Replace(key, text));
        }
        return (title, content);
    }

    static string TextOf(string key, string value) => key switch
    {
        "$cup" when uint.TryParse(value, out var cup) && CupDataMgr.Instance.GetCupDataByCupID(cup) is { } row =>
            Localization.GetCfgText(row.Name),
        "$TournamentName" or "$TournamentRoundName" or "$Tournament_WeeklyMatch_Name" => Localization.GetText(value, true),
        "$paytime" or "$time" or "$refundtime" when long.TryParse(value, CultureInfo.InvariantCulture, out var time) =>
            Util.GetTimeDateFormat(time, TimeFormat),
        "$item"
            or "$moneyid" when string.Join(',',
                value.Split(',').Select(part => NameOf(part)).Where(name => name != "")) is { Length: > 0 } names => names,
        "$items" => string.Join('\n', value.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(CountOf)),
        "$reportedType" => Localization.Enumerate(value.Split('|').Where(static part => int.TryParse(part, out _))
            .Select(static part => Localization.GetText($"Report_BanType{part}", true))),
        _ => value,
    };

    static string CountOf(string entry) => entry.Split(':') is [var id, var count, ..] ? $"{NameOf(id)}x{count}" : NameOf(entry);

    static string NameOf(string id) => uint.TryParse(id, out var number) && GoodsData.Create(number, 0) is { } goods
        ? $"<color=#{GlobalConfig.Instance.GetQualityColorStr((int)goods.Quality)}>{goods.Name}</color>"
        : "";
}

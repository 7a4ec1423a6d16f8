using System.Globalization;

namespace Mirevo.Client.Social;

/// <summary>A line of the guild's log, or the day above some lines.</summary>
public class UIGuildLogItem : UILink, IScrollViewFillItem
{
    public Text TextDate, TextTime, TextLogMsg;
    public Node Day;

    public void SetFillParam(object? p, int idx)
    {
        Day.SetActive(p is DateTime);
        TextTime.Node.SetActive(p is GuildLog);
        TextLogMsg.Node.SetActive(p is GuildLog);
        if (p is DateTime day)
            TextDate.Content = day.ToString(Localization.GetText("Guild_Log_Day"), CultureInfo.InvariantCulture);
        if (p is not GuildLog log)
            return;
        TextTime.Content = Util.GetTimeDateFormat(log.Ts, "HH:mm");
        TextLogMsg.Content = Util.RemoveRichTextChar(Util.FormatString(Localization.GetText(log.Key), log.Para) ?? "");
    }
}

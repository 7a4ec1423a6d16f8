namespace Mirevo.Client.Social;

/// <summary>A line of the guild's log, or the day above some lines.</summary>
public class UIGuildLogItem : UILink, IScrollViewFillItem
{
    public Text TextDate, TextTime, TextLogMsg;
    public Node Day;

    object? _shown;

    public void SetFillParam(object? p, int idx)
    {
        if (p == _shown)
            return; // also while the list scrolls
        _shown = p;
        var (day, log) = (p as string, p as GuildLog);
        Day.SetActive(day != null);
        TextTime.Node.SetActive(log != null);
        TextLogMsg.Node.SetActive(log != null);
        TextDate.Content = day ?? "";
        if (log == null)
            return;
        TextTime.Content = Util.GetTimeDateFormat(log.Ts, "HH:mm:ss");
        TextLogMsg.Content = Util.RemoveRichTextChar(Util.FormatString(Localization.GetText(log.Key), log.Para) ?? "");
    }
}

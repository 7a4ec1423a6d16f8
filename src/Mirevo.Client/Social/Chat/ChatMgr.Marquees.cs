namespace Mirevo.Client.Social;

public partial class ChatMgr
{
    internal readonly MarqueeQueue Marquees = new();

    /// <summary>No news are shown from now on.</summary>
    public readonly Signal MarqueesEndedDlg = new();

    /// <summary>Shows news as a marquee.</summary>
    public bool IsShowMarquee
    {
        get;
        set
        {
            field = value;
            if (!value)
                MarqueesEndedDlg.Invoke();
        }
    }

    /// <summary>A marquee is running, so the next one has to wait.</summary>
    public bool IsMarqueeShowing { get; set; }

    [CsTcpMsgCallback(CSMsgID.NtfMarquee)]
    void NtfMarquee(CSTcpMsg msg)
    {
        if (msg.Ntf.Marquee is { } news)
            Marquees.Add(news.Id, news.StartTime, news.EndTime, news.Content, news.Frequency, (int)news.Flag);
    }

    [CsTcpMsgCallback(CSMsgID.NtfGameMarquee)]
    void NtfGameMarquee(CSTcpMsg msg)
    {
        if (msg.Ntf.GameMarquee is { } news)
            Marquees.AddGame(news.MarqueeId, news.Dict);
    }

    [CsTcpMsgCallback(CSMsgID.NtfRemoveMarquee)]
    void NtfRemoveMarquee(CSTcpMsg msg)
    {
        if (msg.Ntf.RemoveMarquee is { } withdrawn)
            Marquees.Remove(withdrawn.Id);
    }
}

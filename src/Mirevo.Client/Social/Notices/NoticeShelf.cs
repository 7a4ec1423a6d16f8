namespace Mirevo.Client.Social;

/// <summary>The notices of one source: those of the window, by tab, and those that pop up.</summary>
sealed class NoticeShelf
{
    readonly Dictionary<NOTICETAP, List<CSDTNotice>> _tabs = [];

    public List<CSDTNotice> Popups { get; } = [];

    public List<CSDTNotice> this[NOTICETAP tab]
    {
        get
        {
            if (!_tabs.TryGetValue(tab, out var notices))
                _tabs.Add(tab, notices = []);
            return notices;
        }
    }

    /// <summary>Replaces an older version of the notice.</summary>
    public void Put(CSDTNotice notice)
    {
        var notices = notice.ShowType == NOTICESHOWTYPE.NoticeshowPop ? Popups : this[notice.Tap];
        notices.RemoveAll(other => other.Id == notice.Id);
        notices.Add(notice);
    }

    public void Remove(uint id)
    {
        foreach (var notices in _tabs.Values.Append(Popups))
            notices.RemoveAll(notice => notice.Id == id);
    }

    public void Clear()
    {
        _tabs.Clear();
        Popups.Clear();
    }
}

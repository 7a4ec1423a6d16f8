namespace Mirevo.Client.Social;

/// <summary>
/// Announcements that run across the screen one by one. Those of the server repeat within their time; those about what happens in the
/// game run once.
/// </summary>
sealed class MarqueeQueue
{
    const uint DefaultInterval = 5;

    /// <summary>Milliseconds between two looks at the web's notices.</summary>
    const float WebInterval = 600_000;

    static readonly PbResHolder<MarqueeInfo> _templates = new("Config/resbin/marqueeinfo.bin");

    /// <summary>Those to come, and those whose time it is. The first is next.</summary>
    readonly List<MarqueeData> _marqueesBuffer = [], _marquees = [];
    readonly List<MarqueeData> _marqueesGameBuffer = [];

    /// <summary>Nothing is shown from now on.</summary>
    public readonly Signal Ended = new();

    /// <summary>Announcements are shown where the player is.</summary>
    public bool IsOn
    {
        get;
        set
        {
            field = value;
            if (!value)
                Ended.Invoke();
        }
    }

    /// <summary>One is running, so the next has to wait.</summary>
    public bool IsRunning { get; set; }

    /// <summary>After a login, when the server tells what is on.</summary>
    public void InitMarquees(CSDTMarquee? news)
    {
        _marqueesBuffer.Clear();
        _marquees.Clear();
        foreach (var item in news?.Items ?? [])
            Add(item.Id, item.StartTime, item.EndTime, item.Content, item.Frequency, (int)item.Flag);
        foreach (var item in NoticeManager.Instance.GetAllMarqueeList())
            Add(item.Id, item.StartTime, item.EndTime, item.Content, item.Frequency, 0);
        AddFromWeb();
    }

    /// <summary>Updates an announcement that is already there.</summary>
    /// <param name="start">Server time, as the end.</param>
    /// <param name="frequency">Seconds between repetitions; 0 for the usual ones.</param>
    /// <param name="flag">Above 0 the text is a key.</param>
    public void Add(uint id, long start, long end, string content, uint frequency, int flag)
    {
        if (content == "" || Util.GetSvrUtcTime() > end || end <= start)
            return;
        var interval = frequency == 0 ? DefaultInterval : frequency;
        var old = _marqueesBuffer.Concat(_marquees).FirstOrDefault(other => other.ID == id);
        Remove(id);
        _marqueesBuffer.Add(new MarqueeData
        {
            ID = id, IntervalCD = interval, ShowContent = content, StartTime = start, Flag = old?.Flag ?? flag,
            PreShowTime = old?.PreShowTime ?? 0, ShowTimes = (int)Math.Clamp((end - start) / interval, 1, int.MaxValue),
        });
    }

    /// <param name="values">Replace their keys in the text. "$item" names goods by their ids, "$cup" a tier.</param>
    public void AddGame(uint id, IEnumerable<KeyValuePair<string, string>> values)
    {
        if (OrskParam.CurrentType != (int)CHANELTYPE.Cr || !OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_CrBigPlayer)
            || _templates.Data?.Datas.FirstOrDefault(row => row.Id == id) is not { } row)
            return;
        var text = Localization.GetCfgText(row.Announce);
        foreach (var (key, value) in values)
            if (text.Contains(key))
                text = text.Replace(key, NamesOf(key, value));
            else
                Log.Error($"The announcement {row.Announce} has no place for {key}.");
        _marqueesGameBuffer.Add(new MarqueeData { ShowContent = text, ShowTimes = 1, Priority = row.AnnouncePriority,
            EndShowTime = Util.GetSvrUtcTime() + row.AnnounceRO });
    }

    /// <summary>Withdraws an announcement, also one that is yet to come.</summary>
    public void Remove(uint id)
    {
        _marqueesBuffer.RemoveAll(item => item.ID == id);
        _marquees.RemoveAll(item => item.ID == id);
    }

    public void Update()
    {
        if (!IsOn || IsRunning || !(OnlineState.InMainScreen || OnlineState.InMatch))
            return;
        if (Util.OperateCD.IsOperate("WebMarqueeNoticeLoadTimeStamp", WebInterval))
            AddFromWeb();
        if (GetOnceMarqueeData() is not { } next)
            return;
        IsRunning = true;
        UIMarquee.Open(next);
    }

    /// <summary>Takes the next announcement; null if there is nothing to say now.</summary>
    public MarqueeData? GetOnceMarqueeData()
    {
        if (_marqueesBuffer.Count > 0 || _marqueesGameBuffer.Count > 0)
            BeginAndEnd(Util.GetSvrUtcTime());
        if (_marquees is [var first, ..])
        {
            _marquees.RemoveAt(0);
            var isDue = first.PreShowTime == 0 || Time.Real - first.PreShowTime >= first.IntervalCD;
            if (isDue)
                (first.ShowTimes, first.PreShowTime) = (first.ShowTimes - 1, (float)Time.Real);
            if (first.ShowTimes > 0)
                _marquees.Add(first);
            if (isDue)
                return first.Flag > 0 && string.IsNullOrWhiteSpace(Localization.GetText(first.ShowContent)) ? null : first;
        }
        if (_marqueesGameBuffer.Count > 0 && _marqueesGameBuffer.MinBy(static item => item.Priority) is { } news)
        {
            _marqueesGameBuffer.Remove(news);
            return news;
        }
        return null;
    }

    [CsTcpMsgCallback(CSMsgID.NtfMarquee)]
    void NtfMarquee(CSNtfMarquee news) => Add(news.Id, news.StartTime, news.EndTime, news.Content, news.Frequency, (int)news.Flag);

    [CsTcpMsgCallback(CSMsgID.NtfGameMarquee)]
    void NtfGameMarquee(CSNtfGameMarquee news) => AddGame(news.MarqueeId, news.Dict);

    [CsTcpMsgCallback(CSMsgID.NtfRemoveMarquee)]
    void NtfRemoveMarquee(CSNtfRemoveMarquee withdrawn) => Remove(withdrawn.Id);

    void BeginAndEnd(long now)
    {
        for (var i = 0; i < _marqueesBuffer.Count;)
            if (_marqueesBuffer[i].StartTime > now)
                i++;
            else
            {
                _marquees.Add(_marqueesBuffer[i]);
                _marqueesBuffer.RemoveAt(i);
            }
        for (var i = _marqueesGameBuffer.Count - 1; i >= 0; i--)
            if (_marqueesGameBuffer[i].EndShowTime <= now)
                _marqueesGameBuffer.RemoveAt(i);
    }

    void AddFromWeb()
    {
        NoticeManager.Instance.LoadWebMarqueeNoticeData();
        foreach (var item in NoticeManager.Instance.MarqueeNoticeList)
            if (_marquees.Find(other => other.ID == item.Id) is { } known)
                known.ShowContent = item.Content;
            else
                Add(item.Id, item.StartTime, item.EndTime, item.Content, item.Frequency, 0);
    }

    static string NamesOf(string key, string value) => key switch
    {
        "$item" =>
            string.Join(',',
                value.Split(',')
                    .Select(static id => uint.TryParse(id, out var item) ? CfgDataMgr.Instance.GetItemBaseData(item) : null)
                    .OfType<ItemData>()
            .Select(
                static item =>
                    $"<color=#{GlobalConfig.Instance.GetQualityColorStr((int)item.Quality)}>{Localization.GetCfgText(item.Name)}</color>")),
        "$cup" when uint.TryParse(value, out var cup) => Localization.GetCfgText(CupDataMgr.Instance.GetCupDataByCupID(cup)?.Name ?? value),
        _ => Util.RemoveRichTextChar(value),
    };
}

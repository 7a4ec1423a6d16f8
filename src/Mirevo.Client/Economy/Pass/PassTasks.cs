/*
 * Holds the tasks of the current period with their progress, and tells the windows when something
 * changes. Read builds the tasks from the table, grouping those of a series, and then lays the
 * server's progress over them; Clear empties everything. Afterwards progress arrives by
 * notification, by using cards or by collecting awards, and each of these changes the shared task
 * objects before invoking the delegates of the pass. The lists for windows are computed from those
 * objects on each call.
 */
namespace Mirevo.Client.Economy;

/// <summary>Tasks of the pass: some for each day, some for each week, and some for the whole period.</summary>
sealed class PassTasks(BattlePassportMgr pass)
{
    const string Sound = "Sound/UI:getitem_short";

    /// <summary>
    /// Keeps the order in which Read met the rows. Shown sorts stably, so tasks with equal SortVal
    /// stay in that order, and OfWeek reverses it for challenges.
    /// </summary>
    readonly OrderedDictionary<uint, BPTaskData> _all = [];
    readonly Dictionary<uint, BPTaskSeriesData> _series = [];

    public IEnumerable<BPTaskData> All => _all.Values;

    public IEnumerable<BPTaskData> Daily => _all.Values.Where(static task => task.BaseData.Type == PASSPORTTASKTYPE.DailyRefresh);

    /// <summary>
    /// True sorts above false, so week challenges come first; within both halves the order from
    /// Shown remains.
    /// </summary>
    public List<BPTaskData> OfSeason => [.. Shown(PASSPORTTASKTYPE.SeasonTask).OrderByDescending(static task => task.IsWeekChallenge)];

    /// <summary>
    /// Weeks after the current one are left out, even if their tasks have a red point.
    /// </summary>
    public bool HasNewsOfWeek => Daily.Any(static task => task.CanGot)
        || _all.Values.Any(task => task.BaseData.Type is PASSPORTTASKTYPE.WeeklyTask or PASSPORTTASKTYPE.WeeklyRefresh
            && task.BaseData.Week <= pass.CurWeek && task.IsShowRedPoint);

    public bool HasNewsOfSeason => _all.Values.Any(static task => task is { BaseData.Type: PASSPORTTASKTYPE.SeasonTask, CanGot: true });

    /// <summary>How many the period has.</summary>
    public uint Weeks { get; private set; }

    /// <summary>The week whose tasks are the latest.</summary>
    public uint LatestWeek => Math.Min(pass.CurWeek, Weeks);

    /// <summary>
    /// Adds to what is there, so Clear has to run before another Read; otherwise existing series
    /// would receive their rows again. The period of the pass must be known by then.
    /// </summary>
    public void Read(CSDTPassport state)
    {
        var rows = CfgDataMgr.Instance.GetPassportTaskDataBySeason((int)pass.Period);
        // A period without tasks gives 0 weeks; without DefaultIfEmpty, Max would throw on the
        // empty sequence.
        Weeks = rows.Select(static row => row.Week).DefaultIfEmpty().Max();
        foreach (var row in rows)
            _all[row.Id] = row.SeriesID == 0 ? new BPTaskData(row) : SeriesOf(row.SeriesID).AddTaskData(row);
        foreach (var series in _series.Values)
            series.SortTask();
        // Comes after all tasks exist, because progress is matched by id. Ids that the table
        // doesn't have are skipped.
        foreach (var known in (IEnumerable<CSDTPassportTask>)
            [.. state.WeeklyFreeTasks, .. state.WeeklyChargeTasks, .. state.SeasonTasks, .. state.DailyRefreshTasks,
                .. state.WeeklyRefreshTasks])
            if (Of(known.Id) is { } task)
                (task.CurProg, task.IsGot) = ((int)known.Progress, known.GetAward);
    }

    public void Clear()
    {
        _all.Clear();
        _series.Clear();
    }

    public BPTaskData? Of(uint id) => _all.GetValueOrDefault(id);

    /// <summary>What a week has to do: its challenges first, the latest above the others.</summary>
    public List<BPTaskData> OfWeek(uint week)
    {
        var challenges = _all.Values.Where(static task => task.BaseData.Type == PASSPORTTASKTYPE.WeeklyRefresh).ToList();
        var own = challenges.FindAll(task => task.BaseData.Week == week);
        // A challenge of week 0 stands in only for the latest week, and only if that week has none
        // of its own. With 8 weeks and a current week of 10, the latest is 8, so only week 8 can
        // get it.
        if (own.Count == 0 && week == LatestWeek && challenges.Find(static task => task.BaseData.Week == 0) is { } eachWeek)
            own.Add(eachWeek);
        // The table's later rows come out on top: a, b, c become c, b, a.
        own.Reverse();
        return [.. own, .. Shown(PASSPORTTASKTYPE.WeeklyTask).Where(task => task.BaseData.Week == week)];
    }

    /// <summary>Finished tasks of a paid pass that the player doesn't have are pointed out until he has looked at them.</summary>
    public void NoteSeen(IEnumerable<BPTaskData> seen)
    {
        // The list is fixed before the red points are cleared. A lazy query would be evaluated
        // again for the check below and find nothing left.
        var news = seen.Where(static task => task is { IsUnlock: false, IsShowRedPoint: true }).ToList();
        news.ForEach(static task => task.SetTaskRedPoint(false));
        if (news.Count > 0)
            pass.BattlePassportChgDlg.Invoke();
    }

    /// <summary>Another day has begun.</summary>
    public void BeginDay()
    {
        foreach (var task in Daily)
            (task.CurProg, task.IsGot) = (0, false);
    }

    /// <summary>Collects the award of a task.</summary>
    public void Collect(uint id) =>
        Hall.Ask(new CSReqGetPassportTaskAward { Id = id }, (CSRspGetPassportTaskAward taken) =>
        {
            // Looked up when the answer arrives, as the tasks may have been cleared or read anew
            // since the request. It is marked before the delegates run, so listeners already see
            // it as collected.
            if (Of(id) is { } task)
            {
                task.IsGot = true;
                task.SetTaskRedPoint(false);
            }
            if (taken.Awards.Count > 0)
                AwardConsumeHandler.Give(taken.Awards, bQueue: true, queueAudio: Sound);
            pass.TaskFinishDlg.Invoke();
            pass.BPStarChgDlg.Invoke();
        });

    /// <summary>Whether the player has enough cards to finish a task at once.</summary>
    public bool HasCardsFor(uint id) => Of(id) is { BaseData.TaskCardConsumes: var cards }
        && cards.All(static card => BagDataMgr.Instance.GetGoodsCount(card.Id, "") >= card.Count);

    public void UseCards(uint id)
    {
        // False for an unknown task, true for one that costs no cards.
        if (!HasCardsFor(id))
            return;
        Hall.Ask(new CSReqUsePassportTaskCard { Id = id }, (CSRspUsePassportTaskCard used) =>
        {
            // Takes what the server says was used, not what the table lists, and does so even if
            // the task is no longer known.
            AwardConsumeHandler.Consume(used.Consumes);
            BagDataMgr.Instance.NotifyDataChange();
            if (Of(id) is not { } task)
                return;
            task.CurProg = used.Count;
            pass.TaskProcessChgDlg.Invoke();
            UIPopupDialog.Open1(Localization.GetText("Common_UseSuccess"),
                Localization.GetText("Battle_UseTaskCardSuccess", task.BaseData.Week, Localization.GetCfgText(task.BaseData.Title)),
                Localization.GetText("Common_Ok"), null);
        }, once: true);
    }

    /// <summary>Free tasks, and those of a paid pass if there is one. Of a series, the stage that the player is at.</summary>
    IEnumerable<BPTaskData> Shown(PASSPORTTASKTYPE type) => _all.Values
        .Where(task => task.BaseData.Type == type && (pass.IsValid || !task.BaseData.IsCharge || task.IsUnlock))
        .Where(static task => task.SeriesData == null || task.SeriesData.CurShowTask == task).Distinct()
        .OrderBy(static task => task.SortVal);

    BPTaskSeriesData SeriesOf(uint id) => _series.TryGetValue(id, out var series) ? series : _series[id] = new();

    [CsTcpMsgCallback(CSMsgID.NtfPassportTaskProgress)]
    void NtfPassportTaskProgress(CSNtfPassportTaskProgress news)
    {
        // Progress of a task that this period doesn't have is ignored. Otherwise each notification
        // refreshes the progress, but only a finished task gets a red point and the second
        // delegate.
        if (Of(news.Id) is not { } task)
            return;
        task.CurProg = (int)news.CurrTaskProgress;
        pass.TaskProcessChgDlg.Invoke();
        if (!task.IsFinish)
            return;
        task.SetTaskRedPoint(true);
        pass.BattlePassportChgDlg.Invoke();
    }
}

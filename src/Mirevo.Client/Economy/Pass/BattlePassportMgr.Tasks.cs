namespace Mirevo.Client.Economy;

/// <summary>Tasks of the pass: some for each day, some for each week, and some for the whole period.</summary>
public partial class BattlePassportMgr
{
    const string TaskSound = "Sound/UI:getitem_short";

    /// <summary>Raised when a task's progress has changed, and when its award was collected.</summary>
    public readonly Signal TaskProcessChgDlg = new(), TaskFinishDlg = new();

    readonly OrderedDictionary<uint, BPTaskData> _passportTaskDataDict = [];
    readonly Dictionary<uint, BPTaskSeriesData> _taskSeriesDatas = [];

    /// <summary>Number of weeks of this period.</summary>
    public uint CurSeasonAllWeek { get; private set; }

    /// <summary>The week whose tasks are the latest.</summary>
    public uint LastOpenWeek => Math.Min(CurWeek, CurSeasonAllWeek);

    public BPTaskData? GetTaskData(uint taskId) => _passportTaskDataDict.GetValueOrDefault(taskId);

    public IEnumerable<BPTaskData> GetDailyTaskData() =>
        _passportTaskDataDict.Values.Where(task => task.BaseData.Type == PASSPORTTASKTYPE.DailyRefresh);

    /// <summary>What a week has to do: its challenges first, the latest above the others.</summary>
    public List<BPTaskData> GetWeekTaskListByWeek(uint week)
    {
        var challenges = _passportTaskDataDict.Values.Where(task => task.BaseData.Type == PASSPORTTASKTYPE.WeeklyRefresh).ToList();
        var own = challenges.FindAll(task => task.BaseData.Week == week);
        if (own.Count == 0 && week == LastOpenWeek && challenges.Find(task => task.BaseData.Week == 0) is { } eachWeek)
            own.Add(eachWeek);
        own.Reverse();
        return [.. own, .. Shown(PASSPORTTASKTYPE.WeeklyTask).Where(task => task.BaseData.Week == week)];
    }

    public List<BPTaskData> GetCurSeasonTaskDatas() =>
        [.. Shown(PASSPORTTASKTYPE.SeasonTask).OrderByDescending(task => task.IsWeekChallenge)];

    public bool CheckCanGotWeekTask() => GetDailyTaskData().Any(task => task.CanGot)
        || _passportTaskDataDict.Values.Any(task => task.BaseData.Type is PASSPORTTASKTYPE.WeeklyTask or PASSPORTTASKTYPE.WeeklyRefresh
            && task.BaseData.Week <= CurWeek && task.IsShowRedPoint);

    public bool CheckCanGotSeasonTask() =>
        _passportTaskDataDict.Values.Any(task => task is { BaseData.Type: PASSPORTTASKTYPE.SeasonTask, CanGot: true });

    /// <summary>Finished tasks of a paid pass that the player doesn't have are pointed out until he has looked at them.</summary>
    public void HideNotChargeRedPoint(IEnumerable<BPTaskData> seen)
    {
        var news = seen.Where(static task => task is { IsUnlock: false, IsShowRedPoint: true }).ToList();
        news.ForEach(static task => task.SetTaskRedPoint(false));
        if (news.Count > 0)
            BattlePassportChgDlg.Invoke();
    }

    /// <summary>Collects the award of a task.</summary>
    public void ReqGetBPTaskAward(uint taskId) =>
        Hall.Ask(new CSReqGetPassportTaskAward { Id = taskId }, (CSRspGetPassportTaskAward taken) =>
        {
            if (GetTaskData(taskId) is { } task)
            {
                task.IsGot = true;
                task.SetTaskRedPoint(false);
            }
            if (taken.Awards.Count > 0)
                AwardConsumeHandler.Give(taken.Awards, bQueue: true, queueAudio: TaskSound);
            TaskFinishDlg.Invoke();
            BPStarChgDlg.Invoke();
        });

    /// <summary>Whether the player has enough cards to finish a task at once.</summary>
    public bool CheckTakConsumesFull(uint taskId) => GetTaskData(taskId) is { BaseData.TaskCardConsumes: var cards }
        && cards.All(card => BagDataMgr.Instance.GetGoodsCount(card.Id, "") >= card.Count);

    public void OnReqUesTaskCardByTaskId(uint taskId)
    {
        if (!CheckTakConsumesFull(taskId))
            return;
        Hall.Ask(new CSReqUsePassportTaskCard { Id = taskId }, (CSRspUsePassportTaskCard used) =>
        {
            AwardConsumeHandler.Consume(used.Consumes);
            BagDataMgr.Instance.NotifyDataChange();
            if (GetTaskData(taskId) is not { } task)
                return;
            task.CurProg = used.Count;
            TaskProcessChgDlg.Invoke();
            UIPopupDialog.Open1(Localization.GetText("Common_UseSuccess"),
                Localization.GetText("Battle_UseTaskCardSuccess", task.BaseData.Week, Localization.GetCfgText(task.BaseData.Title)),
                Localization.GetText("Common_Ok"), null);
        }, once: true);
    }

    /// <summary>Free tasks, and those of a paid pass if there is one. Of a series, the stage that the player is at.</summary>
    IEnumerable<BPTaskData> Shown(PASSPORTTASKTYPE type) => _passportTaskDataDict.Values
        .Where(task => task.BaseData.Type == type && (IsValid || !task.BaseData.IsCharge || task.IsUnlock))
        .Where(task => task.SeriesData == null || task.SeriesData.CurShowTask == task).Distinct().OrderBy(task => task.SortVal);

    void ClearTasks()
    {
        _passportTaskDataDict.Clear();
        _taskSeriesDatas.Clear();
    }

    void InitTasks(CSDTPassport pass)
    {
        var rows = CfgDataMgr.Instance.GetPassportTaskDataBySeason((int)Period);
        CurSeasonAllWeek = rows.Select(row => row.Week).DefaultIfEmpty().Max();
        foreach (var row in rows)
            _passportTaskDataDict[row.Id] = row.SeriesID == 0 ? new BPTaskData(row) : SeriesOf(row.SeriesID).AddTaskData(row);
        foreach (var series in _taskSeriesDatas.Values)
            series.SortTask();
        foreach (var state in (IEnumerable<CSDTPassportTask>)
            [.. pass.WeeklyFreeTasks, .. pass.WeeklyChargeTasks, .. pass.SeasonTasks, .. pass.DailyRefreshTasks,
                .. pass.WeeklyRefreshTasks])
            if (GetTaskData(state.Id) is { } task)
                (task.CurProg, task.IsGot) = ((int)state.Progress, state.GetAward);
    }

    BPTaskSeriesData SeriesOf(uint id) => _taskSeriesDatas.TryGetValue(id, out var series) ? series : _taskSeriesDatas[id] = new();

    void RenewDailyTasks()
    {
        foreach (var task in GetDailyTaskData())
            (task.CurProg, task.IsGot) = (0, false);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassportTaskProgress)]
    void NtfPassportTaskProgress(CSTcpMsg msg)
    {
        if (msg.Ntf?.PassportTaskProgress is not { } news || GetTaskData(news.Id) is not { } task)
            return;
        task.CurProg = (int)news.CurrTaskProgress;
        TaskProcessChgDlg.Invoke();
        if (!task.IsFinish)
            return;
        task.SetTaskRedPoint(true);
        BattlePassportChgDlg.Invoke();
    }
}

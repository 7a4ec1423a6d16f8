namespace Mirevo.Client.Economy;

/// <summary>A few tasks for each of a player's first days, and awards for how many of them are done. Also for players who return.</summary>
public partial class CNewPlayer : TaskActivity
{
    /// <summary>The day of awards for the number of finished tasks.</summary>
    public const uint Stages = 0;

    const string ShareWindow = "UIHallShare";

    /// <summary>By day, in the order of the table.</summary>
    public readonly OrderedDictionary<uint, List<TaskInfo>> dicTaskNewPlayer = [];

    public override int ATType => ActivityType.NewPlayer;
    public override uint AttachType => Ref is { UIStylePhone: not 0 and var page } ? page : AttachTab.UIHallNewPlayer;

    bool IsForReturn => Kind == ActivityKind.BACKFLOW;

    public override bool InitCustom() => SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.ActivityNewplayer, bShowTips: false);

    public override bool InitConfig()
    {
        var hasTasks = base.InitConfig();
        dicTaskNewPlayer.Clear();
        foreach (var day in Tasks.GroupBy(task => task.BaseData.Day))
            dicTaskNewPlayer[day.Key] = [.. day];
        return hasTasks;
    }

    public override bool OpenUI() => IsUnderWay;

    /// <summary>Opens the window of the task, and tells the server, because that can be the task. Stores don't get to share.</summary>
    protected override Action? WayTo(ActivityData row) => row.SkipInterface switch
    {
        "" => null,
        ShareWindow when HallConnector.TagPackageCheckSkip => null,
        _ => () => Go(row),
    };

    static void Go(ActivityData row)
    {
        if (row.SkipInterface == nameof(UIHallActivityFollow))
        {
            UIHallActivityFollow.Visit();
            return;
        }
        FunctionSkip.OpenUI(row.SkipInterface, row.SkipTab);
        ActivityManager.Instance.SkipInterface(row.SkipInterface, row.SkipTab);
    }

    /// <summary>The tasks of a day, first those with a waiting award and last those that are done; null if the day has none.</summary>
    public List<TaskInfo>? GetNoviceTasksInfo(uint day)
    {
        var tasks = dicTaskNewPlayer.GetValueOrDefault(day);
        return tasks == null || day == Stages ? tasks : [.. tasks.OrderBy(static task => task.SortVal)];
    }

    /// <summary>Whether all tasks are done that must come before those of this day.</summary>
    public bool IsPreCondTasksUnlock(uint curDay) =>
        dicTaskNewPlayer.GetValueOrDefault(curDay)?.TrueForAll(task => GetPreCondGroupTaskNotFinish(task.BaseData.PreCondGroup) == null)
            ?? true;

    public TaskInfo? GetPreCondGroupTaskNotFinish(uint condGroup) =>
        condGroup == 0 ? null : Tasks.FirstOrDefault(task => task.BaseData.CondGroup == condGroup && !task.IsFinish);

    /// <summary>Whether a day's tab has a red point.</summary>
    public bool CheckTaskCanGetAward(uint day) => dicTaskNewPlayer.GetValueOrDefault(day) is { } tasks
        && (IsForReturn ? tasks.Exists(static task => task.CanGot) : day <= CurDay && tasks.Exists(IsWaiting));

    /// <returns>0 if all is done, 1 if something is left, 2 if the day is still to come.</returns>
    public int CheckTaskStateByWeek(uint day) =>
        CurDay < day ? 2 : dicTaskNewPlayer.GetValueOrDefault(day)?.Exists(static task => !task.IsFinish) == true ? 1 : 0;

    /// <summary>The day with which the page opens: the latest with something left to do, else the first with an award.</summary>
    public uint GetNoviceTaskDayToShow()
    {
        var last = Math.Min((uint)Math.Max(0, dicTaskNewPlayer.Count - 1), CurDay);
        for (var day = last; day > 0; day--)
            if (dicTaskNewPlayer.GetValueOrDefault(day)?.Exists(static task => task is { IsLock: false, IsFinish: false }) == true)
                return GetTaskDateTimeStamp(day) - Util.GetSvrUtcTime() < 1 ? day : Math.Max(1, day - 1);
        return GetNoviceTaskDayCanGetReward() is not 0 and var waiting ? waiting : CurDay <= last ? CurDay : 1;
    }

    /// <summary>0 if no award waits.</summary>
    public uint GetNoviceTaskDayCanGetReward()
    {
        for (var day = 1u; day <= CurDay; day++)
            if (dicTaskNewPlayer.GetValueOrDefault(day)?.Exists(static task => task.CanGot) == true)
                return day;
        return 0;
    }

    protected override void Take(CSDTActivityGroup own)
    {
        base.Take(own);
        if (own.Activities.Count > 0)
            NoviceStartTimeStamp = own.BeginTime;
        if (IsForReturn)
            state = State.Open;
    }
}

/*
 * Draws one chosen day of a newcomer's tasks, with tabs for the days and a bar of stage awards.
 * Begin picks the day when the player turns to the page; SetCurDay, which the tabs call, changes
 * it. Show then draws everything afresh from the activity, so a redraw caused by news keeps the
 * player's day in _curDay.
 */
namespace Mirevo.Client.Economy;

/// <summary>A tab for each day, its tasks, and awards for how many are done.</summary>
public abstract class NewPlayerPage : EventPage<CNewPlayer>
{
    public Text Done;

    /// <summary>Covers tasks that come after others.</summary>
    public Node Closed;

    public ScrollViewFiller DailyTaskItemList;
    public TaskRow DailyTaskItem;
    public UINewPlayerDayBtn DailyBtn;
    public NewPlayerRewardView Reward;

    /// <summary>Reaches as far as the tasks that are done.</summary>
    public Image ImgSlider;

    readonly List<UINewPlayerDayBtn> _days = [];
    readonly List<NewPlayerRewardView> _rewards = [];
    uint _curDay = 1;

    protected override void Begin(CNewPlayer activity) => _curDay = activity.GetNoviceTaskDayToShow();

    protected override void Show(CNewPlayer activity)
    {
        // The dictionary holds the stages under a key of their own beside the days, so that key
        // gets no tab.
        _days.ShowFor([.. activity.dicTaskNewPlayer.Keys.Where(static day => day != CNewPlayer.Stages)], DailyBtn, DailyBtn.Node.Parent!,
            (tab, day) => tab.Init(day, day == _curDay, activity, SetCurDay));
        ShowTasks(activity);
        ShowStages(activity.GetNoviceTasksInfo(CNewPlayer.Stages) ?? []);
    }

    /// <summary>How much of the bar is full, which has equal parts between the stages.</summary>
    internal static float FillOf(IReadOnlyList<int> stages, int finished)
    {
        var before = 0;
        for (var i = 0; i < stages.Count; i++)
        {
            // With stages 5, 10 and 20 and 7 tasks done, the second part is 2/5 full: (1 + 2/5) /
            // 3 = 0.47. Max keeps a first stage of 0 from dividing by zero. The targets have to
            // rise.
            if (finished <= stages[i])
                return (i + (float)(finished - before) / Math.Max(1, stages[i] - before)) / stages.Count;
            before = stages[i];
        }
        return 1;
    }

    void SetCurDay(uint day)
    {
        _curDay = day;
        Redraw();
    }

    void ShowTasks(CNewPlayer activity)
    {
        var isOpen = activity.IsPreCondTasksUnlock(_curDay);
        DailyTaskItemList.Node.SetActive(isOpen);
        Closed.SetActive(!isOpen);
        if (!isOpen)
            return;
        var tasks = activity.GetNoviceTasksInfo(_curDay) ?? [];
        var isAhead = activity.CheckTaskStateByWeek(_curDay) == 2 && !activity.CheckTaskCanGetAward(_curDay);
        var opens = isAhead ? Localization.GetText("Activity_NoviceDay_Opens",
            Utility.GetCountDownDayStrMall(activity.GetTaskDateTimeStamp(_curDay) - Util.GetSvrUtcTime())) : "";
        // The text is stored in the task itself, where TaskRow reads it: anything but "" hides its
        // buttons. So it is set anew on each drawing, before the rows are filled.
        tasks.ForEach(task => task.Opens = task.IsGot ? "" : opens);
        DailyTaskItemList.Template = DailyTaskItem.Node;
        DailyTaskItemList.ItemsParams = tasks;
        DailyTaskItemList.RefreshItems();
    }

    protected virtual void ShowStages(List<TaskInfo> stages)
    {
        _rewards.ShowFor(stages, Reward, Reward.Node.Parent!, static (view, task) => view.SetContent(task));
        if (stages.Count == 0)
            return;
        var finished = stages[^1].CurProg;
        Done.Content = Localization.GetText("Activity_Novice_Done", finished, stages[^1].TargetProg);
        ImgSlider.FillAmount = FillOf([.. stages.Select(static stage => stage.TargetProg)], finished);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>A tab for each day, its tasks, and awards for how many are done.</summary>
public abstract class NewPlayerPage : EventPage<CNewPlayer>
{
    public Text Done, TimeText;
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
        var isOpen = (activity.CheckTaskStateByWeek(_curDay) != 2 || activity.CheckTaskCanGetAward(_curDay))
            && activity.IsPreCondTasksUnlock(_curDay);
        DailyTaskItemList.Node.SetActive(isOpen);
        TimeText.Node.Parent!.SetActive(!isOpen);
        if (isOpen)
        {
            DailyTaskItemList.Template = DailyTaskItem.Node;
            DailyTaskItemList.ItemsParams = activity.GetNoviceTasksInfo(_curDay);
            DailyTaskItemList.RefreshItems();
            return;
        }
        var left = activity.GetTaskDateTimeStamp(_curDay) - Util.GetSvrUtcTime();
        TimeText.Content = left > 0
            ? Localization.GetText("Activity_NoviceDay_Opens", Utility.GetCountDownDayStrMall(left))
            : Localization.GetText("Activity_UnlockTips2");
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

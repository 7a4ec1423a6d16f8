/*
 * Shows the tasks of one chosen week, a row of week buttons, and a single summary of the day's
 * tasks. _curWeek is the state that all of it depends on: SetCurWeek changes it, and Tasks,
 * ShowWeeks, ShowTimeLeft and SkipWeekBtn read it. A week later than Pass.CurWeek gets no tasks
 * but the Closed panel with a countdown. The daily part is separate: ShowToday redraws it from its
 * own signals, and OnClickDailyAward collects for it.
 */
namespace Mirevo.Client.Economy;

/// <summary>Tasks of a week, and beside the weeks that of the day. Weeks to come say when they open.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIHallBPWeekTaskView")]
public class UIHallBPWeekTaskView : PassTaskPage
{
    const int WeeksInSight = 8, DailyCountSize = 32, TimeParts = 2;
    const float WeekMoveTime = .2f;

    public UIBPWeekBtn WeekBtn;

    /// <summary>The weeks. The chosen one moves to the middle.</summary>
    public ScrollView WekBtnScrollRect;

    /// <summary>In place of the tasks, while a week isn't open.</summary>
    public Node Closed;
    public Text RefresTxt;

    /// <summary>Collects what all tasks of the day give. It shows the first that still has something.</summary>
    public GrayGraphics GrayDailyAward;
    public Text TxtDailyTask, TxtDailyProcess;
    public Node GoDailyGoods, GoDailyGot, GoDailyRedPoint;

    readonly List<UIBPWeekBtn> _weekBtns = [];
    UIGoodsItem? _dailyGoods;
    uint _curWeek;

    public override uint param => AttachTab.UIHallBPWeekTaskView;

    protected override List<BPTaskData> Tasks => _curWeek > Pass.CurWeek ? [] : Pass.GetWeekTaskListByWeek(_curWeek);

    static BattlePassportMgr Pass => BattlePassportMgr.Instance;

    public static UIHallBPWeekTaskView? OpenUI(Node parent) =>
        Create(BattlePassportMgr.GetResKey(nameof(UIHallBPWeekTaskView)), true, parent) as UIHallBPWeekTaskView;

    public override void InitUI(object? arg = null)
    {
        SetCurWeek(Pass.LastOpenWeek);
        // HookEnable may have set _curWeek to this week already, in which case SetCurWeek returns
        // early and would leave the row of buttons unscrolled.
        SkipWeekBtn();
    }

    public void SetCurWeek(uint week)
    {
        if (week == _curWeek)
            return;
        // This has to come before the refresh, while Shown still holds the tasks of the week being
        // left. HookDisable does the same when the page goes away.
        Pass.HideNotChargeRedPoint(Shown);
        _curWeek = week;
        RefreshView();
        SVF.SkipToIndex(0);
        SVF.RefreshItems();
        SkipWeekBtn();
    }

    public static void OnClickDailyAward()
    {
        // The list is complete before the first request goes out, so a request can't change what
        // the loop runs over.
        var done = Pass.GetDailyTaskData().Where(static task => task.CanGot).ToList();
        foreach (var task in done)
            Pass.ReqGetBPTaskAward(task.Id);
        if (done.Count == 0)
            UIPopupTips.ShowLocalized("BattlePassport_Tips_30");
    }

    public void ShowTimeLeft()
    {
        // An open week has no countdown, so the repeated call from HookEnable does nothing for it.
        if (_curWeek > Pass.CurWeek)
            RefresTxt.Content = Localization.GetText("BattlePassport_Tips_10", _curWeek,
                Util.TimeToString((uint)Math.Max(0, TimeUntil(_curWeek).TotalSeconds), TimeParts, bSimple: true));
    }

    protected override void AfterTemplateWake()
    {
        base.AfterTemplateWake();
        WeekBtn.Node.SetActive(false);
    }

    protected override void HookEnable()
    {
        // Set before base.HookEnable, so that whatever the base draws already belongs to this
        // week.
        _curWeek = Pass.LastOpenWeek;
        SVF.SkipToIndex(0);
        base.HookEnable();
        When(Pass.BattlePassportChgDlg, ShowWeeks);
        Follow(ShowToday, Pass.DataChgDlg, Pass.TaskProcessChgDlg, Pass.TaskFinishDlg, Pass.PassportPassDayDlg, Pass.UnlockStateDlg);
        Repeat(ShowTimeLeft, 0, 1);
    }

    protected override void HookDisable() => Pass.HideNotChargeRedPoint(Shown);

    protected override void RefreshView()
    {
        base.RefreshView();
        ShowWeeks();
        Closed.SetActive(_curWeek > Pass.CurWeek);
        SVF.Node.SetActive(_curWeek <= Pass.CurWeek);
        ShowTimeLeft();
    }

    /// <summary>The next stage takes its place.</summary>
    protected override void ShowTaken()
    {
        // A task in a series gives way to the one its series shows now; a task without a series
        // stays. The rows keep their order, since Tasks isn't read again.
        Show([.. Shown.Select(static task => task.SeriesData?.CurShowTask ?? task)]);
        ShowWeeks();
    }

    void ShowWeeks() => _weekBtns.ShowFor([.. Enumerable.Range(1, (int)Pass.CurSeasonAllWeek)], WeekBtn, WekBtnScrollRect.Content!,
        (button, week) => button.Init((uint)week, week == _curWeek, SetCurWeek));

    void ShowToday()
    {
        // False sorts before true, so a task that can be collected comes first, and SortVal
        // decides among equals. A collectable task with SortVal 5 beats an unfinished one with
        // SortVal 1. Without tasks the result is null and the daily part is hidden.
        var task = Pass.GetDailyTaskData().MinBy(static task => (!task.CanGot, task.SortVal));
        GrayDailyAward.Node.SetActive(task != null);
        if (task == null)
            return;
        (TxtDailyTask.Content, TxtDailyProcess.Content) = (task.Des, Localization.GetText("Pass_Today", task.ProcessText));
        var award = task.BaseData.Awards.FirstOrDefault();
        UIGoodsItem.ShowAt(ref _dailyGoods, GoDailyGoods, award == null ? null : GoodsData.Create(award.Id, award.Count))
            ?.SetCanClick(false);
        _dailyGoods?.SetCountSize(DailyCountSize);
        GoDailyGoods.SetActive(!task.IsGot);
        GoDailyGot.SetActive(task.IsGot);
        GoDailyRedPoint.SetActive(task.CanGot);
        GrayDailyAward.SetGray(!task.CanGot);
        GrayDailyAward.DysFreshGray(); // the award has just been painted anew
    }

    void SkipWeekBtn()
    {
        var hidden = (int)Pass.CurSeasonAllWeek - WeeksInSight;
        // The position runs from 0 to 1 over the weeks that don't fit. With 12 weeks 4 are hidden,
        // so week 6 gives (6 - .5 - 4) / 4 = .375, which centres it. Weeks 1 to 4 are clamped to
        // 0. With 8 weeks or fewer nothing scrolls, which also avoids dividing by zero.
        if (hidden > 0)
            UITweenScrollRect.Begin(WekBtnScrollRect,
                new Vector2(Math.Clamp((_curWeek - .5f - WeeksInSight / 2) / hidden, 0, 1), 0), WeekMoveTime);
    }

    static TimeSpan TimeUntil(uint week)
    {
        var now = Util.GetSvrUtcTime();
        // Only for weeks after CurWeek, as ShowTimeLeft checks first. With CurWeek 3, week 4
        // passes 0 further weeks and week 6 passes 2.
        return TimeSpan.FromSeconds(ServerDays.NextWeek(now + 1, week - Pass.CurWeek - 1) - now);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>Tasks of a week, with those of each day. Weeks to come say when they open.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIHallBPWeekTaskView")]
public class UIHallBPWeekTaskView : PassTaskPage
{
    const int DaysOfWeek = 7, WeeksInSight = 4;
    const float WeekMoveTime = .2f;

    public UIBPWeekBtn WeekBtn;

    /// <summary>The weeks. The chosen one moves to the middle.</summary>
    public ScrollView WekBtnScrollRect;

    /// <summary>In place of the tasks, while a week isn't open.</summary>
    public Node Closed;
    public Text RefresTxt;

    /// <summary>Collects what all tasks of the day give.</summary>
    public GrayGraphics GrayDailyAward;
    public Node GoDailyRedPoint;

    readonly List<UIBPWeekBtn> _weekBtns = [];
    uint _curWeek;

    public override uint param => AttachTab.UIHallBPWeekTaskView;

    protected override List<BPTaskData> Tasks => _curWeek > Pass.CurWeek ? []
        : [.. _curWeek == Pass.LastOpenWeek ? Pass.GetDailyTaskData() : [], .. Pass.GetWeekTaskListByWeek(_curWeek)];

    static BattlePassportMgr Pass => BattlePassportMgr.Instance;

    public static UIHallBPWeekTaskView? OpenUI(Node parent) =>
        Create(BattlePassportMgr.GetResKey(nameof(UIHallBPWeekTaskView)), true, parent) as UIHallBPWeekTaskView;

    public override void InitUI(object? arg = null)
    {
        SetCurWeek(Pass.LastOpenWeek);
        SkipWeekBtn();
    }

    public void SetCurWeek(uint week)
    {
        if (week == _curWeek)
            return;
        Pass.HideNotChargeRedPoint(Shown);
        _curWeek = week;
        RefreshView();
        SVF.SkipToIndex(0);
        SVF.RefreshItems();
        SkipWeekBtn();
    }

    public static void OnClickDailyAward()
    {
        var done = Pass.GetDailyTaskData().Where(static task => task.CanGot).ToList();
        foreach (var task in done)
            Pass.ReqGetBPTaskAward(task.Id);
        if (done.Count == 0)
            UIPopupTips.ShowLocalized("BattlePassport_Tips_30");
    }

    public void ShowTimeLeft()
    {
        if (_curWeek > Pass.CurWeek)
            RefresTxt.Content = Localization.GetText("BattlePassport_Tips_10", _curWeek, Util.GetTimeSpanLocal(TimeUntil(_curWeek)));
    }

    protected override void AfterTemplateWake()
    {
        base.AfterTemplateWake();
        WeekBtn.Node.SetActive(false);
    }

    protected override void HookEnable()
    {
        _curWeek = Pass.LastOpenWeek;
        SVF.SkipToIndex(0);
        base.HookEnable();
        When(Pass.BattlePassportChgDlg, ShowWeeks);
        Repeat(nameof(ShowTimeLeft), 0, 1);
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
        Show([.. Shown.Select(static task => task.SeriesData?.CurShowTask ?? task)]);
        ShowWeeks();
    }

    /// <summary>Also what can be collected for today.</summary>
    void ShowWeeks()
    {
        _weekBtns.ShowFor([.. Enumerable.Range(1, (int)Pass.CurSeasonAllWeek)], WeekBtn, WekBtnScrollRect.Content!,
            (button, week) => button.Init((uint)week, week == _curWeek, SetCurWeek));
        var canCollect = Pass.GetDailyTaskData().Any(static task => task.CanGot);
        GoDailyRedPoint.SetActive(canCollect);
        GrayDailyAward.SetGray(!canCollect);
    }

    void SkipWeekBtn()
    {
        var hidden = (int)Pass.CurSeasonAllWeek - WeeksInSight;
        if (hidden > 0)
            UITweenScrollRect.Begin(WekBtnScrollRect,
                new Vector2(Math.Clamp((_curWeek - .5f - WeeksInSight / 2) / hidden, 0, 1), 0), WeekMoveTime);
    }

    /// <summary>Weeks begin on the server's Monday, which is told as a weekday and a time in UTC.</summary>
    static TimeSpan TimeUntil(uint week)
    {
        var (player, now) = (SelfPlayerInfo.PlayerInfo, Util.GetSvrUtcDate());
        var next = now.Date.AddDays((player.RefreshTimeWeekly - (int)now.DayOfWeek + DaysOfWeek) % DaysOfWeek)
            .AddSeconds(player.ServerRefreshTime);
        if (next <= now)
            next = next.AddDays(DaysOfWeek);
        return next.AddDays(DaysOfWeek * (week - Pass.CurWeek - 1)) - now;
    }
}

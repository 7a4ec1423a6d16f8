namespace Mirevo.Client.Economy;

/// <summary>
/// The gift of the day and the almanac. On the publisher's platform there is also a calendar, in which the gifts of other days can be
/// looked at, and gifts for sharing the almanac.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallSignIn")]
[Until(Stay.Screen)]
public class UIHallSignIn : UIClosableMenu<UIHallSignIn>
{
    /// <summary>Seconds until the steps of sharing have their places.</summary>
    const float Settling = .1f;
    const float ScrollSpeed = 2;

    public Node CnContent, EnContent, BtnShare;
    public Text shareCount, Date, Proverb;
    public SignInGift CnGift, EnGift;
    public UICalendar UICalendar;
    public ScrollView ScrollView;
    public UISignInAwardItem SignInAwardItem;

    /// <summary>A line of the almanac.</summary>
    public Text objFitItem, objAviodItem;

    readonly List<UISignInAwardItem> _ladder = [];
    readonly List<Text> _fit = [], _avoid = [];

    /// <summary>The day of this month whose gift is shown; 0 for today's.</summary>
    int _switchDay;

    /// <summary>At midnight the month can have become shorter.</summary>
    int ShownDay => _switchDay == 0 || _switchDay > DaysOfMonth ? CSignIn.Today.Day : _switchDay;

    static int DaysOfMonth => DateTime.DaysInMonth(CSignIn.Today.Year, CSignIn.Today.Month);

    static CSignIn? Activity => ActivityManager.Instance.GetFromAT(ActivityType.SignIn) as CSignIn;

    /// <param name="arg">Not needed here.</param>
    public static void OpenUI(object? arg = null)
    {
        if (Activity != null)
            ShowPopup();
        else
            UIPopupTips.ShowLocalized("HallMall_13");
    }

    /// <summary>The gift is never pushed on the player: a red point reminds of it.</summary>
    public static void OpenUI2(object? arg = null) { }

    /// <summary>The first day of the month comes after the last one.</summary>
    public void OnClickRightBtn() => SetChangeDay(ShownDay % DaysOfMonth + 1);

    public void OnClickLeftBtn() => SetChangeDay(ShownDay == 1 ? DaysOfMonth : ShownDay - 1);

    public void Share() => UIShareCommon.OpenUI(new object[] { AttachTab.UIShareAlmanac });

    protected override void OnInitialize()
    {
        base.OnInitialize();
        CnContent.SetActive(OrskParam.IsOrskChannel);
        EnContent.SetActive(!OrskParam.IsOrskChannel);
        UICalendar.OnClickDayItemAction = SetChangeDay;
        When(SelfPlayerInfo.UpdateShareRewardTip, _ => Show());
    }

    protected override void OnVisable() => Follow(ActivityManager.Instance.SignInNtfDlg, ShowNews);

    void ShowNews()
    {
        Show();
        CallLater(ShowNextStep, Settling);
    }

    void SetChangeDay(int day)
    {
        _switchDay = day == CSignIn.Today.Day ? 0 : day;
        Show();
    }

    void Show()
    {
        if (Activity is not { } activity)
        {
            Close();
            return;
        }
        var day = ShownDay;
        (OrskParam.IsOrskChannel ? CnGift : EnGift).Show(activity, day);
        ShowAlmanac(activity);
        if (!OrskParam.IsOrskChannel)
            return;
        UICalendar.Show(activity, day);
        ShowLadder(activity);
    }

    void ShowAlmanac(CSignIn activity)
    {
        var (fit, avoid) = activity.GetAlmanac();
        _fit.ShowFor(fit, objFitItem, objFitItem.Node.Parent!, static (line, row) => line.Content = Localization.GetText(row.LanguageId));
        _avoid.ShowFor(avoid, objAviodItem, objAviodItem.Node.Parent!,
            static (line, row) => line.Content = Localization.GetText(row.LanguageId));
        var today = CSignIn.Today;
        Date.Content =
            Localization.GetText("SignIn_Date", Localization.GetText($"SignIn_Week_{(int)today.DayOfWeek}"), Util.DateText(today));
        Proverb.Content = activity.GetCalendarData(activity.SignInData?.FortuneProverb ?? 0) is { } saying
            ? Localization.GetText(saying.LanguageId) : "";
    }

    void ShowLadder(CSignIn activity)
    {
        BtnShare.SetActive(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareLogin)
            && SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.Calendar));
        shareCount.Content = Localization.GetText("SignIn_Tip_3", activity.SignInData?.ShareCount ?? 0);
        var gifts = activity.listMonthShareAwardData;
        _ladder.ShowFor([.. Enumerable.Range(0, gifts.Count)], SignInAwardItem, ScrollView.Content!,
            (step, i) => step.Show(activity, gifts[i], i + 1 < gifts.Count ? gifts[i + 1] : null));
    }

    /// <summary>The first one that the player hasn't collected, or the end.</summary>
    void ShowNextStep()
    {
        if ((_ladder.Find(static step => !step.IsGot) ?? _ladder.LastOrDefault()) is { } next)
            ScrollRectExtension.DragTargetToViewPort(ScrollView, next.RectNode, null, ScrollSpeed);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>
/// The gift of the day and the almanac. On the publisher's platform there is also a calendar, in which the gifts of other days can be
/// looked at, and gifts for sharing the almanac.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallSignIn")]
[Until(Stay.Screen)]
public class UIHallSignIn : UIClosableMenu<UIHallSignIn>
{
    const string ClockKey = "UpdateSignTimeUI";
    const float ClockInterval = 1000;

    public Node CnContent, EnContent, BtnShare, tick;
    public Text title, signText, signTime, bigGift, shareCount, Date, Proverb;
    public GoodsStrip Content;
    public GrayGraphics BtnSignIn;
    public UICalendar UICalendar;
    public UISignInAwardItem SignInAwardItem;

    /// <summary>A line of the almanac.</summary>
    public Text objFitItem, objAviodItem;

    readonly List<UISignInAwardItem> _ladder = [];
    readonly List<Text> _fit = [], _avoid = [];

    /// <summary>The day of this month whose gift is shown; 0 for today's.</summary>
    int _switchDay;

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

    public void SignIn() => Activity?.ReqSignIn();

    public void Share() => UIShareCommon.OpenUI(new object[] { AttachTab.UIShareAlmanac });

    protected override void OnInitialize()
    {
        base.OnInitialize();
        CnContent.SetActive(OrskParam.IsOrskChannel);
        EnContent.SetActive(!OrskParam.IsOrskChannel);
        UICalendar.OnClickDayItemAction = SetChangeDay;
        When(SelfPlayerInfo.UpdateShareRewardTip, _ => Show());
    }

    protected override void OnVisable() => Follow(ActivityManager.Instance.SignInNtfDlg, Show);

    protected override void HookUpdate()
    {
        if (Util.OperateCD.IsOperate(ClockKey, ClockInterval))
            signTime.Content =
                Localization.GetText("SignIn_CountDown", Util.GetTimeRemain2(Util.GetNextZeroTime() - Util.GetSvrDateTimeStamp()));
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
        ShowGift(activity);
        ShowAlmanac(activity);
        if (!OrskParam.IsOrskChannel)
            return;
        UICalendar.Show(activity, _switchDay == 0 ? CSignIn.Today.Day : _switchDay);
        ShowLadder(activity);
    }

    void ShowGift(CSignIn activity)
    {
        var (isToday, isSigned) = (_switchDay == 0, activity.IsSignedToday);
        title.Content = Localization.GetText(isToday ? "SignIn_Tip_1" : "SignIn_Tip_14");
        Content.Show(activity.GetDaySignAwardByDayNum(activity.AwardDayOf(isToday ? CSignIn.Today.Day : _switchDay))?.Awards ?? []);
        tick.SetActive(isToday && isSigned);
        BtnSignIn.Node.SetActive(isToday);
        BtnSignIn.SetGray(isSigned);
        signText.Content = Localization.GetText(isSigned ? "Common_AlreadyGet" : "Common_Get");
        signTime.Node.SetActive(isSigned);
        var days = activity.DaysToSpecialAward();
        bigGift.Content = days > 0 ? Localization.GetText("SignIn_BigGift", days) : "";
    }

    void ShowAlmanac(CSignIn activity)
    {
        var (fit, avoid) = activity.GetAlmanac();
        _fit.ShowFor(fit, objFitItem, objFitItem.Node.Parent!, static (line, row) => line.Content = Localization.GetText(row.LanguageId));
        _avoid.ShowFor(avoid, objAviodItem, objAviodItem.Node.Parent!,
            static (line, row) => line.Content = Localization.GetText(row.LanguageId));
        var today = CSignIn.Today;
        Date.Content = $"{Localization.GetText($"SignIn_Week_{(int)today.DayOfWeek}")}, {Util.DateText(today)}";
        Proverb.Content = activity.GetCalendarData(activity.SignInData?.FortuneProverb ?? 0) is { } saying
            ? Localization.GetText(saying.LanguageId) : "";
    }

    void ShowLadder(CSignIn activity)
    {
        BtnShare.SetActive(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareLogin)
            && SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.Calendar));
        shareCount.Content = Localization.GetText("SignIn_Tip_3", activity.SignInData?.ShareCount ?? 0);
        _ladder.ShowFor(activity.listMonthShareAwardData, SignInAwardItem, SignInAwardItem.Node.Parent!,
            (step, gift) => step.Show(activity, gift));
    }
}

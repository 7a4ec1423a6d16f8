/*
 * Shows the gift of one day of the month and lets the player collect today's. Show keeps the
 * activity that SignIn later asks, so a click before the first Show does nothing. The countdown is
 * refreshed separately, in HookUpdate.
 */
namespace Mirevo.Client.Economy;

/// <summary>The gift of a day, and the button that collects today's.</summary>
public class SignInGift : Component
{
    const string ClockKey = "UpdateSignTimeUI";
    const float ClockInterval = 1000;

    public Text title, signText, signTime, bigGift;
    public GoodsStrip Content;
    public GrayGraphics BtnSignIn;
    public Node tick;

    CSignIn? _activity;

    /// <param name="day">Of this month.</param>
    public void Show(CSignIn activity, int day)
    {
        _activity = activity;
        var (isToday, isSigned) = (day == CSignIn.Today.Day, activity.IsSignedToday);
        title.Content = Localization.GetText(isToday ? "SignIn_Tip_1" : "SignIn_Tip_14");
        // With 7 gifts and today's being number 7, tomorrow's is number 1 again. A number without
        // a row gives an empty strip.
        Content.Show(activity.GetDaySignAwardByDayNum(activity.AwardDayOf(day))?.Awards ?? [], Explain);
        tick.SetActive(isToday && isSigned);
        BtnSignIn.Node.SetActive(isToday);
        BtnSignIn.SetGray(isSigned);
        signText.Content = Localization.GetText(isSigned ? "SignIn_Tip_12" : "SignIn_Tip_10");
        signTime.Node.SetActive(isToday);
        // Counted from today, whichever day is shown. Both 0 and null leave the text empty.
        bigGift.Content = activity.DaysToSpecialAward() is > 0 and var days ? Localization.GetText("SignIn_BigGift", days) : "";
    }

    public void SignIn() => _activity?.ReqSignIn();

    static void Explain(UIGoodsItem cell) => UIPopupTipsExt.ShowItem(cell.Node, cell.goodData, eTipsPos.Above);

    protected override void HookUpdate()
    {
        // The second condition always holds and only names the time.
        if (Util.OperateCD.IsOperate(ClockKey, ClockInterval) && Util.GetSvrUtcTime() is var now)
            signTime.Content = Localization.GetText("SignIn_CountDown", Util.GetTimeRemain2(ServerDays.Next(now) - now));
    }
}

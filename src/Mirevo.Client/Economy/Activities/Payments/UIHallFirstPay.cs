/*
 * Shows the awards of the first payment and passes the player's click to collect them on to the
 * activity. FirstPayPage does the work in Show and Collect, and the two pages below differ in
 * their template. UIHallFirstPay adds a rules panel that Begin hides and a click on the rules
 * toggles.
 */
namespace Mirevo.Client.Economy;

/// <summary>What the first payment brings.</summary>
public abstract class FirstPayPage : EventPage<CFirstPay>
{
    public GoodsStrip Content;
    public Text TxtBtn, Hint;

    public void Collect() => Activity?.ReqGetTaskAward();

    protected override void Show(CFirstPay activity)
    {
        Hint.Content = activity.Hint;
        // Without FirstData the strip gets an empty list instead of null.
        Content.Show(activity.FirstData?.BaseData.Awards ?? []);
        TxtBtn.Content = Localization.GetText(activity.CanGetAward ? "Activity_FirstPay_Btn_2" : "Activity_FirstPay_Btn_1");
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallFirstPay")]
public class UIHallFirstPay : FirstPayPage
{
    public Node RoleInfo;

    public override Action? ShowRuleClick => OnRoleInfoClick;

    /// <summary>Shows the rules, or hides them again.</summary>
    public void OnRoleInfoClick() => RoleInfo.SetActive(!RoleInfo.ActiveSelf);

    protected override void Begin(CFirstPay activity) => RoleInfo.SetActive(false);
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallFirstPay_2025")]
public class UIHallFirstPay_2025 : FirstPayPage;

namespace Mirevo.Client.Economy;

/// <summary>What the first payment brings.</summary>
public abstract class FirstPayPage : EventPage<CFirstPay>
{
    public GoodsStrip Content;
    public Text TxtBtn;

    public void Collect() => Activity?.ReqGetTaskAward();

    protected override void Show(CFirstPay activity)
    {
        Content.Show(activity.FirstData?.BaseData.Awards ?? []);
        TxtBtn.Content = Localization.GetText(activity.CanGetAward ? "Activity_FirstPay_Btn_2" : "Activity_FirstPay_Btn_1");
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallFirstPay")]
public class UIHallFirstPay : FirstPayPage;

[ResourceConfig("UI/Templates/Hall/Activity/UIHallFirstPay_2025")]
public class UIHallFirstPay_2025 : FirstPayPage;

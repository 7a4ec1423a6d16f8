namespace Mirevo.Client.Economy;

/// <summary>The gift for the first payment, above the donuts.</summary>
public class UIFirstPayItem : Component
{
    public Text TxtTips1, textCount;
    public Image ImgHero;
    public GoodsStrip PnlAwardList;

    /// <summary>Whoever has paid gets the gift at once.</summary>
    public void _UpdateUI()
    {
        var activity = ActivityManager.Instance.GetFromAT(ActivityType.FirstPay) as CFirstPay;
        Node.SetActive(activity != null);
        if (activity == null)
            return;
        if (activity.CanGetAward)
            activity.ReqGetTaskAward();
        TxtTips1.Content = activity.Hint;
        textCount.Content = activity.Look == "" ? "" : Localization.GetTextSimple($"{activity.Look}_name");
        ImgHero.SetSpriteDynamic(activity.Look == "" ? "icon_gift" : activity.Look);
        PnlAwardList.Show(activity.FirstData?.BaseData.Awards ?? []);
    }
}

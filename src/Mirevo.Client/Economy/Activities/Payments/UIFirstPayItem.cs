namespace Mirevo.Client.Economy;

/// <summary>The gift for the first payment, above the donuts.</summary>
public class UIFirstPayItem : Component
{
    public Text TxtTips1;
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
        TxtTips1.Content = TitleOf(activity);
        PnlAwardList.Show(activity.FirstData?.BaseData.Awards ?? []);
    }

    /// <summary>The event's own words, or the price of the donuts that bring the gift.</summary>
    static string TitleOf(CFirstPay activity)
    {
        if (activity.Ref is { ShowParam: not "" and var look } && Localization.GetText($"{look}_tips") is { Length: > 0 } own
            && own != $"{look}_tips")
            return own;
        ShopMgr.Instance.GetChargeDatas(out var rows, isForStore: true);
        var least = CfgDataMgr.Instance.CommonCfgInfo?.FirstChargeActivateDonutsNum ?? 0;
        return (rows.LastOrDefault(row => row.Diamond <= least) ?? rows.FirstOrDefault()) is { } row
            ? Localization.GetText("HallMall_36", ShopMgr.Instance.GetChannelInfoByChargeData(row, isToUnit: true))
            : "";
    }
}

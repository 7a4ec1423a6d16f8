using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>What the player sees of a payment: what it brought, and donuts on their way to the counter.</summary>
sealed class PayWindows : Singleton<PayWindows>, IPlayerData
{
    public override void Initialize()
    {
        When(PayManager.Instance.DeliveredDlg, ShowDelivery);
        When(PayManager.Instance.DonutsCameDlg, Fly);
    }

    static void ShowDelivery(List<AwardConsumeHandler.AppendAward> bought, bool withThanks)
    {
        UIPopupAward.Show(bought);
        var donuts = bought.FindAll(static one => CfgDataMgr.Instance.GetItemType(one.award.Id) == ITEMTYPE.Diamond);
        BagDataMgr.Instance.DonutsShowBias -= donuts.Sum(static one => (int)one.award.Count); // the counter rises when they fly there
        Scheduler.Instance.StartRoutine(SayThanks(donuts, withThanks));
    }

    static IEnumerator SayThanks(List<AwardConsumeHandler.AppendAward> donuts, bool withThanks)
    {
        yield return UIPopupAward.Closing();
        BagDataMgr.Instance.DonutsShowBias = 0;
        if (withThanks)
            UIPopupTips.ShowLocalized("Pay_PaySuccess");
        Fly(donuts);
    }

    static void Fly(List<AwardConsumeHandler.AppendAward> donuts) =>
        FunctionSkip.OpenUI("UIPopupAwardFly", donuts.ConvertAll(static one => one.award));
}

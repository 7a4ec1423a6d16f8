using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>What was paid arrives. It is in the bag at once; then the player sees it.</summary>
public partial class PayManager
{
    /// <summary>Orders can be told twice.</summary>
    readonly HashSet<string> _delivered = [];

    [CsTcpMsgCallback(CSMsgID.NtfPay)]
    void NtfDeliver(CSTcpMsg msg)
    {
        if (msg.Ntf?.Pay is not { } delivery || delivery.OrderId != "" && !_delivered.Add(delivery.OrderId))
            return;
        if (ShopMgr.Instance.GetChargeDataById(delivery.GoodsId) is { } row)
        {
            var history = SelfPlayerInfo.PayHistoryDic;
            history[row.Id] = history.TryGetValue(row.Id, out var times) ? times + 1 : 1;
            Platform.FirebaseLogEvent("in_app_purchase", PriceText.Of(row.Unit, row.Price, withUnit: false));
            if (PayInfo != null)
                UnfinishPays.Remove(PayInfo.Row.ChannelInfo);
            if (row.Type != CHARGETYPE.ChargeGroupbuy)
                Take(delivery, isSilent: UIPopupFastCharge.HasInstance, withTip: row.Type != CHARGETYPE.ChargeMall);
        }
        else
        {
            Log.Error($"The charge table has no row for the payment {delivery.GoodsId}. What it brings is delivered all the same.");
            Take(delivery, isSilent: false, withTip: true);
        }
        End();
        OnPaySuccess.Invoke();
    }

    void Take(CSNtfPay delivery, bool isSilent, bool withTip)
    {
        List<Award> awards = [.. delivery.DiamondAwards, .. delivery.GivenAwards, .. delivery.PassportAwards, .. delivery.MallAwards];
        var applied = AwardConsumeHandler.AddAward(awards);
        if (isSilent || applied.Count == 0)
            return;
        UIPopupAward.Show(applied);
        Scheduler.Instance.StartRoutine(SayThanks(delivery, withTip));
    }

    static IEnumerator SayThanks(CSNtfPay delivery, bool withTip)
    {
        while (UIPopupAward.HasInstance)
            yield return null;
        if (withTip)
            UIPopupTips.ShowLocalized("Pay_PaySuccess");
        UIPopupAwardFly.ShowAwards([.. delivery.DiamondAwards.Concat(delivery.GivenAwards).Where(award => CfgDataMgr.Instance.GetItemType(award.Id) == ITEMTYPE.Diamond)]);
    }

    /// <summary>A publishing platform keeps the donuts itself and tells their number.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfFennicDiamond)]
    void NtfFennicDiamond(CSTcpMsg msg)
    {
        if (msg.Ntf?.FennicDiamond is not { } balance)
            return;
        var change = (int)balance.Diamond - BagDataMgr.Instance.DonutsShowValue;
        var donuts = CfgDataMgr.Instance.GetItemIdByType(ITEMTYPE.Diamond);
        if (change < 0)
            AwardConsumeHandler.Consume(new Consume { Id = donuts, Count = (uint)-change });
        else if (change > 0)
            UIPopupAwardFly.ShowAwards([.. AwardConsumeHandler.AddAward([new Award { Id = donuts, Count = (uint)change }]).Select(one => one.award)]);
        BagDataMgr.Instance.NotifyDataChange();
        End();
    }
}

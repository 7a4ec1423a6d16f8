namespace Mirevo.Client.Economy;

/// <summary>What was paid arrives. It is in the bag at once; then the player sees it.</summary>
public partial class PayManager
{
    /// <summary>A purchase is in the bag. The player is thanked for some.</summary>
    public readonly Signal<List<AwardConsumeHandler.AppendAward>, bool> DeliveredDlg = new();

    /// <summary>Orders can be told twice.</summary>
    readonly HashSet<string> _delivered = [];

    [CsTcpMsgCallback(CSMsgID.NtfPay)]
    void NtfDeliver(CSNtfPay delivery)
    {
        if (delivery.OrderId != "" && !_delivered.Add(delivery.OrderId))
            return;
        if (ShopMgr.Instance.GetChargeDataById(delivery.GoodsId) is { } row)
        {
            var history = SelfPlayerInfo.PayHistoryDic;
            history[row.Id] = history.TryGetValue(row.Id, out var times) ? times + 1 : 1;
            PaymentEvents.Report(row);
            Unblock();
            var isDonuts = row.Diamond == 0 && delivery.DiamondAwards.Count > 0; // the player can't have it a second time
            if (isDonuts || TellPass(row) || row.Type != CHARGETYPE.ChargeGroupbuy) // packages of the group are collected
                Take(delivery, isSilent: UIPopupFastCharge.HasInstance, withTip: row.Type != CHARGETYPE.ChargeMall);
        }
        else
        {
            Log.Error($"The charge table has no row for the payment {delivery.GoodsId}. What it brings is delivered all the same.");
            Take(delivery, isSilent: false, withTip: true);
        }
        End();
        PromoteLuckyBag();
        OnPaySuccess.Invoke();
    }

    /// <summary>The product that is being bought can be bought again.</summary>
    void Unblock()
    {
        if (PayInfo != null)
            UnfinishPays.Remove(PayInfo.Row.ChannelInfo);
    }

    /// <summary>Also tells the pass that the player owns it now.</summary>
    static bool TellPass(ChargeData row)
    {
        if (row.Awards.FirstOrDefault() is not { } first || CfgDataMgr.Instance.GetItemType(first.Id) != ITEMTYPE.AdvancedPassport
            || CfgDataMgr.Instance.GetPropInfoCfgInfo(first.Id) is not { } pass)
            return false;
        BattlePassportMgr.Instance.NotifiBuyChargeSucceed(pass.PassportTypeId);
        return true;
    }

    void Take(CSNtfPay delivery, bool isSilent, bool withTip)
    {
        List<Award> awards = [.. delivery.DiamondAwards, .. delivery.GivenAwards, .. delivery.PassportAwards, .. delivery.MallAwards];
        var applied = AwardConsumeHandler.AddAward(awards);
        if (!isSilent && applied.Count > 0)
            DeliveredDlg.Invoke(applied, withTip);
    }
}

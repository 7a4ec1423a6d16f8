namespace Mirevo.Client.Economy;

/// <summary>Sells a pass for real money. Hidden unless the server offers that.</summary>
public class UIBuyBPItem : UILink
{
    const float PayInterval = 5000;

    public Text ChargePrice, EndTimeTxt;

    int _activity;

    PassportChargeData? Offer => (ActivityManager.Instance.GetFromAT(_activity) as PassOfferActivity)?.passportChargeData;

    public void Init(PassportData pass)
    {
        DoInitIfDont();
        _activity = pass.ShowUpLevel > 0 ? ActivityType.PasspsrtType3 : ActivityType.PasspsrtType2;
        RefreshBtnState();
    }

    public void RefreshBtnState()
    {
        var offer = Offer;
        Node.SetActive(offer?.ChargeData != null);
        if (offer is not { ChargeData: { } row })
            return;
        ChargePrice.Content = ShopMgr.Instance.GetChannelInfoByChargeData(row, isToUnit: true);
        EndTimeTxt.Node.SetActive(!offer.IsNever);
        EndTimeTxt.Content = offer.TimeLeft;
    }

    public void OnClickCharge()
    {
        if (BattlePassportMgr.Instance.IsCharge)
            UIPopupTips.ShowLocalized("BattlePassport_Tips_4");
        else if (Offer?.ChargeData is { } row && !PayManager.Instance.UnfinishPays.Contains(row.ChannelInfo)
            && Util.OperateCD.IsOperate("Pay", PayInterval))
            PayManager.StartPay(row);
    }

    protected override void HookEnable() => Repeat(nameof(RefreshBtnState), 1, 1);
}

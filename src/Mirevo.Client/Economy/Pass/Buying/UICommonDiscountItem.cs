namespace Mirevo.Client.Economy;

/// <summary>What the player's coupon takes off a price. Hidden if none does.</summary>
public class UICommonDiscountItem : UILink
{
    public Text TxtCount;
    public Image ImgCurrency;

    PassportData? _passportData;

    /// <param name="data">What is for sale; null hides the label.</param>
    public void SetCountent(DEDUCTIONTYPE type, object? data)
    {
        DoInitIfDont();
        _passportData = type == DEDUCTIONTYPE.Passport ? data as PassportData : null;
        if (data == null || type == DEDUCTIONTYPE.Passport)
            Refresh();
    }

    protected override void HookWake()
    {
        base.HookWake();
        When(BagDataMgr.Instance.DataChangeDlg, Refresh);
    }

    /// <summary>Also while hidden: a coupon may come.</summary>
    void Refresh()
    {
        var coupon = _passportData == null ? null : BattlePassportMgr.Instance.GetGoodsDataDeduction(_passportData);
        Node.SetActive(coupon != null);
        if (coupon == null)
            return;
        TxtCount.Content = $"{coupon.DeductionNum}";
        ImgCurrency.SetSpriteDynamic(coupon.CurrencySpriteName);
    }
}

/*
 * Sells one paid pass through two buttons, one for candy and one for donuts or real money. Init
 * picks the matching pass for each currency out of the list it is given, shows its price and keeps
 * it, and the click handlers hand the kept pass to Buy.
 */
namespace Mirevo.Client.Economy;

/// <summary>Offers the paid pass of the period for candy, donuts or real money.</summary>
public class UINewBuyBPItem : PassSale
{
    /// <summary>Its name, and what it brings.</summary>
    public Text Title_1_Text, Title_2_Text;
    public UIBuyBtn MoneyBtn;

    /// <summary>Something comes back to the buyer.</summary>
    public Node TipsObj;

    PassportData? _forCandy, _forDonuts;

    protected override int Activity => ActivityType.PasspsrtType2;

    protected static PassportPeriodData? Period => CfgDataMgr.Instance.GetPassportPeriodData(BattlePassportMgr.Instance.Period);

    public override void Init(IReadOnlyList<PassportData> datas)
    {
        DoInitIfDont();
        Title_1_Text.Content = Localization.GetText("BattlePassport_AdvanceBP");
        Title_2_Text.Content = Localization.GetText("BattlePassport_BuyAdvanceDes", BattlePassportMgr.Instance.PeriodName);
        // Stored in the same step as it is priced, so a click buys exactly the pass whose price is
        // shown.
        ShowPrice(MoneyBtn, _forCandy = PaidWith(datas, ITEMTYPE.Money));
        ShowPrice(DiamondBtn, _forDonuts = PaidWith(datas, ITEMTYPE.Diamond));
        RefreshBtnState();
    }

    public void OnClickMoneyBtn() => Buy(_forCandy);

    public void OnClickDiomandBtn() => Buy(_forDonuts);

    public override void RefreshBtnState()
    {
        base.RefreshBtnState();
        // Without a running offer the donut rebate decides, with one the cash rebate; no period
        // data hides the tip.
        TipsObj.SetActive(Period is { } period && (Offer == null ? period.DiamondRebate : period.CashRebate));
    }
}

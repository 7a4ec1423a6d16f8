using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>Offers a paid pass that comes with levels.</summary>
public class UINewBuyBPPackItem : PassSale
{
    /// <summary>What it brings, what the price is for, and how much comes off.</summary>
    public Text ItemDesText, CostText, DisText;
    public Node DisObj;

    PassportData? _pass;

    protected override int Activity => ActivityType.PasspsrtType3;

    protected override (string Title, string Text) Question => ("BattlePassport_Tips_37", "BattlePassport_New_Tips_5");

    protected override bool IsMallOffered => false;

    protected virtual (string Levels, string Price) Texts => ("BattlePassport_New_Tips_17", "BattlePassport_New_Tips_18");

    public override void Init(IReadOnlyList<PassportData> datas)
    {
        DoInitIfDont();
        ShowPrice(DiamondBtn, _pass = PaidWith(datas, ITEMTYPE.Diamond) ?? datas.FirstOrDefault());
        if (_pass is not { } pass)
            return;
        var (levels, cost) = Texts;
        (ItemDesText.Content, CostText.Content) = (Localization.GetText(levels, pass.ShowUpLevel), Localization.GetText(cost));
        var price = BattlePassportMgr.Instance.PriceOf(pass);
        DisObj.SetActive(price.IsOnSale);
        DisText.Content = price.SaleText;
        RefreshBtnState();
    }

    public void OnClickBuyBtn() => Buy(_pass);

    /// <summary>As on a clock, which may show more hours than a day has.</summary>
    protected override string TimeText(PassportChargeData offer) =>
        string.Create(CultureInfo.InvariantCulture, $"{(int)offer.Left.TotalHours:00}:{offer.Left.Minutes:00}:{offer.Left.Seconds:00}");
}

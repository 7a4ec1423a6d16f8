namespace Mirevo.Client.Economy;

/// <summary>The passes that are offered for real money now, each with all its prices. Hidden if there is none.</summary>
public class PassSales : UILink
{
    public UINewBuyBPItem Whole;
    public UINewBuyBPPackItem Pack;

    /// <summary>Whether anything is offered to this player.</summary>
    public static bool IsOn =>
        BattlePassportMgr.Instance is { IsValid: true, IsBoughtHighPassport: false } && PassOfferActivity.Best != null;

    public void Init()
    {
        DoInitIfDont();
        Node.SetActive(IsOn);
        var passes = BattlePassportMgr.Instance.AllPassportDatas.Where(static pass => pass.Type != PASSPORTTYPE.PassportAdvanceSegment)
            .ToLookup(static pass => pass.ShowUpLevel > 0);
        Show(Whole, [.. passes[false]]);
        Show(Pack, [.. passes[true]]);
    }

    static void Show(PassSale sale, IReadOnlyList<PassportData> passes)
    {
        sale.Node.SetActive(sale.Offer != null && passes.Count > 0);
        if (sale.Node.ActiveSelf)
            sale.Init(passes);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>Asks whether to buy something that costs less than usual, with a bill that says why.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupMallConsume")]
[Until(Stay.Page)]
public class UIPopupMallConsume : MallQuestion<UIPopupMallConsume>
{
    public Text txtGoodTitle, textGoodCost;
    public UIMallSaleDetails Row;
    public Node Content;

    readonly List<UIMallSaleDetails> _rows = [];

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Row.Node.SetActive(false);
    }

    protected override void ShowOffer(MallConsume offer, int price)
    {
        txtGoodTitle.Content = $"{offer.goodsData!.Name} X{BuyCount}";
        textGoodCost.Content = ((long)BuyCount * offer.OriginalPrice).ToGroupedString();
        var bill = offer.Reductions(BuyCount).ToList();
        while (_rows.Count < bill.Count)
            _rows.Add(Row.Node.Copy(Content).Get<UIMallSaleDetails>()!);
        for (var i = 0; i < _rows.Count; i++)
        {
            _rows[i].Node.SetActive(i < bill.Count);
            if (i < bill.Count)
                _rows[i].InitUI(bill[i].Reason, bill[i].Amount, offer.consumeData!);
        }
    }
}

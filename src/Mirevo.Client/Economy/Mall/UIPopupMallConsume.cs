namespace Mirevo.Client.Economy;

/// <summary>Asks whether to buy something that costs less than usual, with a bill that says why.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupMallConsume")]
[Until(Stay.Page)]
public class UIPopupMallConsume : MallQuestion<UIPopupMallConsume>
{
    public Text txtGoodTitle, textGoodCost;
    public UIMallSaleDetails Row;
    public Node Content;

    [Authored] Image _picTotal;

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
        _picTotal.SetSpriteDynamic(offer.consumeData!.ModelRes);
        _rows.ShowFor([.. offer.Reductions(BuyCount)], Row, Content,
            (row, reduction) => row.InitUI(reduction.Reason, reduction.Amount, offer.consumeData!));
    }
}

/*
 * Shows an offer's price text and buys that offer on a click. The handler reads _offer at that
 * moment, so InitUI can swap offers without registering again.
 */
namespace Mirevo.Client.Economy;

/// <summary>The price of an offer in real money.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallMoneyBtn")]
public class UIMallMoneyBtn : UILink
{
    public Text txtPrice;

    MallGoods? _offer;

    public override void Initialize() => SetClickEvent(() => _offer?.BuyMallGoods());

    public void InitUI(MallGoods offer)
    {
        DoInitIfDont();
        _offer = offer;
        txtPrice.Content = offer.GetPriceByPrivatePara;
    }
}

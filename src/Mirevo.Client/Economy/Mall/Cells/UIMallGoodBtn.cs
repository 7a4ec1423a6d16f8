namespace Mirevo.Client.Economy;

/// <summary>One of two prices in a cell of the mall: that of a single piece.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallGoodBtn")]
public class UIMallGoodBtn : UIMallBaseBtn
{
    protected override bool IsOffered(MallConsume offer) => true;

    protected override (int Price, int Before) PriceOf(MallConsume offer, int count) => (offer.CurSellPrice, offer.CurSellPrice);
}

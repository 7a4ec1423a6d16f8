namespace Mirevo.Client.Economy;

/// <summary>Buys as many at once as it takes for a reduction.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallSaleBtn")]
public class UIMallSaleBtn : UIMallBaseBtn
{
    protected override int PiecesSold => _mallConsume?.MoneyOffCount ?? 0;

    protected override bool IsOffered(MallConsume offer) => offer.MoneyOffCount > 0 && base.IsOffered(offer);
}

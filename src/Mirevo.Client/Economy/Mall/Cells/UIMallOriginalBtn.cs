namespace Mirevo.Client.Economy;

/// <summary>The price of an offer with everything that comes off.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallOriginalBtn")]
public class UIMallOriginalBtn : UIMallBaseBtn
{
    protected override bool IsOffered(MallConsume offer) => base.IsOffered(offer) && offer.IsShow;
}

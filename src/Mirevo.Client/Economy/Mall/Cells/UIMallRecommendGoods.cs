namespace Mirevo.Client.Economy;

/// <summary>A recommended offer: a wide card with all its prices.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallRecommendGoods")]
public class UIMallRecommendGoods : UIMallGoods
{
    protected override bool HasReductions => true;
}

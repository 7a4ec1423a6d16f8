namespace Mirevo.Client.Economy;

/// <summary>A recommended offer: a wide card with all its prices.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallRecommendGoods")]
public class UIMallRecommendGoods : UIMallGoods
{
    protected override bool HasReductions => true;

    /// <summary>What can't be bought any more isn't recommended either, so the page is laid out anew.</summary>
    protected override void OnStateChanged(MallGoods goods)
    {
        base.OnStateChanged(goods);
        if (goods.State != OfferState.ForSale)
            BagDataMgr.Instance.NotifyDataChange();
    }
}

namespace Mirevo.Client.Economy;

/// <summary>A recommended offer: a wide card with all its prices.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallRecommendGoods")]
public class UIMallRecommendGoods : UIMallGoods
{
    /// <summary>A ribbon that says whether it is a figure or a board. Other things have none.</summary>
    public Image picTag;

    protected override bool HasReductions => true;

    public override void InitUI(MallGoods? goods)
    {
        base.InitUI(goods);
        var ribbon = (goods?.ResGoodData ?? goods?.GoodsData)?.Type switch
        {
            ITEMTYPE.ChessPlayerModel or ITEMTYPE.ChessSkin => "ui_sc_hw1",
            ITEMTYPE.Scene => "ui_sc_hw2",
            _ => "",
        };
        picTag.Node.SetActive(ribbon != "");
        if (ribbon != "")
            picTag.SetSpriteDynamic(ribbon);
    }

    /// <summary>What can't be bought any more isn't recommended either, so the page is laid out anew.</summary>
    protected override void OnStateChanged(MallGoods goods)
    {
        base.OnStateChanged(goods);
        if (goods.State != OfferState.ForSale)
            BagDataMgr.Instance.NotifyDataChange();
    }
}

namespace Mirevo.Client.Economy;

/// <summary>Presents an offer of the mall on the stage, with its prices.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIHallMallAwardShow")]
[Until(Stay.Page)]
public class UIHallMallAwardShow : ContentPage<UIHallMallAwardShow, HallMallAwardState, MallGoods>
{
    public GoodsShow Show;
    public MallOfferPanel Panel;

    MallGoods? _mallGoods;

    /// <param name="arg">An offer, or goods.</param>
    public static void OpenUI(object? arg = null)
    {
        if (arg is uint and not 0 && UIHallMall.Find((uint)arg) is { } goods)
            OpenUIByMallGoods(goods);
        else if (arg != null)
            UIPopupTips.ShowLocalized("HallMall_26");
    }

    /// <summary>Every kind of goods has its own preview.</summary>
    /// <param name="goodsData">Chosen among the contents of a chest.</param>
    public static void OpenUIByMallGoods(MallGoods? mallGoods, GoodsData? goodsData = null)
    {
        if (mallGoods?.MallGoodsData == null)
            UIPopupTips.ShowLocalized("HallMall_26");
        else if (mallGoods.GoodsData.Type == ITEMTYPE.Scene || mallGoods is { IsCard: true, ResGoodData.Type: ITEMTYPE.Scene })
            UIHallMallScenePreview.OpenUI(mallGoods);
        else if (mallGoods.GoodsData is GoodsDataBox { GetAllRandChestAward.Count: > 0 })
        {
            UIHallRandomBox.clickData = goodsData;
            UIHallRandomBox.OpenUI(mallGoods);
        }
        else
            HallMallAwardState.Enter(mallGoods);
    }

    public override void InitUI(MallGoods goods)
    {
        _mallGoods = goods;
        Show.Show(goods.GoodsData);
        Panel.InitUI(goods);
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        if (_mallGoods != null)
            InitUI(_mallGoods);
    }
}

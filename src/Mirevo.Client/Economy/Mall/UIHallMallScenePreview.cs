namespace Mirevo.Client.Economy;

/// <summary>Presents a board that the mall sells: the whole window looks at it, as in a match.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIHallMallScenePreview")]
[Until(Stay.Page)]
public class UIHallMallScenePreview : BoardPage<UIHallMallScenePreview, HallMallSceneState>, IScreen<UIHallMallScenePreview>
{
    public UIMallGoodsItemDes Des;
    public Node Prices, picOwned, btnUse;

    MallGoods? _mallGoods;
    MallPrices? _prices;

    protected override GoodsData? Board => _mallGoods?.ResGoodData ?? _mallGoods?.GoodsData;

    public static void OpenUI(MallGoods? mallGoods)
    {
        if (mallGoods != null)
            HallState.Instance.Fsm.EnterState(HallMallSceneState.Name, mallGoods);
    }

    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (HasInstance && arg is MallGoods goods)
            Instance.InitUI(goods);
    }

    public void InitUI(MallGoods goods)
    {
        _mallGoods = goods;
        ShowBoard();
        UpdateMallBtnState();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        _prices = new MallPrices(Prices);
    }

    public void Use() => BagDataMgr.Instance.UsePopupwards(_mallGoods?.GoodsData);

    protected override void OnVisable()
    {
        base.OnVisable();
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateMallBtnState);
        When(BagDataMgr.Instance.GoodsUsingDlg, _ => UpdateMallBtnState());
    }

    void UpdateMallBtnState()
    {
        if (_mallGoods is not { } offer)
            return;
        Des.InitUI(offer.GoodsData, offer);
        var canBuy = MallGoods.CanRepeatedBuy(offer.MallGoodsData, offer.GoodsData);
        _prices!.Show(canBuy && offer.IsShow ? offer : null, hasReductions: true);
        picOwned.SetActive(!canBuy);
        btnUse.SetActive(!canBuy && BagDataMgr.Instance.NeedPopupwardsShow(offer.GoodsData, debug: false));
    }
}

public class HallMallSceneState : ScreenState<HallMallSceneState, UIHallMallScenePreview>;

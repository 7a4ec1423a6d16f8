namespace Mirevo.Client.Economy;

/// <summary>Presents an offer of the mall on the stage, with its prices.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIHallMallAwardShow")]
[Until(Stay.Page)]
public class UIHallMallAwardShow : MallPage<UIHallMallAwardShow, HallMallAwardState>, IScreen<UIHallMallAwardShow>
{
    public GoodsShow Show;
    public UIMallGoodsItemDes Des;
    public Node Prices, picOwned, btnUse;
    public Text btnUseTxt;

    MallGoods? _mallGoods;
    MallPrices? _prices;

    /// <param name="arg">An offer, or goods.</param>
    public static void OpenUI(object? arg = null)
    {
        if (arg is uint and not 0 && UIHallMall.Find((uint)arg) is { } goods)
            OpenUIByMallGoods(goods);
        else if (arg != null)
            UIPopupTips.ShowLocalized("HallMall_26");
    }

    /// <summary>Every kind of goods has its own preview.</summary>
    public static void OpenUIByMallGoods(MallGoods? mallGoods)
    {
        if (mallGoods?.MallGoodsData == null)
            UIPopupTips.ShowLocalized("HallMall_26");
        else if (mallGoods.GoodsData.Type == ITEMTYPE.Scene || mallGoods is { IsCard: true, ResGoodData.Type: ITEMTYPE.Scene })
            UIHallMallScenePreview.OpenUI(mallGoods);
        else if (mallGoods.GoodsData is GoodsDataBox { GetAllRandChestAward.Count: > 0 })
            UIHallRandomBox.OpenUI(mallGoods);
        else
            HallState.Instance.Fsm.EnterState(HallMallAwardState.Name, mallGoods);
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
        Show.Show(goods.ResGoodData ?? goods.GoodsData);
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
        if (_mallGoods != null)
            InitUI(_mallGoods);
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateMallBtnState);
        When(BagDataMgr.Instance.GoodsUsingDlg, _ => UpdateMallBtnState());
    }

    /// <summary>What the player has can be put on right here.</summary>
    void UpdateMallBtnState()
    {
        if (_mallGoods is not { } offer)
            return;
        Des.InitUI(offer.GoodsData, offer);
        var canBuy = MallGoods.CanRepeatedBuy(offer.MallGoodsData, offer.GoodsData);
        _prices!.Show(canBuy && offer.IsShow ? offer : null, hasReductions: true);
        picOwned.SetActive(!canBuy);
        btnUse.SetActive(!canBuy && BagDataMgr.Instance.NeedPopupwardsShow(offer.GoodsData, debug: false));
        btnUseTxt.Content = BagDataMgr.Instance.GetPopupwardsBtnWords(offer.GoodsData);
    }
}

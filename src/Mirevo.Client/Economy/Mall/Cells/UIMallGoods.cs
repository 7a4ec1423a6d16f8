namespace Mirevo.Client.Economy;

/// <summary>An offer on a page of the mall. A click on its picture shows it large.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallGoods")]
public class UIMallGoods : UILink
{
    const float FirstLook = .5f, Every = 1;

    public Image imgQuality, imgIcon, imgIcon2;
    public Text txtName, textCount, textTime, txtBuyCount;
    public Node Prices, picOwned, picClosed, picTime, picLimit, goSkinMask, picTrial;
    public Node?[] Tags = [];

    MallGoods? _goods;
    MallPrices? _prices;
    GrayGraphics? _gray;

    /// <summary>Offers reductions for several pieces, too.</summary>
    protected virtual bool HasReductions => false;

    public override void Initialize()
    {
        _prices = new MallPrices(Prices);
        _gray = Get<GrayGraphics>();
    }

    public void OnClickGoods() => UIHallMallAwardShow.OpenUIByMallGoods(_goods);

    public void TellOwned() => UIPopupTips.ShowLocalized("Store_Owned_WindowContent_1");

    public void TellClosed() => UIPopupTips.ShowLocalized("HallMall_26");

    public virtual void InitUI(MallGoods? goods)
    {
        if (goods == null)
            return;
        DoInitIfDont();
        _goods = goods;
        var canBuy = MallGoods.CanRepeatedBuy(goods.MallGoodsData, goods.GoodsData);
        _prices!.Show(canBuy && goods.IsShow ? goods : null, HasReductions);
        picOwned.SetActive(!canBuy);
        picClosed.SetActive(canBuy && goods.IsShowDown);
        txtName.Content = goods.GoodsData.Name;
        imgQuality.SetSpriteDynamic($"ui-sc-pzk{(int)goods.GoodsData.Quality}");
        ShowPicture(goods);
        UpdateUI();
    }

    /// <summary>What changes with the time.</summary>
    public void UpdateUI()
    {
        if (_goods is not { MallGoodsData.MallGoods: { } row } goods)
            return;
        var canBuy = MallGoods.CanRepeatedBuy(goods.MallGoodsData, goods.GoodsData);
        _gray?.SetGray(!goods.IsShow);
        (textCount.Content, var count) = ($"X{goods.GoodsData.Count:N0}", goods.GoodsData.Count);
        goSkinMask.SetActive(count > 1);
        var isLimited = goods.IsShow && row.SellCountLimit != 0 && canBuy;
        picLimit.SetActive(isLimited);
        if (isLimited)
            txtBuyCount.Content = goods.LimitText;
        var left = goods is { IsShow: true, IsSale: true } ? goods.GetUpdateTime : "";
        picTime.SetActive(left != "");
        textTime.Content = left;
        for (var i = 0; i < Tags.Length; i++)
            Tags[i]?.SetActive(goods.IsShow && goods.StateFlag == i + 1);
    }

    /// <summary>Cells of a page don't all look at the clock in the same frame.</summary>
    protected override void HookEnable() => CallRepeating(nameof(UpdateUI), Rand.Shared.Range(FirstLook, Every), Every);

    protected override void HookDisable() => CancelCalls();

    void ShowPicture(MallGoods goods)
    {
        var shown = goods.IsCard ? goods.ResGoodData! : goods.GoodsData;
        var isLarge = shown.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene or ITEMTYPE.ChessSkin;
        imgIcon.Node.SetActive(!isLarge);
        imgIcon2.Node.SetActive(isLarge);
        (isLarge ? imgIcon2 : imgIcon).SetSpriteDynamic(shown.GetSpriteName(isLarge ? eSpriteSizeType.Big : eSpriteSizeType.Null));
        picTrial.SetActive(goods.IsCard);
    }
}

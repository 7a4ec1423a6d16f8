namespace Mirevo.Client.Economy;

/// <summary>An offer on a page of the mall. A click on its picture shows it large.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallGoods")]
public class UIMallGoods : UILink
{
    const float FirstLook = .5f, Every = 1;

    public Image imgQuality, imgIcon, imgIcon2;
    public Text txtName, textCount, textTime;

    /// <summary>In the corner: how often it can be bought, or the hero whom it fits.</summary>
    public Text txtBuyCount;
    public Node Prices, picOwned, picClosed, picAccess, picTime, picLimit, goSkinMask, picTrial;
    public Node?[] Tags = [];

    /// <summary>A board fills wide cards.</summary>
    [Optional] public Image? Board;

    /// <summary>Lies over the corners of the board's picture.</summary>
    [Optional] public Image? Rim;

    MallGoods? _goods;
    (OfferState, bool IsSale, uint Bought) _shown;
    MallPrices? _prices;
    GrayGraphics? _gray;
    OfferClock _clock;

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

    public void FindOut() => UIPopupGoodAccess.OpenUI(_goods?.GoodsData, mallGo: true, showTips: false, nameof(UIHallMall), 0, null);

    public virtual void InitUI(MallGoods? goods)
    {
        if (goods == null)
            return;
        DoInitIfDont();
        _goods = goods;
        var state = goods.State;
        _shown = Look(goods);
        _prices!.Show(state == OfferState.ForSale ? goods : null, HasReductions);
        picOwned.SetActive(state == OfferState.Owned);
        picClosed.SetActive(state == OfferState.TakenDown);
        picAccess.SetActive(state == OfferState.NoPrice);
        txtName.Content = goods.GoodsData.Name;
        imgQuality.SetSpriteDynamic($"ui-sc-pzk{(int)goods.GoodsData.Quality}");
        Rim.SetSpriteDynamic($"ck_border_qua_{(int)goods.GoodsData.Quality}");
        ShowPicture(goods);
        _gray?.SetGray(!goods.IsShow || state == OfferState.Owned);
        textCount.Content = $"X{goods.GoodsData.Count:N0}";
        goSkinMask.SetActive(goods.GoodsData.Count > 1);
        goods.ShowBadge(Tags);
        txtBuyCount.Content = goods.IsShow && LimitOf(goods) is { Length: > 0 } limit ? limit
            : goods.GoodsData.Presented is GoodsDataChessPieces skin ? skin.Wearer : "";
        picLimit.SetActive(txtBuyCount.Content != "");
        UpdateUI();
    }

    /// <summary>What changes with the time.</summary>
    public void UpdateUI()
    {
        if (_goods is not { } goods)
            return;
        if (_shown != Look(goods))
        {
            OnStateChanged(goods);
            return;
        }
        _clock.Show(goods.IsShow ? EndOf(goods) : 0, textTime, picTime);
    }

    /// <summary>How often the player has bought it, of how often that is allowed; empty without a limit.</summary>
    protected virtual string LimitOf(MallGoods goods) => goods.LimitText;

    /// <summary>Until when the sale is counted down, in server time; 0 for none.</summary>
    protected virtual long EndOf(MallGoods goods) => goods.IsSale ? goods.NextChange : 0;

    /// <summary>A sale has begun or ended, purchases are counted anew, or the offer has left the shelf.</summary>
    protected virtual void OnStateChanged(MallGoods goods) => InitUI(goods);

    /// <summary>Cells of a page don't all look at the clock in the same frame.</summary>
    protected override void HookEnable() => Repeat(UpdateUI, Rand.Shared.Range(FirstLook, Every), Every);

    static (OfferState, bool IsSale, uint Bought) Look(MallGoods goods) =>
        (goods.State, goods.IsSale, goods.MallGoodsData is { } record ? PurchasePeriod.Bought(record) : 0);

    void ShowPicture(MallGoods goods)
    {
        var shown = goods.IsCard ? goods.ResGoodData! : goods.GoodsData;
        var isLarge = shown.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene or ITEMTYPE.ChessSkin;
        var picture = shown.Type == ITEMTYPE.Scene && Board != null ? Board : isLarge ? imgIcon2 : imgIcon;
        foreach (var image in (ReadOnlySpan<Image?>)[imgIcon, imgIcon2, Board])
            image?.Node.SetActive(image == picture);
        picture.SetSpriteDynamic(shown.GetSpriteName(isLarge ? eSpriteSizeType.Big : eSpriteSizeType.Null));
        picTrial.SetActive(goods.IsCard);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>Beside the preview of an offer: what it is, with its prices; or how to put it on, if the player has it.</summary>
public class MallOfferPanel : UILink
{
    public UIMallGoodsItemDes Des;
    public Node Prices, picOwned, picClosed, btnUse, btnAccess, InUse;
    public Text btnUseTxt;

    MallPrices _prices;
    MallGoods? _offer;

    public override void Initialize() => _prices = new MallPrices(Prices);

    public void Use() => BagDataMgr.Instance.UsePopupwards(_offer?.GoodsData);

    public void FindOut() => UIPopupGoodAccess.OpenUI(_offer?.GoodsData, mallGo: true, showTips: true, nameof(UIHallMall), 0, null);

    public void InitUI(MallGoods offer)
    {
        DoInitIfDont();
        _offer = offer;
        UpdateMallBtnState();
    }

    protected override void HookEnable()
    {
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateMallBtnState);
        When(BagDataMgr.Instance.GoodsUsingDlg, _ => UpdateMallBtnState());
    }

    void UpdateMallBtnState()
    {
        if (_offer is not { } offer)
            return;
        Des.InitUI(offer.GoodsData, offer);
        var state = offer.State;
        var isUsed = state == OfferState.Owned && BagUse.IsUsed(offer.GoodsData);
        _prices.Show(state == OfferState.ForSale ? offer : null, hasReductions: true);
        picOwned.SetActive(state == OfferState.Owned && !isUsed);
        picClosed.SetActive(state == OfferState.TakenDown);
        btnAccess.SetActive(state == OfferState.NoPrice);
        InUse.SetActive(isUsed);
        btnUse.SetActive(state == OfferState.Owned && !isUsed && BagDataMgr.Instance.NeedPopupwardsShow(offer.GoodsData, debug: false));
        btnUseTxt.Content = BagDataMgr.Instance.GetPopupwardsBtnWords(offer.GoodsData);
    }
}

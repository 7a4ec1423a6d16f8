namespace Mirevo.Client.Economy;

/// <summary>An offer of the pass's shop.</summary>
public class UIBPShopItem : UILink
{
    const int CountSize = 25;

    public Text TxtName, BuyTypeText, TxtBtnBuy;

    /// <summary>The currency, and the ground in the colour of the quality.</summary>
    public Image ImgBuyType, BtnBg;

    /// <summary>Place of the cell. Chests stand there without one if they have a ground of their own.</summary>
    public Node ItemParent;
    public Image BoxBg, BoxIcon;

    /// <summary>Grey until the player's pass has the level for it.</summary>
    public GrayGraphics BtnBuy;
    public Node ExchangeLimitText, LockObj;

    /// <summary>Around the offer that is shown in large.</summary>
    public Node EffectGo;

    UIGoodsItem? _goodsItem;
    BPShopData? _shopData;

    public void Fill(BPShopData offer)
    {
        DoInitIfDont();
        _shopData = offer;
        ShowPicture(offer);
        EffectGo.SetActive(offer.GoodsData != null && BattlePassportMgr.Instance.GetSelectAward() == offer.GoodsData);
        (TxtName.Content, BuyTypeText.Content, TxtBtnBuy.Content) =
            (offer.GoodsData?.Name ?? "", offer.StateText, $"{offer.Consume.Count}");
        ImgBuyType.SetSpriteDynamic(GoodsData.Create(offer.Consume.Id, 0)?.GetSpriteName(eSpriteSizeType.Null));
        LockObj.SetActive(!offer.IsUnlock);
        BtnBuy.Node.SetActive(offer.Left > 0);
        BtnBuy.SetGray(!offer.IsUnlock);
        ExchangeLimitText.SetActive(offer.Left == 0);
    }

    public void OnClickItem()
    {
        if (_shopData is { } offer)
            BattlePassportMgr.Instance.SelectOffer(offer);
    }

    public void OnClickBuyBtn()
    {
        if (_shopData is not { } offer)
            return;
        if (!offer.IsUnlock)
            UIPopupTips.ShowLocalized("BattlePassport_Shop_2");
        else if (offer.Left == 0)
            UIPopupTips.ShowLocalized("BattlePassport_Shop_3");
        else
            UIPopupPassportExchange.Show(offer);
    }

    void ShowPicture(BPShopData offer)
    {
        BtnBg.SetSpriteDynamic($"ui_qszs_zhongdi{(int)(offer.GoodsData?.Quality ?? default)}");
        var isBox = offer.GoodsData is { Type: ITEMTYPE.RandChest } && BoxBg.SetSpriteDynamic([$"Randbox_{offer.GoodsData.ID}"]);
        BoxBg.Node.SetActive(isBox);
        BoxIcon.Node.SetActive(isBox);
        ItemParent.SetActive(!isBox);
        if (isBox)
            BoxIcon.SetSpriteDynamic(offer.GoodsData!.GetSpriteName(eSpriteSizeType.Null));
        else
            UIGoodsItem.ShowAt(ref _goodsItem, ItemParent, offer.GoodsData, _ => OnClickItem())?.SetCountSize(CountSize);
    }
}

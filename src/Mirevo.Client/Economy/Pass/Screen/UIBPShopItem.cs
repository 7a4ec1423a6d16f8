namespace Mirevo.Client.Economy;

/// <summary>An offer of the pass's shop.</summary>
public class UIBPShopItem : UILink
{
    public Text TxtName, BuyTypeText, TxtBtnBuy;
    public Image ImgBuyType;

    /// <summary>Place of the picture.</summary>
    public Node ItemParent;
    public Node BtnBuy, ExchangeLimitText, LockObj;

    /// <summary>Around the offer that is shown in large.</summary>
    public Node EffectGo;

    UIGoodsItem? _goodsItem;
    BPShopData? _shopData;

    public void Fill(BPShopData offer)
    {
        DoInitIfDont();
        _shopData = offer;
        UIGoodsItem.ShowAt(ref _goodsItem, ItemParent, offer.GoodsData, _ => OnClickItem());
        EffectGo.SetActive(offer.GoodsData != null && BattlePassportMgr.Instance.GetSelectAward() == offer.GoodsData);
        (TxtName.Content, BuyTypeText.Content, TxtBtnBuy.Content) =
            (offer.GoodsData?.Name ?? "", offer.StateText, $"{offer.Consume.Count}");
        ImgBuyType.SetSpriteDynamic(GoodsData.Create(offer.Consume.Id, 0)?.GetSpriteName(eSpriteSizeType.Null));
        LockObj.SetActive(!offer.IsUnlock);
        BtnBuy.SetActive(offer.Left > 0);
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
}

namespace Mirevo.Client.Economy;

/// <summary>Offers that the mall sells together, such as one thing for several lengths of time.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupTeamMall")]
[Until(Stay.Page), With<UIHallMall>]
public class UIPopupTeamMall : UIClosableMenu<UIPopupTeamMall>
{
    const float Every = 1;

    public UIMallMoreItem UIMallMoreItem;
    public Node panle, Prices, Content, picShop, picShopTemp;
    public Text txtName, textDes, textbuyCount, textChangeTime;

    readonly List<UIMallMoreItem> _rows = [];
    MallPrices _prices;
    UIGoodsItem? _cell;
    MallGoods? _curMallGoods;
    OfferClock _clock;

    public static void OpenUI(MallConsume mallConsume)
    {
        if (BagDataMgr.Instance.GetMallGoodsDataById(mallConsume.MallId, mallGoodId: true) is not { } offer)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.UpdateContent(offer);
    }

    public void UpdateContent(MallGoods offer)
    {
        _curMallGoods = offer;
        UIGoodsItem.ShowAt(ref _cell, panle, offer.GoodsData)?.SetShowCount(bShow: false, null);
        (txtName.Content, textDes.Content) = (offer.GoodsData.Name, offer.GoodsData.Des);
        txtName.Color = GlobalConfig.Instance.GetQualityColor((int)offer.GoodsData.Quality);
        _prices.Show(offer, hasReductions: true);
        var group = BagDataMgr.Instance.GetTeamMallGoodsByGroup(offer.MallGoodsData!.MallGoods.GroupId)
            .OrderByDescending(other => other.isSort).ThenByDescending(other => other.Sort).ToList();
        _rows.ShowFor(group, UIMallMoreItem, Content, (row, member) =>
        {
            member.IsChoose = member.MallId == offer.MallId;
            row.InitUI(member, UpdateContent);
        });
        ShowLimit(offer);
        UpdateUI();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(MallPurchase.Ended, Close);
        UIMallMoreItem.Node.SetActive(false);
        _prices = new MallPrices(Prices);
        CallRepeating(UpdateUI, Every, Every);
    }

    void UpdateUI()
    {
        if (_curMallGoods is { } offer && _clock.Show(offer.NextChange, textChangeTime, picShopTemp))
            ShowLimit(offer); // it may begin anew
    }

    void ShowLimit(MallGoods offer)
    {
        textbuyCount.Content = offer.LimitText;
        picShop.SetActive(textbuyCount.Content != "");
    }
}

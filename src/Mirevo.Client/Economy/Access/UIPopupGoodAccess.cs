namespace Mirevo.Client.Economy;

/// <summary>Leads to where something can be got: straight there if it is a single place, otherwise the player chooses.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupGoodAccess")]
[Until(Stay.Page)]
public class UIPopupGoodAccess : UIClosableMenu<UIPopupGoodAccess>
{
    public Text txtName, txtLimit;
    public Node Cell, Prices, Content;
    public UIGoodAccessItem UIGoodAccessItem;

    readonly List<UIGoodAccessItem> _items = [];
    UIGoodsItem? _cell;
    MallPrices _prices;
    Action? _accessClick;
    string _skipMainName = "";
    uint _attachType;

    public static bool IsOpen => true;

    /// <param name="mallGo">Also for what the player has.</param>
    /// <param name="showTips">Says so if there is no place.</param>
    /// <param name="SkipMainName">The window that asks.</param>
    /// <param name="AccessClick">Called before the player is led away by a choice.</param>
    public static void OpenUI(GoodsData? goodsData, bool mallGo, bool showTips, string SkipMainName, uint attachType, Action? AccessClick)
    {
        if (goodsData == null)
            return;
        var isOwned = BagDataMgr.Instance.GetGoodsData(goodsData.ID, goodsData.InstanceId) is { Count: > 0, ExpireTime: 0 };
        List<SkipAccessData> sources = isOwned && !mallGo ? [] : GoodsSources.Of(goodsData);
        if (sources.Count > 1)
        {
            ShowPopup();
            if (HasInstance)
                Instance.InitUI(goodsData, sources, SkipMainName, attachType, AccessClick);
        }
        else if (sources is [var single])
        {
            GoodsSources.Go(single);
            FunctionSkip.SetGoodDataClickEvent(SkipMainName, attachType, single);
        }
        else if (showTips)
            UIPopupTips.ShowLocalized("Item_GettingThings_TipsContent_1");
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        UIGoodAccessItem.Node.SetActive(false);
        _prices = new MallPrices(Prices);
        When(BagDataMgr.Instance.LoginDlg, Close);
        When(BagDataMgr.Instance.BoughtDlg, OnBought);
    }

    void InitUI(GoodsData goods, List<SkipAccessData> sources, string window, uint page, Action? leaving)
    {
        (_skipMainName, _attachType, _accessClick) = (window, page, leaving);
        UIGoodsItem.ShowAt(ref _cell, Cell, goods)?.SetShowCount(bShow: false, null);
        (txtName.Content, txtName.Color) = (goods.Name, GlobalConfig.Instance.GetQualityColor((int)goods.Quality));
        var offer = BagDataMgr.Instance.GetMallGoodsDataById(goods.ID, mallGoodId: false);
        _prices.Show(offer, hasReductions: false);
        txtLimit.Content = offer?.LimitText ?? "";
        _items.ShowFor(sources, UIGoodAccessItem, Content, (item, source) => item.InitUI(source, OnAccessClick));
    }

    void OnAccessClick(SkipAccessData source)
    {
        _accessClick?.Invoke();
        Close();
        GoodsSources.Go(source);
        FunctionSkip.SetGoodDataClickEvent(_skipMainName, _attachType, source);
    }

    void OnBought((uint, CSRspBuyMallGoods) purchase) => Close();
}

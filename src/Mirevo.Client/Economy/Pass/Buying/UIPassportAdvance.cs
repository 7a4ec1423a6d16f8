namespace Mirevo.Client.Economy;

/// <summary>A paid pass on a card: what it brings, what it unlocks now, and its price.</summary>
public class UIPassportAdvance : UILink
{
    public Text TxtTitleDan, TxtDiscountAmount, TxtCurrentPrice, TxtOriginalCost, TxtAwradTips;
    public Image ImgCurrency, ImgBg, ImgHero;
    public UIPassportPrivilege UIPassportPrivilege;
    public Node GoDiscountAmount;
    public UIBuyBPItem RealMoney;
    public UICommonDiscountItem UICommonDiscountItem;

    /// <summary>Contain the awards that it unlocks.</summary>
    public Node Awards, AwardList;

    readonly List<UIGoodsItem> _cells = [];

    /// <summary>Null if the card sells nothing.</summary>
    public PassportData? PassportData { get; private set; }

    public void OnPayClick() => BattlePassportMgr.Instance.CheckIsShowRecommend(PassportData);

    /// <param name="type">Null hides the card; so does a pass that the player owns.</param>
    public void InitUI(PassportTypeData? type)
    {
        DoInitIfDont();
        var manager = BattlePassportMgr.Instance;
        PassportData = type == null || manager.GetIsBuyByTypeId(type.TypeId) ? null : manager.GetBattlePassportDataByTypeID(type.TypeId);
        Node.SetActive(PassportData != null);
        if (PassportData is not { } pass)
            return;
        TxtTitleDan.Content = Localization.GetText($"BattlePass_PlanName_GeneralName_{pass.TypeId}");
        ImgBg.SetSpriteDynamic($"ui_gmqszs_db_type_{pass.TypeId}");
        ImgHero.SetSpriteDynamic($"ui_gmqszs_juese_type_{pass.TypeId}");
        UIPassportPrivilege.SetCountent(pass);
        ShowPrice(manager.PriceOf(pass));
        UICommonDiscountItem.SetCountent(DEDUCTIONTYPE.Passport, pass);
        RealMoney.Init(pass);
        var awards = manager.GetUnlckLvAwards(pass.TypeId, out var isImmediately);
        AwardList.SetActive(awards.Count > 0);
        TxtAwradTips.Content = isImmediately
            ? Localization.GetText("BattlePass_BuyBP_UIContent_1")
            : Localization.GetText("BattlePass_BuyBP_UIContent_2", type!.ShowAwardLevelLimit);
        _cells.ShowFor(awards, Awards);
    }

    void ShowPrice(PassPrice price)
    {
        GoDiscountAmount.SetActive(price.IsOnSale);
        TxtOriginalCost.Node.SetActive(price.IsReduced);
        (TxtDiscountAmount.Content, TxtOriginalCost.Content, TxtCurrentPrice.Content) =
            (price.SaleText, $"{price.Full:N0}", $"{price.Now:N0}");
        ImgCurrency.SetSpriteDynamic(price.Currency);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>A paid pass on a card: what it brings, what it unlocks now, and its price.</summary>
public class UIPassportAdvance : UILink
{
    public Text TxtTitleDan, TxtDiscountAmount, TxtCurrentPrice, TxtOriginalCost, TxtAwradTips;

    /// <summary>Names a thing that comes with it.</summary>
    public Text TxtTips1;
    public Image ImgCurrency, ImgBg, ImgHero;

    /// <summary>The ribbon behind the name, the mark of the type, and the ground of the awards.</summary>
    public Image ImgTitleDan, ImgTitle, ImgAwardBg;
    public UIPassportPrivilege UIPassportPrivilege;
    public Node GoDiscountAmount;

    /// <summary>Grey if another pass has to be bought first.</summary>
    public GrayGraphics BtnBuy;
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
        SetBg(pass.TypeId, manager.Period);
        UIPassportPrivilege.SetCountent(pass);
        ShowPrice(manager.PriceOf(pass));
        UICommonDiscountItem.SetCountent(DEDUCTIONTYPE.Passport, pass);
        var awards = manager.GetUnlckLvAwards(pass.TypeId, out var isImmediately);
        AwardList.SetActive(awards.Count > 0);
        TxtAwradTips.Content = isImmediately
            ? Localization.GetText("BattlePass_BuyBP_UIContent_1")
            : Localization.GetText("BattlePass_BuyBP_UIContent_2", type!.ShowAwardLevelLimit);
        _cells.ShowFor(awards, Awards);
        ShowBonus(pass);
        BtnBuy.SetGray(!manager.GetIsUnlockBuy(pass.TypeId, out _));
    }

    /// <summary>A period can have pictures of its own.</summary>
    void SetBg(uint type, uint period)
    {
        ImgBg.SetSpriteDynamic([$"ui_gmqszs_db_type_{type}", "panel_tide"]);
        ImgAwardBg.SetSpriteDynamic([$"ui_gmqszs_bg_award_{type}"]);
        ImgTitleDan.SetSpriteDynamic([$"ui_gmqszs_piaodai_type_{type}"]);
        ImgHero.SetSpriteDynamic([$"ui_gmqszs_juese_type_{type}_{period}", $"ui_gmqszs_juese_type_{type}"]);
        ImgTitle.SetSpriteDynamic([$"ui_gmqszs_bg_type_{type}_{period}", $"ui_gmqszs_bg_type_{type}"]);
    }

    void ShowBonus(PassportData pass)
    {
        var bonus = GoodsData.Create(pass.Awards.FirstOrDefault()?.Id ?? 0, 0);
        TxtTips1.Node.SetActive(bonus != null);
        if (bonus != null)
            TxtTips1.Content = Localization.GetText("BattlePass_BuyBP_UIContent_3", bonus.Name)
                + (pass.Awards.Count > 1 ? $" ({Localization.GetText("BattlePass_BuyBP_UIContent_4")}" : "");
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

namespace Mirevo.Client.Economy;

/// <summary>
/// The pass in parts: a tab for each group of levels, and its offers. The second one, if there is one, takes more at once.
/// </summary>
public class UIPassportAdvanceSegment : UILink
{
    /// <summary>Template of the tabs.</summary>
    public PnlBuySegmentItem PnlBuySegmentItem;
    public Node PnlMenuRoot;

    /// <summary>Grey if another part has to be bought first.</summary>
    public GrayGraphics BtnBuyAll;
    public UIPassportAdvance Offer;
    public Text TxtBuyAll;
    public UIBuyBtn AllPrice;
    public UICommonDiscountItem UICommonDiscountItem2;

    readonly List<PnlBuySegmentItem> _menuItems = [];
    List<PassportTypeData> _group = [];

    public override void Initialize() => PnlBuySegmentItem.Node.SetActive(false);

    public void BuyAll() =>
        BattlePassportMgr.Instance.CheckIsShowRecommend(BattlePassportMgr.Instance.GetBattlePassportDataByTypeID(_group[1].TypeId));

    /// <summary>First the part after those that the player has.</summary>
    public void InitUI()
    {
        DoInitIfDont();
        var groups = BattlePassportMgr.Instance.PassportTypeSegmentDic;
        Node.SetActive(groups.Count > 0);
        if (groups.Count == 0)
            return;
        _group = BattlePassportMgr.Instance.GetNextSegmentViewList() is { Count: > 0 } next ? next : groups.GetAt(0).Value;
        Show();
    }

    void Show()
    {
        var groups = BattlePassportMgr.Instance.PassportTypeSegmentDic;
        _menuItems.ShowFor([.. groups], PnlBuySegmentItem, PnlMenuRoot, (tab, group) => tab.SetItem(
            Localization.GetText($"BattlePass_PlanName_GeneralName_{group.Value[0].TypeId}"), (int)group.Key, Choose,
            group.Value == _group, group.Value[0].TypeId));
        Offer.InitUI(_group[0]);
        var all = _group.Count > 1 ? BattlePassportMgr.Instance.GetBattlePassportDataByTypeID(_group[1].TypeId) : null;
        BtnBuyAll.Node.SetActive(all != null);
        if (all == null)
            return;
        TxtBuyAll.Content = Localization.GetText($"BattlePass_PlanName_GeneralName_{all.TypeId}");
        AllPrice.Init(BattlePassportMgr.Instance.PriceOf(all));
        UICommonDiscountItem2.SetCountent(DEDUCTIONTYPE.Passport, all);
        BtnBuyAll.SetGray(!BattlePassportMgr.Instance.GetIsUnlockBuy(all.TypeId, out _));
    }

    void Choose(int key)
    {
        _group = BattlePassportMgr.Instance.PassportTypeSegmentDic[(uint)key];
        Show();
    }
}

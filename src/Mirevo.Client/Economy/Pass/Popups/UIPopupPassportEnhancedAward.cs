namespace Mirevo.Client.Economy;

/// <summary>All that a paid pass gives up to a level.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupPassportEnhancedAward")]
[Until(Stay.Page)]
public class UIPopupPassportEnhancedAward : PassAwardsPopup<UIPopupPassportEnhancedAward>
{
    const int CellsInRow = 7;

    public PassSales Sales;
    public ScrollViewFiller SVF;

    /// <summary>Template of the rows.</summary>
    public PaidAwardsRow RowItem;

    protected override PassportEventViewType View => PassportEventViewType.UIBuyPassport;

    protected override PassportEventViewType Behind => PassportEventViewType.UIBuyPassport;

    public static void Open(uint lv)
    {
        if (Make() is not { } window)
            return;
        window.SVF.ItemsParams = BattlePassportMgr.Instance.GetPaidAwards(lv).Chunk(CellsInRow).ToList();
        window.SVF.RefreshItems();
        window.Sales.Init();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        RowItem.Node.SetActive(false);
        SVF.Template = RowItem.Node;
        When(BattlePassportMgr.Instance.BuyPassportSucceedNtf, _ => Close());
    }
}

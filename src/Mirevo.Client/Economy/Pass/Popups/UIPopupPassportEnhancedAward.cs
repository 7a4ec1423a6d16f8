namespace Mirevo.Client.Economy;

/// <summary>All that a paid pass gives up to a level.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupPassportEnhancedAward")]
[Until(Stay.Page)]
public class UIPopupPassportEnhancedAward : PassAwardsPopup<UIPopupPassportEnhancedAward>
{
    public PassSales Sales;

    protected override PassportEventViewType View => PassportEventViewType.UIBuyPassport;

    protected override PassportEventViewType Behind => PassportEventViewType.UIBuyPassport;

    public static void Open(uint lv)
    {
        if (Make() is not { } window)
            return;
        window.Show(BattlePassportMgr.Instance.GetPaidAwards(lv));
        window.Sales.Init();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(BattlePassportMgr.Instance.BuyPassportSucceedNtf, _ => Close());
    }
}

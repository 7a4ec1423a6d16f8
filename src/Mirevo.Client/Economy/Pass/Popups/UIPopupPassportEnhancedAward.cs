namespace Mirevo.Client.Economy;

/// <summary>All that a paid pass gives up to a level.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupPassportEnhancedAward")]
[Until(Stay.Page)]
public class UIPopupPassportEnhancedAward : PassAwardsPopup<UIPopupPassportEnhancedAward>
{
    protected override PassportEventViewType View => PassportEventViewType.UIBuyPassport;

    public static void Open(uint lv) => Make()?.Show(BattlePassportMgr.Instance.GetPaidAwards(lv));
}

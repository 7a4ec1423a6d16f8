/*
 * Pops up the passes on offer, but only while PassSales is on; otherwise OpenUI returns before it
 * reports the view or shows anything. The offers themselves are left to Sales.
 */
namespace Mirevo.Client.Economy;

/// <summary>Passes that can be had for real money for a while.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupPassOffers")]
[Until(Stay.Page)]
public class UIPopupPassOffers : UIClosableMenu<UIPopupPassOffers>
{
    public PassSales Sales;

    public static void OpenUI()
    {
        if (!PassSales.IsOn)
            return;
        BattlePassportMgr.Instance.SendPassportQuorrEvent(PassportEventViewType.UIBuyPassport, PassportEventViewType.UIHallBattlePassport);
        ShowPopup(BattlePassportMgr.GetResKey(nameof(UIPopupPassOffers)), true);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Sales.Init();
        // Whichever pass was bought, the event's argument is ignored and the popup closes.
        When(BattlePassportMgr.Instance.BuyPassportSucceedNtf, _ => Close());
    }
}

namespace Mirevo.Client.Economy;

/// <summary>Asks whether the player wants to see the paid passes. Banners and mails open it by its name.</summary>
public static class UIPopupSkipBuyPassport
{
    public static void OpenUI(object? arg) => UIPopupDialog.Confirm(
        Localization.GetText("BattlePassport_BuyAdvanceDes", BattlePassportMgr.Instance.PeriodName), () => UIBuyPassport.OpenUI(),
        "BattlePassport_Tips_5");
}

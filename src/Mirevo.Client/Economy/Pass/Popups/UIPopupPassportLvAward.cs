namespace Mirevo.Client.Economy;

/// <summary>Presents the award of a great level in its own way, for players without a paid pass.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupPassportLvAward")]
[Until(Stay.Page)]
public class UIPopupPassportLvAward : UIClosableMenu<UIPopupPassportLvAward>
{
    /// <summary>Levels with this have nothing of their own.</summary>
    public const string Common = "specialtip_common";

    public Node Parent;

    /// <param name="res">Name of the presentation in the package.</param>
    public static void OpenUI(string res)
    {
        ShowPopup(BattlePassportMgr.GetResKey(nameof(UIPopupPassportLvAward)), true);
        if (!HasInstance)
            return;
        if (UIBattlePassportAds.GetAdsPopup(res, Instance.Parent) is { } presentation)
            presentation.Init(BattlePassportMgr.Instance.IsBoughtHighPassport, Instance.SkipPassportBuyPanel);
        else
            Instance.Close();
    }

    public void SkipPassportBuyPanel()
    {
        Close();
        UIBuyPassport.OpenUI();
    }
}

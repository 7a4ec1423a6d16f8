namespace Mirevo.Client.Economy;

/// <summary>An advertisement that a season brings along. It looks different for those who have the paid pass.</summary>
public class UIBattlePassportAds : UILink
{
    /// <summary>Without and with a paid pass.</summary>
    public Node[] AdsObjs = [];

    Action? _clickAction;

    /// <param name="res">Its name in the package.</param>
    /// <returns>Null if there is none.</returns>
    public static UIBattlePassportAds? GetAdsPopup(string res, Node parent) =>
        SceneObjectPoolMgr.Alloc(BattlePassportMgr.GetResKey($"PassportPopup/{res}"), parent)?.Get<UIBattlePassportAds>();

    public void Init(bool isCharge, Action clickAction)
    {
        _clickAction = clickAction;
        AdsObjs[0].SetActive(!isCharge);
        AdsObjs[1].SetActive(isCharge);
    }

    public void OnClick() => _clickAction?.Invoke();
}

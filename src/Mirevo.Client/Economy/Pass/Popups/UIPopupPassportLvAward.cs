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
    /// <param name="got">What the player got.</param>
    /// <returns>False if there is nothing to present.</returns>
    public static bool OpenUI(string res, IEnumerable<Award> got)
    {
        if (BattlePassportMgr.Instance.GetSpecialAward(res) is not { } great)
            return false;
        ShowPopup(BattlePassportMgr.GetResKey(nameof(UIPopupPassportLvAward)), true);
        if (!HasInstance)
            return false;
        var piece = SceneObjectPoolMgr.Alloc(BattlePassportMgr.GetResKey($"PassportPopup/{res}"), Instance.Parent)
            ?.Get<UIPassportSpecialPopup>();
        if (piece == null)
            Instance.Close();
        piece?.Present(great, PassGoods.Sorted(got.Select(BattlePassportMgr.CreatePassportGoodsData)));
        return piece != null;
    }
}

namespace Mirevo.Client.Battle;

/// <summary>Takes widgets for the lobby and battles from their pools. Returns null if the template is missing.</summary>
public static partial class UIBattleHelper
{
    public static UIDiscMoveItem? GetUIDiscMoveItem() => Take<UIDiscMoveItem>("UI/Templates/Common/UIDiscMoveItem");

    public static UIRotatePanelItem? GetUIRotatePanelItem() => Take<UIRotatePanelItem>("UI/Templates/Hall/UIRotatePanelItem");

    static T? Take<T>(string key) where T : class => SceneObjectPoolMgr.Alloc(key)?.Get<T>();
}

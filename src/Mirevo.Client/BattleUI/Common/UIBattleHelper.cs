namespace Mirevo.Client.BattleUI;

/// <summary>Widgets of lobby and battle from their pools. Null when there is no template.</summary>
public static partial class UIBattleHelper
{
    public static UIDiscMoveItem? GetUIDiscMoveItem() => Take<UIDiscMoveItem>("UI/Templates/Common/UIDiscMoveItem");

    public static UIRotatePanelItem? GetUIRotatePanelItem() => Take<UIRotatePanelItem>("UI/Templates/Hall/UIRotatePanelItem");

    static T? Take<T>(string key) where T : class => SceneObjectPoolMgr.Alloc(key)?.Get<T>();
}

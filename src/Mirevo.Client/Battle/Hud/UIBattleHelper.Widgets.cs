namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    public static HeroCardElement? CreatHandCard()
    {
        var card = TakeFor<HeroCardElement>(null);
        card?.ClearView();
        return card;
    }

    public static UIBattleHeroCardElement? CreatHeroCard()
    {
        var card = TakeFor<UIBattleHeroCardElement>(null);
        card?.ClearView();
        return card;
    }

    public static UIChessmanTotemElement? GetChessmanTotemElement() => TakeFor<UIChessmanTotemElement>(null);

    public static UIChessmanStarUpElement? GetChessmanStarElement() => TakeFor<UIChessmanStarUpElement>(null);

    public static UIHeroSimpleIconElement? GetChessmanSimpleElement(Node? parent)
    {
        var icon = TakeFor<UIHeroSimpleIconElement>(null);
        icon?.Node.ResetTransfrom(parent);
        return icon;
    }

    public static UIGoodsItemDes? GetUIGoodsItemDes() => TakeFor<UIGoodsItemDes>(null);

    /// <summary>A widget with a template of its own.</summary>
    public static T? TakeFor<T>(Node? parent) where T : Component =>
        SceneObjectPoolMgr.Alloc(ResourceConfigAttribute.GetResouceKey<T>(), parent)?.Get<T>();

    /// <summary>An announcement in a player's style.</summary>
    public static Node? GetWinToolTips(string res, Node parentNode) => SceneObjectPoolMgr.Alloc("UI/Templates/Battle/WinToolTips/" + res, parentNode);
}

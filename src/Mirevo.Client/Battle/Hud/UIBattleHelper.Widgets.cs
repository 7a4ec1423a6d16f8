namespace Mirevo.Client.Battle;

/// <summary>
/// What the windows of the lobby and of matches share. Widgets come from their pools; they are null if their template is missing, and
/// yours until you give them back to <see cref="SceneObjectPoolMgr"/>.
/// </summary>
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

    public static UIChessmanTotemElement? GetChessmanTotemElement()
    {
        var sign = TakeFor<UIChessmanTotemElement>(null);
        if (sign == null)
            LogHandler.Instance.AddException("get chessmanTotemElemen is null");
        return sign;
    }

    public static UIChessmanStarUpElement? GetChessmanStarElement() => TakeFor<UIChessmanStarUpElement>(null);

    public static UIHeroSimpleIconElement? GetChessmanSimpleElement(Node? parent)
    {
        var icon = TakeFor<UIHeroSimpleIconElement>(null);
        icon?.Node.ResetTransfrom(parent);
        return icon;
    }

    /// <summary>A player's picture in its frame.</summary>
    public static UIHeadBoxItem? CreatPlayerIconElement(ChessPlayerBridge player)
    {
        var head = GetUIHeadBoxItem();
        head?.InitUI(player.Data.HeadIconId, player.GetShowItem(ITEMTYPE.HeadPicFrame), null);
        return head;
    }

    public static UIDPSElement? GetDPSElement(Node? parent = null) => TakeFor<UIDPSElement>(parent);

    public static UIBattleGroupBuffTip? GetBattleGroupBuffTip(Node? parent = null) => TakeFor<UIBattleGroupBuffTip>(parent);

    public static UIHeroSimpleIconElementPic? GetChessmanSimpleElementPic() => TakeFor<UIHeroSimpleIconElementPic>(null);

    public static UIPicGroupBuff? GetPicGroupBuff() => TakeFor<UIPicGroupBuff>(null);

    public static UIHeadBoxItem? GetUIHeadBoxItem() => TakeFor<UIHeadBoxItem>(null);

    public static UIGoodsItem? GetUIGoodsItem() => TakeFor<UIGoodsItem>(null);

    public static UIGoodsItemDes? GetUIGoodsItemDes() => TakeFor<UIGoodsItemDes>(null);

    public static UIDiscMoveItem? GetUIDiscMoveItem() => TakeFor<UIDiscMoveItem>(null);

    public static UIRotatePanelItem? GetUIRotatePanelItem() => TakeFor<UIRotatePanelItem>(null);

    /// <summary>Any widget with a template of its own.</summary>
    public static T? TakeFor<T>(Node? parent) where T : Component =>
        SceneObjectPoolMgr.Alloc(ResourceConfigAttribute.GetResouceKey<T>(), parent)?.Get<T>();

    /// <summary>An announcement in a player's style.</summary>
    public static Node? GetWinToolTips(string res, Node parentNode) => SceneObjectPoolMgr.Alloc("UI/Templates/Battle/WinToolTips/" + res, parentNode);
}

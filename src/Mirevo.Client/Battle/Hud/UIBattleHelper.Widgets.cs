/*
 * Gives the interface one factory method for each kind of pooled widget, so that callers needn't
 * deal with the pool. The type argument of Alloc chooses the widget; some methods then clear it,
 * place it or fill it before handing it out. Nothing is remembered here, so giving a widget back
 * is up to the caller.
 */
namespace Mirevo.Client.Battle;

/// <summary>
/// What the windows of the lobby and of matches share. Widgets come from their pools; they are null if their template is missing, and
/// yours until you give them back to <see cref="SceneObjectPoolMgr"/>.
/// </summary>
public static partial class UIBattleHelper
{
    public static HeroCardElement? CreatHandCard()
    {
        var card = SceneObjectPoolMgr.Alloc<HeroCardElement>();
        // A card from the pool may still show its last piece, so it is cleared before anyone sees
        // it.
        card?.ClearView();
        return card;
    }

    public static UIBattleHeroCardElement? CreatHeroCard()
    {
        var card = SceneObjectPoolMgr.Alloc<UIBattleHeroCardElement>();
        card?.ClearView();
        return card;
    }

    public static UIChessmanTotemElement? GetChessmanTotemElement()
    {
        var sign = SceneObjectPoolMgr.Alloc<UIChessmanTotemElement>();
        // Here a missing template is also logged. The caller still gets null and has to check for
        // it.
        if (sign == null)
            LogHandler.Instance.AddException("get chessmanTotemElemen is null");
        return sign;
    }

    public static UIChessmanStarUpElement? GetChessmanStarElement() => SceneObjectPoolMgr.Alloc<UIChessmanStarUpElement>();

    public static UIHeroSimpleIconElement? GetChessmanSimpleElement(Node? parent)
    {
        var icon = SceneObjectPoolMgr.Alloc<UIHeroSimpleIconElement>();
        // A reused icon may keep the placement of its last use, hence the reset.
        icon?.Node.ResetTransfrom(parent);
        return icon;
    }

    /// <summary>A player's picture in its frame.</summary>
    public static UIHeadBoxItem? CreatPlayerIconElement(ChessPlayerBridge player)
    {
        // Picture and frame are read once, at this call. Later changes of the player don't reach
        // the widget through this method.
        var head = GetUIHeadBoxItem();
        head?.InitUI(player.Data.HeadIconId, player.GetShowItem(ITEMTYPE.HeadPicFrame), null);
        return head;
    }

    /// <summary>
    /// The parent goes straight to Alloc, with no reset afterwards as in GetChessmanSimpleElement.
    /// </summary>
    public static UIDPSElement? GetDPSElement(Node? parent = null) => SceneObjectPoolMgr.Alloc<UIDPSElement>(parent);

    public static UIBattleGroupBuffTip? GetBattleGroupBuffTip(Node? parent = null) =>
        SceneObjectPoolMgr.Alloc<UIBattleGroupBuffTip>(parent);

    public static UIHeroSimpleIconElementPic? GetChessmanSimpleElementPic() => SceneObjectPoolMgr.Alloc<UIHeroSimpleIconElementPic>();

    public static UIPicGroupBuff? GetPicGroupBuff() => SceneObjectPoolMgr.Alloc<UIPicGroupBuff>();

    /// <summary>
    /// The box comes unfilled. CreatPlayerIconElement adds the InitUI call for a player.
    /// </summary>
    public static UIHeadBoxItem? GetUIHeadBoxItem() => SceneObjectPoolMgr.Alloc<UIHeadBoxItem>();

    public static UIGoodsItem? GetUIGoodsItem() => SceneObjectPoolMgr.Alloc<UIGoodsItem>();

    public static UIGoodsItemDes? GetUIGoodsItemDes() => SceneObjectPoolMgr.Alloc<UIGoodsItemDes>();

    public static UIDiscMoveItem? GetUIDiscMoveItem() => SceneObjectPoolMgr.Alloc<UIDiscMoveItem>();

    public static UIRotatePanelItem? GetUIRotatePanelItem() => SceneObjectPoolMgr.Alloc<UIRotatePanelItem>();
}

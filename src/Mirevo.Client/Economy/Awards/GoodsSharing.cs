/*
 * Decides by type and bag count whether goods can be shared, and opens the share window on the tab
 * for their type.
 */
namespace Mirevo.Client.Economy;

/// <summary>Avatars and boards can be shown to friends.</summary>
static class GoodsSharing
{
    public static bool CanShare(GoodsData goods) =>
        goods.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene && BagDataMgr.Instance.GetGoodsCount(goods.ID) > 0;

    /// <summary>
    /// Null and other types match neither branch, so nothing opens.
    /// </summary>
    public static void Share(GoodsData? goods)
    {
        if (goods?.Type == ITEMTYPE.Scene)
            UIShareCommon.OpenUI(AttachTab.UIShareChessBoard, goods.ID);
        else if (goods?.Type == ITEMTYPE.ChessPlayerModel)
            UIShareCommon.OpenUI(AttachTab.UIShareChessPlayer, goods.ID);
    }
}

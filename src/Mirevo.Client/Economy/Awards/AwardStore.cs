namespace Mirevo.Client.Economy;

/// <summary>Leads to the page where awards lie now. Things of several kinds lead to the overview.</summary>
static class AwardStore
{
    public static void Open(IList<GoodsData> goods)
    {
        var type = goods.Count > 0 && goods.All(one => one.Type == goods[0].Type) ? goods[0].Type : ITEMTYPE.Null;
        if (PageOf(type) is { } page)
            UIHallBag.OpenUI(page);
        else
            UIHallInventory.OpenUI();
    }

    static uint? PageOf(ITEMTYPE type) => type switch
    {
        ITEMTYPE.ChessPlayerModel => AttachTab.UIHallBagChessPlayer,
        ITEMTYPE.Scene => AttachTab.UIHallBagChessBoard,
        ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame => AttachTab.UIHallBagAvatar,
        ITEMTYPE.Emotion or ITEMTYPE.ChatBubble or ITEMTYPE.ChatDanmaku => AttachTab.UIHallBagChat,
        ITEMTYPE.ChessEffects or ITEMTYPE.ChessCombineEffect or ITEMTYPE.StreakWinTooltip or ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon
            or ITEMTYPE.ChessPlayerRide => AttachTab.UIHallBagChessPlayerDecorate,
        ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard or ITEMTYPE.AdvancedPassport or ITEMTYPE.PassportCoin or ITEMTYPE.PassportTaskCard or ITEMTYPE.RandChest
            or ITEMTYPE.EggTicket or ITEMTYPE.ExperienceCard or ITEMTYPE.DressPiece or ITEMTYPE.Key => AttachTab.UIHallBagProps,
        _ => null,
    };
}

namespace Mirevo.Client.Economy;

/// <summary>The button with which the player uses an award right away.</summary>
static class AwardUse
{
    public static string ButtonText(GoodsData? goods) => Localization.GetText(goods is { IsLook: true } ? "UseGoods_7" : "Bag_31", true);

    /// <summary>Whether there is anything to use that isn't in use already.</summary>
    public static bool IsOffered(BagDataMgr bag, GoodsData goods, bool debug)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        var isOffered = goods.Type switch
        {
            ITEMTYPE.ChessPlayerModel => bag.Owned.Find(goods.ID) == null || player.ChessPlayer?.CurrentSkinId != goods.ID,
            ITEMTYPE.Scene => bag.Owned.Find(goods.ID) == null || player.SceneId != goods.ID,
            ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame or ITEMTYPE.ChatBubble or ITEMTYPE.ChatDanmaku or ITEMTYPE.HeadPicPendant =>
                player.GetShowItem(goods.Type) != goods.ID,
            ITEMTYPE.ExperienceCard => !CardRequests.IsUseless(goods.ID),
            ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard or ITEMTYPE.EggTicket => true,
            _ => false,
        };
        if (debug)
            Log.Info($"~~~NeedPopupwardsShow data.Type == {goods.Type} --isShow == {isOffered}");
        return isOffered;
    }

    public static void Use(BagDataMgr bag, GoodsData? goods)
    {
        switch (goods?.Type)
        {
            case ITEMTYPE.ChessPlayerModel:
                bag.ReqEquipChessPlayer(bag.GetGoodsDataChessPlayer(goods)?.ID ?? goods.ParentId, null);
                break;
            case ITEMTYPE.Scene or ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame or ITEMTYPE.ChatBubble or ITEMTYPE.ChatDanmaku
                or ITEMTYPE.HeadPicPendant:
                bag.ReqGoodsSetting(goods.ID, null, bShowTips: true);
                break;
            case ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard:
                bag.ReqUseGoodsBonus(goods.ID, (uint)goods.Count);
                break;
            case ITEMTYPE.ChessEffects or ITEMTYPE.ChessCombineEffect or ITEMTYPE.StreakWinTooltip or ITEMTYPE.ChessPlayerWear
                or ITEMTYPE.ChessPlayerWeapon
                or ITEMTYPE.ChessPlayerRide:
                bag.ReqSetChessPlayer(SelfPlayerInfo.PlayerInfo.ChessPlayer?.ID ?? 0, goods.ID, null);
                break;
            case ITEMTYPE.ExperienceCard:
                bag.ReqUseGoodsExp(goods.ID, (uint)goods.Count);
                break;
        }
    }
}

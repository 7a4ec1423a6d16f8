/*
 * Tells whether goods are in use and switches them on or off. IsUsed looks in a different place
 * for each kind: the player's info, the bag or, for outfits, the avatar that wears them. ButtonOf
 * and Change both rest on IsUsed and CanTakeOff, so the text on the button and the effect of a
 * press stay in step; a change to one needs the same in the other.
 */
namespace Mirevo.Client.Economy;

/// <summary>What the player wears, and how it is put on and taken off.</summary>
static class BagUse
{
    static BagDataMgr Bag => BagDataMgr.Instance;

    /// <param name="avatar">Of outfits, who wears it; by default the one in use.</param>
    public static bool IsUsed(GoodsData goods, GoodsDataChessPlayer? avatar = null) => goods.Type switch
    {
        ITEMTYPE.ChessPlayerModel => SelfPlayerInfo.PlayerInfo.ChessPlayer?.CurrentSkinId == goods.ID,
        ITEMTYPE.Scene => SelfPlayerInfo.PlayerInfo.SceneId == goods.ID,
        ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame or ITEMTYPE.ChatBubble or ITEMTYPE.ChatDanmaku =>
            SelfPlayerInfo.PlayerInfo.GetShowItem(goods.Type) == goods.ID || Bag.IsGoodsUsing(goods.ID),
        ITEMTYPE.Emotion => Bag.IsGoodsUsing(goods.ID),
        _ when IsOutfit(goods) => (avatar ?? SelfPlayerInfo.PlayerInfo.ChessPlayer)?.IsGoodsUsing(goods.ID) == true,
        _ => false,
    };

    /// <summary>Text of the button; null if there is nothing to do.</summary>
    public static string? ButtonOf(GoodsData goods, GoodsDataChessPlayer? avatar)
    {
        // Lists also hold looks the player doesn't own yet, with a count of 0.
        if (goods.Count < 1)
            return null;
        if (!IsUsed(goods, avatar))
            return Bag.GetPopupwardsBtnWords(goods);
        return CanTakeOff(goods) ? Localization.GetText("Bag_TakeOff", true) : null;
    }

    public static void Change(GoodsData goods, GoodsDataChessPlayer? avatar)
    {
        var isUsed = IsUsed(goods, avatar);
        // The same case in which ButtonOf gives no text: in use, and of a kind that can't be left
        // empty.
        if (isUsed && !CanTakeOff(goods))
            return;
        // Outfits belong to an avatar, so these requests carry its id as well and have to be tried
        // before the general ones. Without an avatar, an outfit falls through to the branches
        // below. Unused goods other than emotes end at UsePopupwards, which leaves the last branch
        // to emotes alone.
        if (avatar != null && IsOutfit(goods) && isUsed)
            Bag.ReqUnseetChessPlayer(avatar.ID, goods.ID, null);
        else if (avatar != null && IsOutfit(goods))
            Bag.ReqSetChessPlayer(avatar.ID, goods.ID, null);
        else if (goods.Type != ITEMTYPE.Emotion && !isUsed)
            Bag.UsePopupwards(goods);
        else if (isUsed && Bag.CheckGoodsCanUnequip(goods.Type, goods.ID, "", bShowTips: true))
            Bag.ReqGoodsCancelSetting(goods.ID, null, bShowTips: true, canRepeat: false);
        else if (!isUsed && Bag.CheckGoodsCanEquip(goods.Type, goods.ID, "", bShowTips: true))
            Bag.ReqGoodsSetting(goods.ID, null, bShowTips: true);
    }

    /// <summary>Of some kinds there always has to be one.</summary>
    static bool CanTakeOff(GoodsData goods) => IsOutfit(goods)
        ? CfgDataMgr.Instance.CommonCfgInfo?.AvatarAllowToRemoveAll.Split(',').Contains($"{(int)goods.Type}") == true
        : goods.Type == ITEMTYPE.Emotion || CfgDataMgr.GetGoodsCfgData(goods.Type) is { MinSetCount: 0 };

    /// <summary>
    /// Read from the page, so a kind added to BagPage.Outfit is at once put on and taken off by
    /// avatar here.
    /// </summary>
    static bool IsOutfit(GoodsData goods) => BagPage.Outfit.Kinds.Contains(goods.Type);
}

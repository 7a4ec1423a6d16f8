namespace Mirevo.Client.Economy;

/// <summary>What the button of the bag does with something.</summary>
static class BagUse
{
    static BagDataMgr Bag => BagDataMgr.Instance;

    public static bool IsUsed(GoodsData goods) => goods.Type switch
    {
        ITEMTYPE.ChessPlayerModel => SelfPlayerInfo.PlayerInfo.ChessPlayer?.CurrentSkinId == goods.ID,
        ITEMTYPE.Scene => SelfPlayerInfo.PlayerInfo.SceneId == goods.ID,
        ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame or ITEMTYPE.ChatBubble or ITEMTYPE.ChatDanmaku => SelfPlayerInfo.PlayerInfo.GetShowItem(goods.Type) == goods.ID || Bag.IsGoodsUsing(goods.ID, ""),
        ITEMTYPE.Emotion => Bag.IsGoodsUsing(goods.ID, ""),
        _ => false,
    };

    /// <summary>Text of the button; null if there is nothing to do.</summary>
    public static string? ButtonOf(GoodsData goods) => goods.Type switch
    {
        ITEMTYPE.RandChest => Localization.GetText("Award_Open", true),
        ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard or ITEMTYPE.ExperienceCard => Localization.GetText("Bag_31", true),
        ITEMTYPE.Emotion when IsUsed(goods) => Localization.GetText("Bag_TakeOff", true),
        ITEMTYPE.RenameCard => null, // the profile asks for it
        ITEMTYPE.ChessSkinDebris or ITEMTYPE.ChessPlayerDebris or ITEMTYPE.SceneDebris or ITEMTYPE.ExpiredSkinDebris or ITEMTYPE.DeductionMall or ITEMTYPE.DeductionCoupon =>
            Localization.GetText("Bag_31", true),
        _ when BagDataMgr.PropsItemTypes.Contains(goods.Type) || IsUsed(goods) => null,
        _ => Bag.GetPopupwardsBtnWords(goods),
    };

    public static void Use(GoodsData goods)
    {
        switch (goods.Type)
        {
            case ITEMTYPE.RandChest when goods.Count > 1:
                UIPopupBagUseBox.OpenUI(goods, Localization.GetText("Award_Open", true), null);
                break;
            case ITEMTYPE.RandChest:
                Bag.OnOpenRandBox(goods as GoodsDataBox, 1);
                break;
            case ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard or ITEMTYPE.ExperienceCard:
                UIPopupBagPropsSelect.Show(BagPropsData.CreatItem(goods, isChoose: true, isNew: false, param: true));
                break;
            case ITEMTYPE.ChessSkinDebris or ITEMTYPE.ChessPlayerDebris or ITEMTYPE.SceneDebris or ITEMTYPE.ExpiredSkinDebris:
                UIHallMallFragment.OpenUI();
                break;
            case ITEMTYPE.DeductionMall:
                UIHallMall.OpenUI();
                break;
            case ITEMTYPE.DeductionCoupon:
                UIHallBattlePassport.OpenUI();
                break;
            case ITEMTYPE.Emotion when IsUsed(goods):
                if (Bag.CheckGoodsCanUnequip(goods.Type, goods.ID, "", bShowTips: true))
                    Bag.ReqGoodsCancelSetting(goods.ID, null, bShowTips: true, canRepeat: false);
                break;
            case ITEMTYPE.Emotion:
                if (Bag.CheckGoodsCanEquip(goods.Type, goods.ID, "", bShowTips: true))
                    Bag.ReqGoodsSetting(goods.ID, null, bShowTips: true);
                break;
            default:
                Bag.UsePopupwards(goods);
                break;
        }
    }
}

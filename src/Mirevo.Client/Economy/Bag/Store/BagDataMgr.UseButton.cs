/*
 * Offers the player a button on a new award and carries out the press. NeedPopupwardsShow decides
 * from the type and the current look whether the button makes sense, and UsePopupwards sends the
 * request that fits the type. Each has its own switch over the type, so a type that is to be
 * offered and used needs a case in both.
 */
namespace Mirevo.Client.Economy;

/// <summary>The button with which the player uses an award right away.</summary>
public partial class BagDataMgr
{
    /// <summary>
    /// Null data gets the same words as goods that aren't a look.
    /// </summary>
    public string GetPopupwardsBtnWords(GoodsData? data) => Localization.GetText(data is { IsLook: true } ? "UseGoods_7" : "Bag_31", true);

    /// <summary>Whether there is anything to use that isn't in use already.</summary>
    public bool NeedPopupwardsShow(GoodsData data, bool debug)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        // A trial card is held back only if its target is owned with ExpireTime 0, that is,
        // without an end. A target that is missing or still runs out, say with ExpireTime 5000,
        // leaves the card on offer.
        var isShow = data.Type switch
        {
            ITEMTYPE.ChessPlayerModel => GetGoodsData(data.ID) == null || player.ChessPlayer?.CurrentSkinId != data.ID,
            ITEMTYPE.Scene => GetGoodsData(data.ID) == null || player.SceneId != data.ID,
            ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame or ITEMTYPE.ChatBubble or ITEMTYPE.ChatDanmaku or ITEMTYPE.HeadPicPendant =>
                player.GetShowItem(data.Type) != data.ID,
            ITEMTYPE.ExperienceCard => TargetOf(data) is not { ExpireTime: 0 },
            ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard or ITEMTYPE.EggTicket => true,
            _ => false,
        };
        if (debug)
            Log.Info($"~~~NeedPopupwardsShow data.Type == {data.Type} --isShow == {isShow}");
        return isShow;
    }

    public void UsePopupwards(GoodsData? data)
    {
        // With null data the type is null too and no case matches, so nothing is sent and the
        // cases can rely on data.
        switch (data?.Type)
        {
            case ITEMTYPE.ChessPlayerModel:
                // Without an avatar object for these goods, the parent id from the goods
                // themselves names the avatar.
                ReqEquipChessPlayer(GetGoodsDataChessPlayer(data)?.ID ?? data.ParentId, null);
                break;
            case ITEMTYPE.Scene or ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame or ITEMTYPE.ChatBubble or ITEMTYPE.ChatDanmaku or ITEMTYPE.HeadPicPendant:
                ReqGoodsSetting(data.ID, null, bShowTips: true);
                break;
            case ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard:
                // Uses up the whole award at once, not a single card.
                ReqUseGoodsBonus(data.ID, (uint)data.Count);
                break;
            case ITEMTYPE.ChessEffects or ITEMTYPE.ChessCombineEffect or ITEMTYPE.StreakWinTooltip or ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon
                or ITEMTYPE.ChessPlayerRide:
                ReqSetChessPlayer(SelfPlayerInfo.PlayerInfo.ChessPlayer?.ID ?? 0, data.ID, null);
                break;
            case ITEMTYPE.ExperienceCard:
                ReqUseGoodsExp(data.ID, (uint)data.Count);
                break;
        }
    }

    /// <summary>What a trial card lends, if the player has it already.</summary>
    GoodsData? TargetOf(GoodsData card) => GetGoodsData(CfgDataMgr.Instance.GetPropInfoCfgInfo(card.ID)?.ExperienceTargetId ?? 0);
}

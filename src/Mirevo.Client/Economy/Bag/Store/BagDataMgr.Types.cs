/*
 * Groups the goods types into tables and tests by which the bag picks what to list and where to
 * look up what is in use. BagLists.Sellable skips the first entry of CanSellItemTypes when it is
 * asked for Null, so Null has to stay in front or a real type would drop out. A type may stand in
 * several tables, as ExperienceCard does, but only once in each: BagLists.Props walks its table
 * type by type and would list the goods of a repeated type twice. IsChessPlayerOwn decides whether
 * IsGoodsUsing and IsAllowed ask an avatar or the bag's own record of used goods.
 */
namespace Mirevo.Client.Economy;

/// <summary>Which types of goods belong together.</summary>
public partial class BagDataMgr
{
    /// <summary>Can be sold. The first one stands for all.</summary>
    public static readonly ITEMTYPE[] CanSellItemTypes =
    [
        ITEMTYPE.Null, ITEMTYPE.ChessPlayerModel, ITEMTYPE.Scene, ITEMTYPE.HeadPic, ITEMTYPE.ChatBubble,
        ITEMTYPE.Emotion, ITEMTYPE.ChessEffects, ITEMTYPE.ChessCombineEffect, ITEMTYPE.HeadPicFrame,
        ITEMTYPE.StreakWinTooltip, ITEMTYPE.ChatDanmaku, ITEMTYPE.ChessSkin, ITEMTYPE.ExperienceCard, ITEMTYPE.DressPiece,
        ITEMTYPE.ChessPlayerWear, ITEMTYPE.ChessPlayerWeapon, ITEMTYPE.ChessPlayerRide, ITEMTYPE.Key,
        ITEMTYPE.EggTicket, ITEMTYPE.DeductionMall,
    ];

    /// <summary>Is used up.</summary>
    public static readonly ITEMTYPE[] PropsItemTypes =
    [
        ITEMTYPE.ExpBonusCard, ITEMTYPE.CandyBonusCard, ITEMTYPE.PassportTaskCard, ITEMTYPE.RandChest,
        ITEMTYPE.ExperienceCard, ITEMTYPE.EggTicket, ITEMTYPE.DressPiece, ITEMTYPE.Key, ITEMTYPE.DeductionCoupon, ITEMTYPE.DeductionMall,
        ITEMTYPE.ItWorkshopTicket, ITEMTYPE.ExpiredSkinDebris, ITEMTYPE.SceneDebris, ITEMTYPE.ChessPlayerDebris, ITEMTYPE.ChessSkinDebris,
        ITEMTYPE.TournamentTicket,
    ];

    /// <summary>Counted by the red points of the bag.</summary>
    static readonly ITEMTYPE[] _bagShowTypes =
    [
        ITEMTYPE.ChessPlayerModel, ITEMTYPE.Scene, ITEMTYPE.HeadPic, ITEMTYPE.ChatBubble, ITEMTYPE.Emotion,
        ITEMTYPE.ChessEffects, ITEMTYPE.ExpBonusCard, ITEMTYPE.CandyBonusCard, ITEMTYPE.ChessCombineEffect, ITEMTYPE.HeadPicFrame,
        ITEMTYPE.StreakWinTooltip, ITEMTYPE.ChatDanmaku, ITEMTYPE.ExperienceCard, ITEMTYPE.RandChest, ITEMTYPE.PassportTaskCard,
        ITEMTYPE.EggTicket, ITEMTYPE.DressPiece, ITEMTYPE.ChessPlayerWear, ITEMTYPE.ChessPlayerWeapon, ITEMTYPE.ChessPlayerRide,
        ITEMTYPE.DeductionCoupon, ITEMTYPE.ItWorkshopTicket,
    ];

    /// <summary>What the player looks like to others, apart from avatar and board.</summary>
    static readonly ITEMTYPE[] _generalSettingTypes =
    [
        ITEMTYPE.HeadPic, ITEMTYPE.HeadPicFrame, ITEMTYPE.ChatBubble, ITEMTYPE.ChatDanmaku, ITEMTYPE.Emotion, ITEMTYPE.ChessEffects,
        ITEMTYPE.ChessCombineEffect, ITEMTYPE.StreakWinTooltip,
    ];

    /// <summary>Each avatar keeps for itself what it uses of these.</summary>
    public static bool IsChessPlayerOwn(ITEMTYPE tp) =>
        tp is ITEMTYPE.ChessPlayerModel or ITEMTYPE.ChessPlayerAction or ITEMTYPE.ChessPlayerPicture or ITEMTYPE.ChessPlayerVoice;

    /// <summary>
    /// Also true for Null, since the table holds it as the entry for all types; a caller that means
    /// one real type has to rule out Null itself.
    /// </summary>
    public static bool IsSellItemTypes(ITEMTYPE tp) => CanSellItemTypes.Contains(tp);
}

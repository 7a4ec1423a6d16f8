/*
 * Decides by type and id whether an item may be shown. IsInWhiteResByData picks a test for the
 * item's type: a fixed set of ids, a single id or range, or whether the item's own data names a
 * model or icon. IsHideWhiteResByID builds the goods from an id and asks the same question, so
 * there too true means shown. BagPage drops the goods that fail.
 */
namespace Mirevo.Client.Economy;

/// <summary>Knows which items have art in the package. Others are hidden, or use the art of the first item of their type.</summary>
public static class ABHelper
{
    static readonly HashSet<uint> _listRandChest = [3286, 3287, 3288, 3289, 3370, 3371, 3372, 3373, 3374, 3375, 3376, 3377];

    /// <summary>
    /// A scene added here is not thereby allowed as a trial card; those depend on _trials.
    /// </summary>
    static readonly HashSet<uint> _listScene =
        [10500, 10501, 10504, 10510, 10513, 10514, 10516, 10519, 10522, 10524, 10526, 10536, 10542, 10544, 10561, 10564, 10565];

    static readonly HashSet<uint> _listRoleModel =
    [
        10001, 10007, 10015, 10023, 10025, 10038, 10052, 10054, 10057, 10058, 10060, 10067, 10068, 10074, 10077, 10085, 10087, 10090, 10092,
        10101, 10111, 10115, 10116, 10123, 10126, 10127,
    ];

    /// <summary>Trial items, which expire after some days.</summary>
    static readonly uint[] _trials =
    [
        10544, 10524, 10519, 10526, 10501, 10522, 10514, 10510, 10542, 10504, 10516, 10038, 10023, 10007, 10015, 10052, 10025, 10087, 10058,
        10060, 10067, 10068, 10085, 10090, 10074, 10561, 10115, 10116, 10077, 10054, 10057, 10126, 10564, 10565, 10123, 10127,
    ];

    /// <summary>
    /// Each trial item is combined with each of these lengths, so a card for 5 days, say, is not in
    /// _listCard.
    /// </summary>
    static readonly uint[] _trialDays = [1, 3, 7, 14, 30, 60, 90, 180];

    /// <summary>
    /// A card's id is the item's id times 1000 plus the days: 10038 for 3 days gives 10038003.
    /// Static fields are set in the order they are written, so this one has to stay below the two
    /// arrays it reads.
    /// </summary>
    static readonly HashSet<uint> _listCard = [.. _trials.SelectMany(item => _trialDays.Select(days => item * 1000 + days))];

    /// <param name="id">An item's id.</param>
    public static bool IsHideWhiteResByID(uint id) => IsInWhiteResByData(GoodsData.Create(id, 0));

    /// <summary>
    /// Null gives false. A type without a case of its own gives true, so a new type is shown until
    /// a case is added for it.
    /// </summary>
    public static bool IsInWhiteResByData(GoodsData? data) => data != null && data.Type switch
    {
        ITEMTYPE.ChessPlayerModel => _listRoleModel.Contains(data.ID),
        ITEMTYPE.Scene => _listScene.Contains(data.ID),
        ITEMTYPE.RandChest => _listRandChest.Contains(data.ID),
        ITEMTYPE.ExperienceCard => _listCard.Contains(data.ID)
            || data is GoodsDataExperienceCard { PropBaseData.ExperienceType: EXPERIENCE_TYPE.Skin },
        ITEMTYPE.ExpBonusCard => data.ID is 3001 or 3051,
        ITEMTYPE.ChessEffects => data.ID == 11500,
        ITEMTYPE.Emotion => data.ID is >= 14000 and <= 14003,
        ITEMTYPE.ChatBubble => data.ID == 16500,
        ITEMTYPE.ChatDanmaku => data.ID == 16750,
        ITEMTYPE.ChessCombineEffect => data.ID == 11750,
        ITEMTYPE.StreakWinTooltip => data.ID == 15500,
        ITEMTYPE.DressPiece => data.ID == 1107,
        ITEMTYPE.ChessSkin => data.ModelRes != "",
        ITEMTYPE.DeductionCoupon or ITEMTYPE.DeductionMall => data.BaseData?.Icon is { Length: > 0 },
        ITEMTYPE.TournamentTicket => false,
        _ => true,
    };
}

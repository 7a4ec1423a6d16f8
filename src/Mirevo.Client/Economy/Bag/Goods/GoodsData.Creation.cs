namespace Mirevo.Client.Economy;

public partial class GoodsData
{
    const string DefaultHead = "headicon_113";

    /// <summary>Goods to show, shared by everybody: their count is 0, and nobody may change them.</summary>
    static readonly Dictionary<uint, GoodsData> _sigGoodsDic = [];

    /// <summary>The first goods of a type, which stand for all of them.</summary>
    static readonly Dictionary<ITEMTYPE, GoodsData> _sigDefGoodsDic = [];

    /// <param name="count">Larger numbers than a bag can hold become the largest.</param>
    /// <returns>Null without a row.</returns>
    public static GoodsData? Create(ItemData? baseData, long count)
    {
        var held = Held(count);
        return baseData?.Type switch
        {
            null => null,
            ITEMTYPE.ChessPlayerModel => new GoodsDataChessPlayerSkin(baseData, held),
            ITEMTYPE.ChessPlayerWear => new GoodsDataChessPlayerWear(baseData, held),
            ITEMTYPE.ChessPlayerWeapon => new GoodsDataChessPlayerWeapon(baseData, held),
            ITEMTYPE.ChessPlayerRide => new GoodsDataChessPlayerHorse(baseData, held),
            ITEMTYPE.Scene => new GoodsDataScene(baseData, held),
            ITEMTYPE.HeadPic => new GoodsDataPortrait(baseData, held),
            ITEMTYPE.HeadPicFrame => new GoodsDataPicFrame(baseData, held),
            ITEMTYPE.ChatBubble => new GoodsDataChatBubble(baseData, held),
            ITEMTYPE.ChatDanmaku => new GoodsDataDanmaku(baseData, held),
            ITEMTYPE.Emotion => new GoodsDataExpression(baseData, held),
            ITEMTYPE.ChessEffects => new GoodsDataDamageEffect(baseData, held),
            ITEMTYPE.ChessCombineEffect => new GoodsDataCombineEffect(baseData, held),
            ITEMTYPE.ChessSkin => new GoodsDataChessPieces(baseData, held),
            ITEMTYPE.RandChest => new GoodsDataBox(baseData, held),
            ITEMTYPE.DeductionCoupon => new GoodsDataDeduction(baseData, held),
            ITEMTYPE.DeductionMall => new GoodsDataMallDeduction(baseData, held),
            ITEMTYPE.ExperienceCard => new GoodsDataExperienceCard(baseData, held),
            _ => new GoodsData(baseData, held),
        };
    }

    /// <returns>Null if the table has no item with this id.</returns>
    public static GoodsData? Create(uint id, long count) => Create(CfgDataMgr.Instance.GetItemBaseData(id), count);

    /// <summary>Leaves out awards that the table doesn't know.</summary>
    public static List<GoodsData> Create(IList<Award> awds) => [.. awds.Select(award => Create(award.Id, award.Count)).OfType<GoodsData>()];

    /// <returns>Null if there are no goods of this type.</returns>
    public static List<GoodsData>? Create(ITEMTYPE tp, bool onlyOne) =>
        CfgDataMgr.Instance.GetItemBaseDatasByType(tp)?.Take(onlyOne ? 1 : int.MaxValue).Select(row => Create(row, 0)!).ToList();

    /// <summary>The skin that stands for its series; null if the table has none of them.</summary>
    public static GoodsData? FirstOf(ChessSkinSeriesData series) =>
        series.SkinIds.Select(static id => Create(id, 1)).FirstOrDefault(static skin => skin != null);

    /// <summary>
    /// Goods to show, by id or, if the id is unknown, the first ones of the type. Don't change them: everybody gets the same object.
    /// </summary>
    public static GoodsData? GetGoodsData(uint id, ITEMTYPE tp)
    {
        if (_sigGoodsDic.TryGetValue(id, out var known) || id == 0 && _sigDefGoodsDic.TryGetValue(tp, out known))
            return known;
        if (id != 0 && Create(id, 0) is { } goods)
            return _sigGoodsDic[id] = goods;
        if (_sigDefGoodsDic.TryGetValue(tp, out known))
            return known;
        return Create(tp, onlyOne: true) is [var first] ? _sigDefGoodsDic[tp] = first : null;
    }

    public static string GetHeadPicSpriteName(uint id, ITEMTYPE tp, eSpriteSizeType st) =>
        GetGoodsData(id, tp)?.GetSpriteName(st) is { Length: > 0 } name ? name : DefaultHead;

    public static string GetGoodsName(uint id) => GetGoodsData(id, ITEMTYPE.Null)?.Name ?? "";

    public static string GetGoodsDes(uint id) => GetGoodsData(id, ITEMTYPE.Null)?.Des ?? "";

    public static string GetModelPath(uint id, bool bHigh) =>
        GetGoodsData(id, ITEMTYPE.Null) is { } goods ? bHigh ? goods.HighModelPath : goods.ModelPath : "";

    /// <summary>Each login does, as tables are updated before it.</summary>
    public static void ClearDefaultGoodsDatas()
    {
        _sigGoodsDic.Clear();
        _sigDefGoodsDic.Clear();
    }

    static int Held(long count) => (int)Math.Clamp(count, int.MinValue, int.MaxValue);
}

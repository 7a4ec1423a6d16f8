namespace Mirevo.Client.Battle;

/// <summary>A recommended line-up, made by the developers or by a player.</summary>
public class RecommendData
{
    const string PlayerMadeName = "Mode_Type_13";

    /// <summary>Null for the game's own line-ups.</summary>
    public string? ID;
    public string Name = "";
    public uint[] ChessArray = [];
    public List<ChessCardData> ChessManCards = [];
    /// <summary>The synergies of all its pieces.</summary>
    public List<IdentityData> Identitys = [];
    public List<ChessCardRes> chessmanCardRes = [];
    /// <summary>One of the game's own line-ups.</summary>
    public bool IsConfig = true;
    public float Difficulty;
    public GenreData? Data;
    public LineUpData? upData;
    /// <summary>Null for the game's own line-ups.</summary>
    public RecommendBaseItem? baseItem;

    public RecommendData() { }

    public RecommendData(RecommendBaseItem item)
    {
        baseItem = item;
        ID = item.id;
        IsConfig = false;
        Name = PlayerMadeName;
        ChessArray = ReadIds(item.chessIds);
        Identitys = item.GetIdentityDatas;
        chessmanCardRes = item.GetChessCardRes;
        ChessManCards = chessmanCardRes.ConvertAll(res => new ChessCardData(res));
    }

    /// <summary>Finds the cards of the current match, leaving out pieces that it doesn't have.</summary>
    public void ToChessmanCards()
    {
        if (!IsConfig)
            return;
        ChessManCards.Clear();
        chessmanCardRes.Clear();
        foreach (var piece in ChessArray)
        {
            var oneStar = piece - piece % 1000 + 100;
            if (BattleChessCardResManager.EntityIdToChessIdMap.TryGetValue(oneStar, out var id)
                && BattleChessCardResManager.Instance.GetResById(id) is { } res)
            {
                chessmanCardRes.Add(res);
                ChessManCards.Add(new ChessCardData(res));
            }
        }
        IdentityHelper.GetActiveIdentityGroupEffects(chessmanCardRes, Identitys);
    }

    public bool IsShopCardInRecommend(uint CardResId) => ChessManCards.Exists(card => card.Res?.CardResId == CardResId);

    public override string ToString() => $"推荐阵容:{Name}";

    public override bool Equals(object? obj) => obj is RecommendData other && this == other;

    public override int GetHashCode() => ID?.GetHashCode() ?? 0;

    /// <summary>Compares ids. The game's own line-ups have none, so they are all equal.</summary>
    public static bool operator ==(RecommendData? a, RecommendData? b) =>
        a is null || b is null ? a is null && b is null : a.IsConfig == b.IsConfig && (a.IsConfig || a.ID == b.ID);

    public static bool operator !=(RecommendData? a, RecommendData? b) => !(a == b);

    /// <summary>Ignores texts that aren't numbers.</summary>
    internal static uint[] ReadIds(IEnumerable<string> ids)
    {
        var numbers = new List<uint>();
        foreach (var id in ids)
            if (uint.TryParse(id, out var number))
                numbers.Add(number);
        return [.. numbers];
    }
}

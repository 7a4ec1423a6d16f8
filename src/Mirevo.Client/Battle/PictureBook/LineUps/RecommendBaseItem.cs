namespace Mirevo.Client.Battle;

/// <summary>A line-up that a player or the game recommends.</summary>
public class RecommendBaseItem
{
    const int MostPieces = 15, MostNames = 2;

    /// <summary>Smaller numbers are those of heroes, larger ones of their models.</summary>
    const uint FirstModel = 1_000_000;

    /// <summary>The author's comment.</summary>
    public string content = "";

    /// <summary>Numbers of pieces.</summary>
    public List<string> chessIds = [];
    public string id = "";

    /// <summary>Often empty.</summary>
    public string name = "";

    /// <summary>Unix milliseconds; 0 if not known.</summary>
    public long createTime;
    public string language = "", userId = "", userName = "";

    /// <summary>The author's points.</summary>
    public string grade = "";
    public float thumbNum;

    /// <summary>Matches with this line-up, and how many percent of them were won.</summary>
    public string raceCount = "", winRate = "";

    /// <summary>Place in its list, from 1.</summary>
    public int index;

    public virtual List<ChessCardRes> GetChessCardRes => Find(chessIds);

    /// <summary>The synergies that the pieces wake.</summary>
    public virtual List<IdentityData> GetIdentityDatas => IdentityHelper.GetActiveIdentityGroupEffects(GetChessCardRes, []);

    /// <summary>The player has chosen it.</summary>
    public bool IsSet => id == FormationRecommendManager.Instance.RecommendSet;

    public bool IsStarCollect => FormationRecommendManager.Instance.ListRecommendCollect.Contains(id);

    /// <summary>Line-ups without a name are called after their greatest synergies.</summary>
    public string Title => name != "" && name != userName ? name
        : string.Join(", ",
            GetIdentityDatas.OrderByDescending(static synergy => synergy.ActiveCount).Take(MostNames)
                .Select(static synergy => synergy.LocalizationName));

    /// <summary>Who made it and when, and what it has achieved.</summary>
    public string Facts => string.Join(" · ", new[]
    {
        userName, createTime > 0 ? Util.DateText(Util.GetSvrDateTime(createTime / 1000)) : "", Fact("Recommend_UITab_08", raceCount),
        Fact("Recommend_UITab_10", winRate, "%"), Fact("Recommend_UITab_09", thumbNum > 0 ? $"{thumbNum}" : ""),
    }.Where(static fact => fact != ""));

    /// <returns>Null if somebody has sent something else, or pieces that don't exist.</returns>
    public static RecommendBaseItem? Read(string json) =>
        RecordJson.Read(json, typeof(RecommendBaseItem)) is RecommendBaseItem { chessIds: not null } lineUp
        && lineUp.GetChessCardRes.Count > 0 ? lineUp : null;

    /// <summary>Pieces by their numbers, without those that don't exist.</summary>
    public static List<ChessCardRes> Find(IEnumerable<string> numbers)
    {
        var pieces = new List<ChessCardRes>();
        foreach (var number in numbers.Take(MostPieces))
            if (uint.TryParse(number, out var piece)
                && (piece < FirstModel
                    ? ChessCardResManager.Instance.GetResByCardId(piece, 1)
                    : ChessCardResManager.Instance.GetResByEntityId(piece)) is { } card)
                pieces.Add(card);
        return pieces;
    }

    static string Fact(string key, string value, string unit = "") => value == "" ? "" : $"{Localization.GetText(key)}: {value}{unit}";
}

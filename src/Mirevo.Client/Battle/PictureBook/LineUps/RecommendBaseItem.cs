using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirevo.Client.Battle;

/// <summary>A line-up that a player or the game recommends. Those from a list know their page, see <see cref="RecommendWeekItem"/>.</summary>
public class RecommendBaseItem
{
    const int MostPieces = 15, MostNames = 2;

    /// <summary>Smaller numbers are those of heroes, larger ones of their models.</summary>
    const uint SmallestModel = 1_000_000;

    static readonly JsonSerializerOptions _format =
        new() { IncludeFields = true, RespectNullableAnnotations = true, NumberHandling = JsonNumberHandling.AllowReadingFromString };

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

    List<ChessCardRes> _pieces = [];
    List<IdentityData> _synergies = [];

    /// <summary>The pieces, without those that don't exist.</summary>
    public virtual List<ChessCardRes> GetChessCardRes => _pieces.Count > 0 ? _pieces : _pieces = Find(chessIds, FirstModel);

    /// <summary>The synergies that the pieces wake.</summary>
    public virtual List<IdentityData> GetIdentityDatas =>
        _synergies.Count > 0 ? _synergies : _synergies = IdentityHelper.GetActiveIdentityGroupEffectsDefault(GetChessCardRes);

    /// <summary>The page that lists line-ups of this kind, from <see cref="AttachTab"/>; for a single one the page that shows it.</summary>
    public virtual uint Attach => LineUpTabs.Here.Strategy;

    /// <summary>The picture book that can show it now.</summary>
    public virtual string UIName => OnlineState.InLobby ? nameof(UIHallPicBook) : nameof(UIBattlePicBook);

    /// <summary>The player has chosen it.</summary>
    public bool IsSet => id == FormationRecommendManager.Instance.RecommendSet;

    public bool IsStarCollect => FormationRecommendManager.Instance.ListRecommendCollect.Contains(id);

    /// <summary>Line-ups without a name are called after their greatest synergies.</summary>
    public string GetRecommendName => name != "" && name != userName ? name
        : string.Join(Localization.ListMark,
            GetIdentityDatas.OrderByDescending(static synergy => synergy.ActiveCount).Take(MostNames)
                .Select(static synergy => synergy.LocalizationName));

    [JsonIgnore] // readers don't tell it from the field
    public string UserName => Fact("Recommend_UITab_05", userName);

    public string GetTime => createTime < 1 ? "" : Fact("Recommend_UITab_06", $"{Util.GetSvrDateTime(createTime / 1000):yyyy.M.d}");

    public string GetCupStrByGrade => Fact("Common_Cup", grade);

    public string GetThumbNumStr => thumbNum > 0 ? Fact("Recommend_UITab_09", $"{thumbNum}") : "";

    public string GetRaceCountStr => Fact("Recommend_UITab_08", raceCount);

    public string GetWinRateStr => Fact("Recommend_UITab_10", winRate, "%");

    /// <summary>On the button that chooses it.</summary>
    public string GetRecommendStr => Localization.GetText(IsSet ? "Recommend_UIButtom_01" : "Recommend_UIButtom_02");

    /// <returns>Null if somebody has sent something else, or pieces that don't exist.</returns>
    public static RecommendBaseItem? Read(string json) =>
        Read<RecommendBaseItem>(json) is { GetChessCardRes.Count: > 0 } lineUp ? lineUp : null;

    /// <returns>Null for anything else. A text that is there is never null: it will be shown, compared and sent.</returns>
    internal static T? Read<T>(string json) where T : RecommendBaseItem
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, _format);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Pieces by their numbers, without those that don't exist.</summary>
    public static List<ChessCardRes> Find(IEnumerable<string> numbers, uint firstModel = SmallestModel)
    {
        var pieces = new List<ChessCardRes>();
        foreach (var number in numbers.Take(MostPieces))
            if (uint.TryParse(number, out var piece)
                && (piece < firstModel
                    ? ChessCardResManager.Instance.GetResByCardId(piece, 1)
                    : ChessCardResManager.Instance.GetResByEntityId(piece)) is { } card)
                pieces.Add(card);
        return pieces;
    }

    protected virtual uint FirstModel => SmallestModel;

    static string Fact(string key, string value, string unit = "") => value == "" ? "" : Localization.GetFact(key, value + unit);
}

namespace Mirevo.Client.Battle;

/// <summary>A line-up that a player or the game recommends.</summary>
public class RecommendBaseItem
{
    const int MostPieces = 15;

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

    public virtual List<ChessCardRes> GetChessCardRes
    {
        get
        {
            var pieces = new List<ChessCardRes>();
            foreach (var number in chessIds.Take(MostPieces))
                if (uint.TryParse(number, out var piece)
                    && (piece < FirstModel ? ChessCardResManager.Instance.GetResByCardId(piece, 1) : ChessCardResManager.Instance.GetResByEntityId(piece)) is { } card)
                    pieces.Add(card);
            return pieces;
        }
    }

    /// <summary>The synergies that the pieces wake.</summary>
    public virtual List<IdentityData> GetIdentityDatas => IdentityHelper.GetActiveIdentityGroupEffects(GetChessCardRes, []);

    /// <summary>The player has chosen it.</summary>
    public bool IsSet => id == FormationRecommendManager.Instance.RecommendSet;

    public bool IsStarCollect => FormationRecommendManager.Instance.ListRecommendCollect.Contains(id);
}

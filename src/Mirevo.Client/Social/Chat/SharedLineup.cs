namespace Mirevo.Client.Social;

/// <summary>A line-up that somebody shows to others, as far as the chat reads it.</summary>
public sealed class SharedLineup
{
    const int MostPieces = 15;

    public string name = "";

    /// <summary>Numbers of pieces.</summary>
    public List<string> chessIds = [];

    /// <returns>Null if it can't be read, or has no pieces.</returns>
    public static SharedLineup? Read(string text) =>
        RecordJson.Read(text, typeof(SharedLineup)) is SharedLineup { chessIds.Count: > 0 } lineup ? lineup : null;

    /// <summary>Pictures of its heroes, without those that don't exist.</summary>
    public IEnumerable<object?> Faces()
    {
        const uint FirstModel = 1_000_000; // smaller numbers are those of heroes
        foreach (var number in chessIds.Take(MostPieces))
            if (uint.TryParse(number, out var piece)
                && (piece < FirstModel
                    ? ChessCardResManager.Instance.GetResByCardId(piece, 1)
                    : ChessCardResManager.Instance.GetResByEntityId(piece)) is { } hero)
                yield return new SpriteName($"hero_{hero.CardResId}");
    }
}

namespace Mirevo.Client.Social;

/// <summary>A line-up that somebody shows to others, as far as the chat reads it.</summary>
public sealed class SharedLineup
{
    public string name = "";

    /// <summary>Numbers of pieces.</summary>
    public List<string> chessIds = [];

    /// <returns>Null if it can't be read, or has no pieces.</returns>
    public static SharedLineup? Read(string text) => RecordJson.Read(text, typeof(SharedLineup)) is SharedLineup { chessIds.Count: > 0 } lineup ? lineup : null;
}

namespace Mirevo.Client.Lobby;

/// <summary>A reward for a number of points.</summary>
/// <param name="Index">Its place among all of them.</param>
/// <param name="ProgressValue">The points.</param>
public sealed record TournamentProgressAwardNodeData(int Index, uint ProgressValue, IReadOnlyCollection<Award> Awards, bool IsAchieve,
    bool IsGet, Action<TournamentProgressAwardNodeData> OnGetAward) : ITournamentNode
{
    public bool CanGet => IsAchieve && !IsGet;

    public Node NodeObj { get; set; }
}

namespace Mirevo.LocalServer.Cups;

/// <summary>A group before its match.</summary>
/// <param name="Latest">When the match begins without those who are missing.</param>
sealed record CupRoom(MatchKind Kind, DateTimeOffset Latest)
{
    /// <summary>Ids of all who belong to the group, also of those who aren't there.</summary>
    public required IReadOnlyList<string> Seats { get; set; }

    /// <summary>What takes back the call to somebody who is awaited, by id.</summary>
    public Dictionary<string, Action> Calls { get; } = [];

    /// <summary>Null while somebody is awaited.</summary>
    public DateTimeOffset? Begin { get; set; }
}

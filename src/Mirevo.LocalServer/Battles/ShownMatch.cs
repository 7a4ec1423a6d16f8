namespace Mirevo.LocalServer.Battles;

/// <summary>A match of the cast that can be watched. It is played only once somebody does.</summary>
sealed record ShownMatch(ulong Id, PVPMODE Mode, DateTimeOffset Start, IReadOnlyList<Participant> Participants)
{
    /// <summary>The one whom the list shows.</summary>
    public CastMember Best => Participants.Select(participant => participant.Cast!).MaxBy(member => member.Score)!;

    public bool Has(string playerId) => Participants.Any(participant => participant.Cast!.Id == playerId);
}

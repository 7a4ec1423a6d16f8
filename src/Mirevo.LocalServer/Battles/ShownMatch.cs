namespace Mirevo.LocalServer.Battles;

/// <summary>A match of the cast that can be watched. It follows from its seed, so it is played only once somebody looks.</summary>
sealed record ShownMatch(ulong Id, PVPMODE Mode, DateTimeOffset Start, int Seed, IReadOnlyList<Participant> Participants)
{
    const int LeastWatchers = 2, MostWatchers = 40;

    /// <summary>In the upper half of an id. Those of players' matches never come so far.</summary>
    const uint FirstNumber = 0x4000_0000;

    /// <summary>For matches announced beforehand: under which announcement it runs.</summary>
    public ulong Announcement { get; init; }

    /// <summary>For matches of a cup that a player was in: which one, and which round.</summary>
    public TournamentDesc? Cup { get; init; }

    /// <summary>The one whom the list shows. Not always the best, or a few would be everywhere.</summary>
    public CastMember Face => Participants[(int)((uint)Seed % Participants.Count)].Cast!;

    public DateTimeOffset End => Start + LengthOf(Mode);

    /// <summary>Members of the cast who look on, also when a match takes longer than usual; 0 for matches of players.</summary>
    public static uint WatchersOf(ulong id) => IsId(id) ? (uint)(LeastWatchers + (uint)id % (MostWatchers - LeastWatchers)) : 0;

    /// <summary>The shortest of twenty took a minute more.</summary>
    public static TimeSpan LengthOf(PVPMODE mode) => TimeSpan.FromMinutes(mode == PVPMODE.TeamBattle ? 17 : 22);

    public bool Has(string playerId) => Participants.Any(participant => participant.Cast!.Id == playerId);

    public static bool IsId(ulong id) => id >> 32 >= FirstNumber;

    /// <summary>An id that no other match has, also after the server has ended.</summary>
    public static ulong IdOf(long number, int seed) =>
        (ulong)(uint)(FirstNumber + number % 0x3FFF_FFFF) << 32 | (uint)Math.Max(1, seed & int.MaxValue);
}

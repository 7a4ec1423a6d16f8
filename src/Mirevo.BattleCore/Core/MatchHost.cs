namespace Mirevo.BattleCore;

/// <summary>
/// One running match for whoever hosts it: bytes of the clients come in through <see cref="Receive"/>, bytes for them go out through
/// <see cref="Send"/>, and <see cref="Update"/> moves time on. Seats 0 to n − 1 are the players, the next ones the referees, then the
/// observers. Computer players need no client. Not for use by two threads at once.
/// </summary>
public sealed class MatchHost(MatchContent content, MatchSetup setup) : IDisposable
{
    readonly MatchRules rules = new(content, setup);

    /// <summary>Takes one message for the client at a seat. Called during <see cref="Receive"/> and <see cref="Update"/>, in order.</summary>
    public Action<int, byte[]>? Send { get; set; }

    public int PlayerCount => setup.Seats.Count;

    public bool IsOver => rules.Result is not null;

    /// <summary>Places and statistics; null until the match is over.</summary>
    public MatchResult? Result => rules.Result;

    /// <summary>The match itself, to look at.</summary>
    public MatchState State => rules.State;

    /// <summary>
    /// Takes one message of the client at a seat. The seat must come from the connection, never from the bytes. A client's first
    /// message says that it is there; the answer is the whole match as it stands, so a returning player needs nothing else.
    /// </summary>
    /// <returns>False when the message was damaged. It changed nothing.</returns>
    public bool Receive(int seat, ReadOnlySpan<byte> message) => false;

    /// <summary>Moves the match on by so much time and reports what changed. Long gaps are played through in full.</summary>
    public void Update(TimeSpan elapsed)
    {
    }

    /// <summary>Tells the match that a player's or referee's connection came or went. An absent player's seat is played by the computer after a while.</summary>
    public void SetOnline(int seat, bool online)
    {
    }

    /// <summary>Lets one more client watch. It gets what everybody may see.</summary>
    /// <returns>Its seat, for <see cref="Receive"/> and <see cref="Send"/>.</returns>
    public int AddObserver() => 0;

    public void RemoveObserver(int seat)
    {
    }

    /// <summary>A player's rounds so far, for match history.</summary>
    public IReadOnlyList<RoundRecord> RecordsOf(int seat) => rules.RecordsOf(seat);

    public void Dispose()
    {
    }
}

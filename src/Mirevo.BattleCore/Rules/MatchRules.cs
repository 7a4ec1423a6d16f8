namespace Mirevo.BattleCore;

/// <summary>
/// Runs one match: takes the players' commands, checks them, and moves the phases on. Whoever hosts the match calls
/// <see cref="Step"/> every 33.2 ms and reports <see cref="State"/> and <see cref="Happenings"/> to the clients.
/// </summary>
public sealed class MatchRules
{
    public MatchRules(MatchContent content, MatchSetup setup)
    {
        Content = content;
        Setup = setup;
        State = new MatchState
        {
            Seed = setup.Seed,
            Mode = setup.Rules.GameMode,
            Players = [.. setup.Seats.Select((seat, index) => new PlayerState(index) { ControlUid = seat.Uid, Team = seat.Team })],
            Pool = new HeroPool(content, setup.Rules.Heroes),
        };
    }

    public MatchContent Content { get; }

    public MatchSetup Setup { get; }

    public ModeRules Mode => Setup.Rules;

    public MatchState State { get; }

    /// <summary>What happened since the list was last cleared, in order. The host clears it after reporting.</summary>
    public List<Happening> Happenings { get; } = [];

    /// <summary>Places and line-ups once the match is over; null before.</summary>
    public MatchResult? Result { get; private set; }

    /// <summary>One logic step of the match clock.</summary>
    public void Step()
    {
    }

    /// <summary>Carries out a player's command. A refused one changes nothing and gives false.</summary>
    public bool Apply(int seat, in Command command) => false;

    /// <summary>Carries out a referee's command; referees may pause and continue.</summary>
    public bool ApplyReferee(int referee, in Command command) => false;

    /// <summary>A player's client has loaded the match. The first round begins when all have, or after two minutes.</summary>
    public void SetReady(int seat)
    {
    }

    public void SetOnline(int seat, bool online)
    {
    }

    public void SetRefereeOnline(int referee, bool online)
    {
    }

    /// <summary>Log of the player's fight in the current round; empty outside the phases in which it may be seen.</summary>
    public ReadOnlyMemory<byte> FightLogOf(int seat) => default;

    /// <summary>The player's rounds so far, one record each.</summary>
    public IReadOnlyList<RoundRecord> RecordsOf(int seat) => [];
}

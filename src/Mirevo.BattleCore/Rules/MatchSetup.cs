namespace Mirevo.BattleCore;

/// <summary>What a match starts from.</summary>
public sealed class MatchSetup
{
    public required ModeRules Rules { get; init; }

    public int Seed { get; init; }

    /// <summary>One entry per player. In the team mode, seats with equal team numbers play together.</summary>
    public required IReadOnlyList<Seat> Seats { get; init; }

    public int Referees { get; init; }

    /// <summary>Accepts the test commands.</summary>
    public bool CheatsOn { get; init; }

    /// <summary>A room of friends, where players may pause.</summary>
    public bool CustomRoom { get; init; }

    /// <summary>Script of the gamble rules; read only in that mode.</summary>
    public string GambleScript { get; init; } = "";

    public int InitialJackpot { get; init; }

    /// <summary>Keeps the logs of a round's fights for replays. Balance runs switch it off.</summary>
    public bool KeepFightLogs { get; init; } = true;
}

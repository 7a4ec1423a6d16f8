namespace Mirevo.BattleCore;

/// <summary>Who sits at one place of a match.</summary>
public sealed record Seat
{
    /// <summary>Empty for a computer player.</summary>
    public string Uid { get; init; } = "";

    /// <summary>In the team mode, seats with equal numbers play together.</summary>
    public int Team { get; init; }

    /// <summary>Tokens that the player brings into a match with gamble rules.</summary>
    public int Tokens { get; init; }

    /// <summary>Part of the tokens that is paid at the start.</summary>
    public int Ticket { get; init; }

    /// <summary>How the computer plays when it has this seat.</summary>
    public BotGrade Grade { get; init; } = BotGrade.Normal;

    /// <summary>Offers of the shop that a modest computer player notices, per thousand.</summary>
    public int Attention { get; init; } = RivalTable.All;

    /// <summary>The plan that the computer follows at this seat; empty lets it choose.</summary>
    public string Plan { get; init; } = "";

    public bool IsBot => Uid.Length == 0;
}

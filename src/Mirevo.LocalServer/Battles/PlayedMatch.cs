namespace Mirevo.LocalServer.Battles;

/// <summary>A match of one player, for the features that count it.</summary>
/// <param name="Status">What the client gets: features add their figures.</param>
/// <param name="Rank">0 is the first place.</param>
sealed record PlayedMatch(CSNtfPvpStatus Status, int Rank, CSDTPvpPlayerStat Player)
{
    public PVPMODE Mode => Status.Mode;

    public required MatchDeeds Deeds { get; init; }

    /// <summary>A match that was left early gives nothing, and neither does one among friends.</summary>
    public required bool Counts { get; init; }

    public bool Has(string player) => Status.CampResult.Camp.Any(camp => camp.PlayerStat.Any(each => each.Id == player));

    /// <summary>
    /// By how much the match advances a task. The target is the condition's first parameter; the others narrow what counts.
    /// </summary>
    public uint Advances(Cond condition)
    {
        if (!Counts || condition.Mode != "" && !condition.Mode.Contains((char)('0' + Mode)))
            return 0;
        return condition.Type switch
        {
            CONDTYPE.IndividualTeamingPvp or CONDTYPE.AllFightOne => 1,
            CONDTYPE.AccumulativeRank => Rank < condition.Para[1] ? 1u : 0,
            CONDTYPE.AccumulativeRoundWin => Player.WinRound,
            CONDTYPE.AccumulativeGainGold => Deeds.Gold,
            CONDTYPE.AccumulativeBuyChess => Deeds.Bought,
            CONDTYPE.AccumulativeComposeChess => (uint)Deeds.Combined.Length,
            CONDTYPE.AccumulativeComposeEquip => Deeds.Crafted,
            _ => 0,
        };
    }
}

using Mirevo.LocalServer.Features;

namespace Mirevo.LocalServer.Battles;

/// <summary>Who may begin a match now. Every way into one asks here.</summary>
sealed class Admission(Searches searches, BattleList battles, PenaltyFeature penalties, AgeFeature ages)
{
    public RESULT Check(IReadOnlyCollection<Account> players, PVPMODE mode) =>
        players.Any(searches.IsBusy) ? RESULT.TeamPvping
        : players.Any(ages.HasPlayedEnough) ? RESULT.GrowupDefendFrozed
        : players.Any(player => penalties.MustWait(player, mode)) ? RESULT.PlayerBePunished
        : RESULT.Success;

    /// <summary>Whoever only looks on has to be there, but may be young.</summary>
    public RESULT Check(Team team, PVPMODE mode) => IsBusy(team) ? RESULT.TeamPvping
        : Check([.. team.Players.Select(member => member.Account).OfType<Account>()], mode);

    /// <summary>Friends of the cast play one match at a time, too. The nameless computer players of a room always have time.</summary>
    public bool IsBusy(Team team) => team.People.Any(searches.IsBusy) || battles.ComputerPlayers.Any(id => team.Find(id) != null);
}

/*
 * Lets callers ask SelfPlayerInfo, through an extension block, whether some running cup with an
 * even id has opened its sign-up.
 */
namespace Mirevo.Client.Social;

static class TournamentRanking
{
    extension(SelfPlayerInfo)
    {
        /// <summary>A tournament with a ranking has begun.</summary>
        public static bool CheckTournamentRankAvailable() =>
            TournamentMgr.Instance.GetAlreadyBeginTournamentByType(TOURNAMENTTYPE.TournamentTournament, true)
                .Exists(tournament => tournament.TournamentId % 2 == 0 && TournamentUtility.EnrollIsBegin(tournament, out _));
    }
}

namespace Mirevo.Client.Lobby;

/// <summary>How the player comes to the matches of a cup: by a search, or by way of a room.</summary>
static class CupMatches
{
    extension(TournamentUtility)
    {
        /// <summary>Whether the player can play a game of the tournament now.</summary>
        /// <param name="switchModeIfOk">The start button plays it then.</param>
        public static bool CheckTournamentMode(TournamentPackInfo info, bool switchModeIfOk, bool showTipIfError) =>
            Check(info, TeamManager.Instance.IsValid, switchModeIfOk, showTipIfError);

        static bool Check(TournamentPackInfo info, bool hasTeam, bool switchModeIfOk, bool showTipIfError)
        {
            var tip = "Tournament_Tips_41";
            if (hasTeam || !TournamentUtility.CheckTournamentValid(info, out tip)
                || TournamentUtility.JudgeTournamentStateIsOut(info, out tip)
                || !TournamentUtility.CheckRoundIsVaild(info.StatusInfo.CurRoundInfo, out tip)
                || !TournamentUtility.JudgeRoundIsActivity(info.StatusInfo.CurRoundInfo, out tip))
            {
                if (showTipIfError)
                    UIPopupTips.ShowLocalized(tip);
                return false;
            }
            if (switchModeIfOk)
            {
                TournamentMgr.Instance.CurTournamentIdInMode = info.TournamentId;
                ModeMgr.Instance.PlayerSetPvpType(ePvpType.Tournament);
            }
            return true;
        }
    }

    extension(TournamentMgr cups)
    {
        /// <summary>
        /// Starts the next match of a tournament. Those who have met in a round play its other matches together, too: only the first one
        /// is searched for.
        /// </summary>
        public void ReqTournamentPVP(ulong id, bool showTips = true)
        {
            var team = TeamManager.Instance;
            var isUnanswered = team is { HasTeam: true, IsRoom: false, IsInTournamentRoom: false, MemberIds.Count: 1 }; // its invitation
            if (cups.GetTournamentPackInfoById(id) is not { Data: { } data } cup
                || !TournamentUtility.Check(cup, team.HasTeam && !isUnanswered, switchModeIfOk: true, showTips))
                return;
            var isSearched = data.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupMatch;
            if (isSearched && cup.StatusInfo.LastGameId == 0)
            {
                if (isUnanswered)
                    team.ReqLeaveTeam(Search);
                else
                    Search();
            }
            else if (isSearched || data.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupFixed)
                TeamManager.Instance.ReqJoinTeam(new TeamManager.JoinTeamData { JoinType = JOINTEAMTYPE.Tournament, TournamentID = id });

            void Search() => CMatch.ReqTournamentMatchMessage(id);
        }
    }
}

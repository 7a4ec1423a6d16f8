namespace Mirevo.Client.Lobby;

static class TournamentMode
{
    extension(SelfPlayerInfo)
    {
        /// <summary>Keeps the tournament mode selected only while the player is signed up for the chosen tournament.</summary>
        public static void CheckTournamentStatusChange()
        {
            var tournaments = TournamentMgr.Instance;
            if (tournaments.CurTournamentIdInMode != 0
                && tournaments.CheckTournamentValidAndEnrollById(tournaments.CurTournamentIdInMode, true))
                ModeMgr.Instance.PlayerSetPvpType(ePvpType.Tournament);
            else
            {
                tournaments.CurTournamentIdInMode = 0;
                if (ModeMgr.Instance.CurrentPvpType == ePvpType.Tournament)
                    ModeMgr.Instance.CheckPvpTypeValidity();
            }
        }
    }
}

namespace Mirevo.Client.Lobby;

static class WatchChecks
{
    extension(SpectatorMgr spectators)
    {
        /// <summary>Nobody watches while they look for a match, or leaves a team alone for it.</summary>
        public bool CheckCanSpectator(bool bShowTips)
        {
            var tip = CMatch.ExpectSec >= 1
                ? "Spectator_9" : TeamManager.Instance is { HasTeam: true, MemberIds.Count: > 1 } ? "Spectator_10" : null;
            if (tip != null && bShowTips)
                UIPopupTips.ShowLocalized(tip);
            return tip == null;
        }
    }
}

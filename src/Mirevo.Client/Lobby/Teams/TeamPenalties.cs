namespace Mirevo.Client.Lobby;

static class TeamPenalties
{
    extension(CPunishment)
    {
        /// <summary>Whether somebody in the team must not play the current mode.</summary>
        /// <param name="showTipes">Key of a text with a placeholder for the remaining time. An empty one shows nothing.</param>
        public static bool IsPunishmentByMemberIds(string showTipes)
        {
            if (!CPunishment.CanBeForbidden(ModeMgr.Instance.CurrentMode))
                return false;
            var time = TeamManager.Instance.MemberIds
                .Select(
                    static id => PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.GetPunishmentTimeByType(PUNISHMENTTYPE.ForbidPlayGame))
                .FirstOrDefault(static time => !string.IsNullOrEmpty(time));
            if (time != null && showTipes != "")
                UIPopupTips.Show(Localization.GetText(showTipes, time));
            return time != null;
        }
    }
}

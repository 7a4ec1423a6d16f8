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
            var time = BanInTeam;
            if (time != null && showTipes != "")
                UIPopupTips.Show(Localization.GetText(showTipes, time));
            return time != null;
        }

        /// <summary>The same for invitations. Everybody may invite into a room.</summary>
        public static bool IsTeamPlayerPunishme(string showTips)
        {
            var isBanned = !HallCreateRoomState.IsInstanceActive && BanInTeam != null;
            if (isBanned && showTips != "")
                UIPopupTips.ShowLocalized(showTips);
            return isBanned;
        }

        /// <summary>Whether the player must not do this now. Rooms are free.</summary>
        /// <inheritdoc cref="CPunishment.IsPunishmentByTypeByMode"/>
        public static bool IsPunishmentByType(PUNISHMENTTYPE type, string showTips) =>
            !HallCreateRoomState.IsInstanceActive && CPunishment.IsBanned(type, showTips);
    }

    /// <summary>Time left for the first member who must not play; null if all may.</summary>
    static string? BanInTeam => TeamManager.Instance.MemberIds
        .Select(static id => PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.GetPunishmentTimeByType(PUNISHMENTTYPE.ForbidPlayGame))
        .FirstOrDefault(static time => !string.IsNullOrEmpty(time));
}

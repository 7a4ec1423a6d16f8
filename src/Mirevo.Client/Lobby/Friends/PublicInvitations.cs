namespace Mirevo.Client.Lobby;

/// <summary>Invitations to everybody: into a team, to watch a match, or into a guild.</summary>
public static class PublicInvitations
{
    extension(ChatMgr)
    {
        /// <summary>Key of the words that an invitation begins with.</summary>
        public static string StandardInvitation(INVITETYPE type) =>
            type != INVITETYPE.InviteTeam ? "Chat_Invite_Spectator_1" : TeamManager.Instance.IsRoom ? "Team_44" : "Team_29";
    }

    extension(ChatMgr chat)
    {
        /// <param name="des">The player's words. The standard text is shown to each reader in the own language.</param>
        /// <param name="roomId">The team.</param>
        /// <param name="roomType">Its <see cref="PVPMODE"/>.</param>
        /// <param name="ended">Gets whether the server has taken it.</param>
        public void ReqSendInviteMsg(string des, uint roomId, int roomType, INVITETYPE type, ulong tournamentRoundId = 0,
            Action<bool>? ended = null)
        {
            if (CPunishment.IsPunishmentByType(PUNISHMENTTYPE.ForbidPlayGame, "Punishment_9")
                || CPunishment.IsTeamPlayerPunishme("Punishment_18"))
            {
                ended?.Invoke(false);
                return;
            }
            var key = ChatMgr.StandardInvitation(type);
            var isStandard = des == Localization.GetText(key);
            var own = isStandard ? "" : OrskParam.IsOrskChannel ? des : Util.ReplaceBadWord(des, '*');
            var invite = new InviteInfo
            {
                MemberCount = TeamManager.Instance.MemberIds.Count, RoomId = (int)roomId, RoomType = roomType, InviteDes = own,
                Key = isStandard ? key : "", TournamentRoundId = tournamentRoundId,
            };
            var map = type == INVITETYPE.InviteObserve ? BattleLogicHelper.CreateInfo?.Workshop : WorkshopMgr.Instance.CurSetting;
            Hall.Ask(new CSReqWorldInvite
            {
                Content = invite.Write(), Mode = map != null && roomType != (int)PVPMODE.Custom ? 0 : roomType, TeamId = roomId,
                Type = type, InviteDes = own, WSSetting = map,
            }, ended: answer =>
            {
                chat.Pauses.Until(EChatType.INVITE_CHAT, answer == null ? null : answer.Rsp.WorldInvite?.NextSendTime ?? 0);
                var isTaken = chat.Rules.IsTaken(EChatType.INVITE_CHAT, answer);
                if (isTaken)
                    UIPopupTips.ShowLocalized("Friend_SendSmsFriendSuccess");
                ended?.Invoke(isTaken);
            }, quiet: true);
        }
    }
}

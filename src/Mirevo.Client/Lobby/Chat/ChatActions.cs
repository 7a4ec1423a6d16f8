/*
 * Decides which button a chat message gets, what a click on it does, and how an invitation reads
 * as text. NameOf picks the button and Do runs the action that belongs to it. Do doesn't repeat
 * the conditions of NameOf, so its caller has to leave out messages for which NameOf gives an
 * empty key. AsText puts the words of an invitation into a copy of the message. Nothing is stored
 * here; the managers are asked on each call.
 */
namespace Mirevo.Client.Lobby;

/// <summary>What can be done with a message: follow its invitation, or have it translated.</summary>
static class ChatActions
{
    /// <returns>Key of the button's text; empty for none.</returns>
    public static string NameOf(in ChatMsgData message) => message switch
    {
        { Invite: { InviteType: INVITETYPE.InviteObserve } } => "Spectator_0",
        { Invite: { InviteType: INVITETYPE.InviteTeam } invite } when invite.RoomId == TeamManager.Instance.TeamId => "",
        { Invite: { InviteType: INVITETYPE.InviteGuild } invite } when invite.GuildId == GuildManager.Instance.Guild.ID => "",
        { Invite: not null } => "Invite_Accept",
        { Type: MsgType.Common or MsgType.Guild } when ChatMgr.IsValidTranslate && !SelfPlayerInfo.IsSelf(message.UserId)
            && !CampLine.Is(message.Msg)
            && ChatMgr.Instance.GetMsgStateAndTranslator(message.MsgId, out _) == ChatMsgTranslateState.Untranslator => "Chat_Translate",
        _ => "",
    };

    public static void Do(in ChatMsgData message)
    {
        switch (message.Invite)
        {
            // Without an invitation, translating is the only action that NameOf offers.
            case null:
                ChatMgr.Instance.TranslatorText(message.MsgId, message.Msg);
                break;
            case { InviteType: INVITETYPE.InviteObserve } invite:
                Watch(invite, message);
                break;
            case { InviteType: INVITETYPE.InviteGuild } invite:
                GuildUtility.OpenGuildDetailInfo(invite.GuildId ?? "");
                break;
            // Has to stay last, since it takes whatever is left: team invitations and any type
            // without a case of its own.
            case var invite:
                Join(invite, message.UserId);
                break;
        }
    }

    /// <summary>An invitation says what it is for.</summary>
    public static ChatMsgData AsText(in ChatMsgData message) =>
        message.Invite is { } invite ? message with { Msg = WordsOf(invite) } : message;

    static string WordsOf(InviteInfo invite)
    {
        // A description in the invitation goes before the text of its key. Rich text is removed,
        // so that it can't change how the row looks.
        var words =
            Util.RemoveRichTextChar(string.IsNullOrEmpty(invite.InviteDes) ? Localization.GetText(invite.Key ?? "") : invite.InviteDes);
        // Seats are shown as members of all: 1 member for a custom match on a players' map gives
        // "1/8".
        return invite.InviteType switch
        {
            INVITETYPE.InviteTeam => Localization.GetText("Team_28", ModeOf(invite), words, $"{invite.MemberCount}/{SeatsOf(invite)}"),
            INVITETYPE.InviteObserve => Localization.GetText("Spectator_Season37", words,
                NameOfMatch(invite.TournamentRoundId, invite.RoomType, invite.MapId, invite.SubMapId)),
            INVITETYPE.InviteGuild => $"{Util.RemoveRichTextChar(invite.GuildName ?? "")}: {words}",
            _ => words,
        };
    }

    /// <summary>A cup's round, a players' map with its variant, or a mode of the game.</summary>
    public static string NameOfMatch(ulong cupRound, int mode, int mapId = 0, int subMapId = 0) =>
        CfgDataMgr.Instance.TryGetTournamentRoundData(cupRound, out var round) ? Localization.GetText(round.NoticeTitle)
            : NameOfMode(mapId, subMapId, mode);

    /// <summary>A players' map with its variant, or a mode of the game.</summary>
    public static string NameOfMode(int mapId, int subMapId, int mode)
    {
        // Map 0 stands for no players' map, so mode 5 gives the text of "Mode_Type_5".
        if (mapId == 0)
            return Localization.GetText($"Mode_Type_{mode}");
        var map = WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(mapId, true);
        // An unknown map gives an empty name, not the name of the mode.
        return map == null ? "" : Util.RemoveRichTextChar(WorkshopUtility.NameOf(map, subMapId));
    }

    static string ModeOf(InviteInfo invite) => NameOfMode(invite.MapId, invite.SubMapId, invite.RoomType);

    /// <summary>
    /// On a players' map a custom match has 8 seats and any other mode 4. Without a map the mode's
    /// config decides, and a mode without config gives 0.
    /// </summary>
    static uint SeatsOf(InviteInfo invite) => invite.MapId != 0
        ? invite.RoomType == (int)PVPMODE.Custom ? 8u : 4
        : CfgDataMgr.Instance.GetModeDataCfgInfo((PVPMODE)invite.RoomType)?.TeamPlayerNum ?? 0;

    /// <summary>
    /// Follows a team invitation. Its RoomId is the id of the team, which is also what NameOf
    /// compares with the player's own team.
    /// </summary>
    static void Join(InviteInfo invite, string sender)
    {
        // The match is checked first, so a player in a match gets this tip and the punishment
        // isn't asked for. The sender counts as a friend only if both follow each other.
        if (OnlineState.InMatch)
            UIPopupTips.ShowLocalized("Invite_Tips_5");
        else if (!CPunishment.IsPunishmentByTypeByMode(PUNISHMENTTYPE.ForbidPlayGame, "Punishment_8", (PVPMODE)invite.RoomType))
            TeamManager.Instance.CommonJoinTeam(new TeamManager.JoinTeamData
            {
                TeamId = (uint)invite.RoomId, JoinType = JOINTEAMTYPE.Link, MapId = invite.MapId, SubMapId = invite.SubMapId,
                IsFriend = FriendsDataMgr.Instance.CheckFriendStatuByIdByType(sender, FRIENDTYPE.FollowEachOther),
            }, (PVPMODE)invite.RoomType);
    }

    static void Watch(InviteInfo invite, in ChatMsgData message)
    {
        // Who is in a match can't start watching another; the tip depends on whether the player
        // only watches the current one.
        if (OnlineState.InMatch)
            UIPopupTips.ShowLocalized(BattleLogicHelper.CreateInfo is { IsWatch: true } ? "Spectator_16" : "Spectator_15");
        else
            SpectatorMgr.Instance.FollowWatch(invite.PvpId, message.UserId, message.UserName, "AcceptPublicInvite");
    }
}

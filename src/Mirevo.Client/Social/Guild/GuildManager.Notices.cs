/*
 * Handles what the server sends unasked: the state at login, joining and removal, and changes to
 * members, roles, chat, log, applicants and invitations. The handlers are bound to message ids by
 * attribute, and Initialize registers them through Hear. They update the shared Guild,
 * GuildInviteList or chat first and raise events through Fire or TellChange afterwards, so that
 * listeners read the new state. Joining loads the rest of the guild through ReqGuildHome, while
 * removal ends in LeaveGuild.
 */
namespace Mirevo.Client.Social;

/// <summary>What the server says by itself.</summary>
public partial class GuildManager
{
    [CsTcpMsgCallback(CSMsgID.NtfGuildInfo)]
    void OnNtfLoginGuildInfo(CSNtfGuildInfo login)
    {
        // LeaveGuild does nothing without a known guild, so a player who had none sees no tip
        // here.
        if (login.GuildID == "")
            LeaveGuild(hasToWait: false, "Guild_Member_TipsContent_05"); // while the link was broken
        // Has to follow LeaveGuild, which sets this field to 0 when nobody has to wait.
        _exitTimeTick = login.ExitTs;
        ChatMgr.Instance.ClearGuildChatMsg();
        foreach (var line in login.Chats)
            ChatMgr.Instance.AddGuildChatMsg(line);
        if (login.GuildID != "")
            ReqGuildHome();
        else
            ReqGuildInviteList(isLocal: false, quiet: true);
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildJoin)]
    void OnNtfGuildJoin(CSNtfGuildJoin news)
    {
        // A notice about the guild already held is dropped, since going on would clear its data
        // and show the tip again.
        if (news.GuildID == "" || news.GuildID == Guild.ID)
            return;
        // Recommendations, invitations and applications only matter without a guild.
        ClearList();
        Guild.Clear();
        Guild.baseInfo.ID = news.GuildID; // a member, even if the rest should not come
        ReqGuildHome(() =>
        {
            if (!Guild.Validate)
                return; // the player has logged out
            UIPopupTips.ShowLocalized("Guild_Join_TipsContent_02");
            Fire(new CEvent.GuildChange(!news.Limit));
        });
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildKickoff)]
    void OnNtfGuildKickOff(CSTcpMsg msg) => LeaveGuild(hasToWait: false, "Guild_Member_TipsContent_05");

    [CsTcpMsgCallback(CSMsgID.NtfGuildMemberChange)]
    void OnNtfGuildMemberChanged(CSNtfGuildMemberChange news)
    {
        if (!Guild.Validate)
            return;
        // IsRemove holds for the whole notice. A new member gets just an id and the lowest role,
        // and an id already listed is skipped so that nobody appears twice.
        foreach (var id in news.Player)
            if (news.IsRemove)
                Guild.RemoveMember(id);
            else if (Guild.GetMember(id) == null)
                Guild.AddMember(new CGuild.Member(new GuildMember { Player = id, Role = GUILDROLETYPE.Member }));
        TellChange(GuildAttachTitleType.GuildMember);
        Fire(new CEvent.GuildInfoChanged());
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildRoleChange)]
    void OnNtfGuildMemberRoleChanged(CSNtfGuildRoleChange news)
    {
        if (news.Infos.Count == 0)
            return;
        // Ids that aren't in the member list are passed over.
        foreach (var info in news.Infos)
            Guild.GetMember(info.Player)?.SetRole(info.Role);
        SelfPlayerInfo.PlayerInfo.GuildInfo.UpdateGuildInfo();
        Fire(new CEvent.GuildMemberRoleChange([.. news.Infos]));
        TellChange(GuildAttachTitleType.GuildMember);
        TellChange(GuildAttachTitleType.GuildApply); // somebody else may answer them now
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildAttrChange)]
    void OnNtfGuildInfoChanged(CSNtfGuildAttrChange news)
    {
        if (news.Attr is not { } change || !Guild.Validate)
            return;
        Guild.OnSync(change);
        SelfPlayerInfo.PlayerInfo.GuildInfo.UpdateGuildInfo();
        Fire(new CEvent.GuildInfoChanged());
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildChat)]
    void OnNtfGuildChat(CSNtfGuildChat news)
    {
        // The pattern also fails on a missing chat or player, so the blacklist is asked only about
        // a speaker with an id.
        if (news.Chat is { Player.Id: { Length: > 0 } speaker } line && !FriendsDataMgr.Instance.IsPlayerInBlacklist(speaker))
            ChatMgr.Instance.AddGuildChatMsg(line);
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildNewLog)]
    void OnNtfGuildNewLog(CSNtfNewGuildLog news)
    {
        if (!Guild.Validate)
            return;
        Guild.AddLogs(news.Logs);
        Fire(new CEvent.GuildLogChanged());
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildApplicantChange)]
    void OnNtfGuildApplyChanged(CSNtfGuildApplicantChange news)
    {
        foreach (var player in news.Applicants)
            if (news.IsRemove)
                Guild.RemoveApplyPlayer(player.Player);
            else
                Guild.AddApply(new CGuild.ApplyPlayer(player.Player, player.Ts));
        TellChange(GuildAttachTitleType.GuildApply);
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildInviteeChange)]
    void OnNtfGuildPlayerInviteChanged(CSNtfGuildInviteeChange news) =>
        MarkInvited([.. news.Applicants.Select(player => player.Player)], news.IsRemove);

    [CsTcpMsgCallback(CSMsgID.NtfGuildNewInvite)]
    void OnNtfGuildInviteChanged(CSNtfGuildNewInvite news)
    {
        if (news.Info is not { ID: not "" } info || Guild.Validate)
            return;
        // A repeated invitation replaces the older one of that guild and moves to the end.
        GuildInviteList.RemoveAll(guild => guild.Id == info.ID);
        GuildInviteList.Add(new CGuild.Brief(info));
        TellChange(GuildAttachTitleType.GuildInvite);
    }
}

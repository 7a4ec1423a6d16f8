namespace Mirevo.Client.Social;

/// <summary>What the server says by itself.</summary>
public partial class GuildManager
{
    [CsTcpMsgCallback(CSMsgID.NtfGuildInfo)]
    void OnNtfLoginGuildInfo(CSTcpMsg msg)
    {
        if (msg.Ntf.GuildInfo is not { } login)
            return;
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
    void OnNtfGuildJoin(CSTcpMsg msg)
    {
        if (msg.Ntf.GuildJoin is not { GuildID: not "" } news || news.GuildID == Guild.ID)
            return;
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
    void OnNtfGuildMemberChanged(CSTcpMsg msg)
    {
        if (msg.Ntf.MemberChange is not { } news || !Guild.Validate)
            return;
        foreach (var id in news.Player)
            if (news.IsRemove)
                Guild.RemoveMember(id);
            else if (Guild.GetMember(id) == null)
                Guild.AddMember(new CGuild.Member(new GuildMember { Player = id, Role = GUILDROLETYPE.Member }));
        TellChange(GuildAttachTitleType.GuildMember);
        Fire(new CEvent.GuildInfoChanged());
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildRoleChange)]
    void OnNtfGuildMemberRoleChanged(CSTcpMsg msg)
    {
        if (msg.Ntf.GuildRoleChange is not { Infos.Count: > 0 } news)
            return;
        foreach (var info in news.Infos)
            Guild.GetMember(info.Player)?.SetRole(info.Role);
        SelfPlayerInfo.PlayerInfo.GuildInfo.UpdateGuildInfo();
        Fire(new CEvent.GuildMemberRoleChange([.. news.Infos]));
        TellChange(GuildAttachTitleType.GuildMember);
        TellChange(GuildAttachTitleType.GuildApply); // somebody else may answer them now
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildAttrChange)]
    void OnNtfGuildInfoChanged(CSTcpMsg msg)
    {
        if (msg.Ntf.GuildAttrChange?.Attr is not { } change || !Guild.Validate)
            return;
        Guild.OnSync(change);
        SelfPlayerInfo.PlayerInfo.GuildInfo.UpdateGuildInfo();
        Fire(new CEvent.GuildInfoChanged());
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildChat)]
    void OnNtfGuildChat(CSTcpMsg msg)
    {
        if (msg.Ntf.GuildChat?.Chat is { Player.Id: { Length: > 0 } speaker } line && !FriendsDataMgr.Instance.IsPlayerInBlacklist(speaker))
            ChatMgr.Instance.AddGuildChatMsg(line);
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildNewLog)]
    void OnNtfGuildNewLog(CSTcpMsg msg)
    {
        if (msg.Ntf.NewGuildLog is not { } news || !Guild.Validate)
            return;
        Guild.AddLogs(news.Logs);
        Fire(new CEvent.GuildLogChanged());
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildApplicantChange)]
    void OnNtfGuildApplyChanged(CSTcpMsg msg)
    {
        if (msg.Ntf.ApplicantChange is not { } news)
            return;
        foreach (var player in news.Applicants)
            if (news.IsRemove)
                Guild.RemoveApplyPlayer(player.Player);
            else
                Guild.AddApply(new CGuild.ApplyPlayer(player.Player, player.Ts));
        TellChange(GuildAttachTitleType.GuildApply);
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildInviteeChange)]
    void OnNtfGuildPlayerInviteChanged(CSTcpMsg msg)
    {
        if (msg.Ntf.InviteeChange is { } news)
            MarkInvited([.. news.Applicants.Select(player => player.Player)], news.IsRemove);
    }

    [CsTcpMsgCallback(CSMsgID.NtfGuildNewInvite)]
    void OnNtfGuildInviteChanged(CSTcpMsg msg)
    {
        if (msg.Ntf.GuildNewInvite?.Info is not { ID: not "" } info || Guild.Validate)
            return;
        GuildInviteList.RemoveAll(guild => guild.Id == info.ID);
        GuildInviteList.Add(new CGuild.Brief(info));
        TellChange(GuildAttachTitleType.GuildInvite);
    }
}

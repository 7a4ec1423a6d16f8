/*
 * Sends the requests that members make and treats their answers. Most methods check rights or free
 * places locally, show a tip if something is missing, and otherwise call Hall.Ask. Approvals,
 * roles, kicks and modifications leave Guild untouched here, because it changes with the notices
 * handled by the OnNtf methods. ReqGuildHome, leaving, dismissing, recommendations and invitations
 * do change local state once the answer is there, and then raise events.
 */
namespace Mirevo.Client.Social;

/// <summary>What members can do. The news that the server sends to all of them change what is shown.</summary>
public partial class GuildManager
{
    /// <summary>Everything about the own guild.</summary>
    public void ReqGuildHome(Action? ended = null) => Hall.Ask(new CSReqGuildHome(), (CSRspGuildHome answer) =>
    {
        // An answer without either half changes nothing and raises no event.
        if (answer is not { Info: { } info, Extra: { } extra })
            return;
        // The guild has to be filled before the player's own guild info is updated and before the
        // events, whose listeners read it.
        Guild.OnSync(info, extra);
        SelfPlayerInfo.PlayerInfo.GuildInfo.UpdateGuildInfo();
        Fire(new CEvent.GuildInfoChanged());
        Fire(new CEvent.GuildLogChanged());
        TellChange(GuildAttachTitleType.GuildMember);
        TellChange(GuildAttachTitleType.GuildApply);
    }, ended: _ => ended?.Invoke(), quiet: true);

    /// <param name="change">What is empty stays as it is.</param>
    public void ReqGuildModify(CSReqGuildModify change, int authority)
    {
        // The caller names the right, because different parts of a guild can need different ones.
        if (HasAuthority(authority, showTips: true))
            Hall.Ask(change, (CSRspGuildModify answer) =>
            {
                AwardConsumeHandler.Consume(answer.Consumes);
                UIPopupTips.ShowLocalized("Guild_Change_TipsContent_01");
            }, once: true);
    }

    public void ReqGuildApprove(string id, bool isReject)
    {
        // The platform check is bound to approvals by the precedence of && over ||, so a rejection
        // needs only the right to deal with applications.
        if (!HasAuthority(GuildAuthorityType.DealApply, showTips: true)
            || !isReject && PlayerInfoManager.Instance.CheckIsPS4Only(id, showTips: true))
            return;
        // Only an approval needs a free place. With a limit of 30 and 30 members, 30 < 30 is false
        // and the tip appears instead of a request.
        if (!isReject && !HasRoleTypeEnough(GUILDROLETYPE.Member))
            UIPopupTips.ShowLocalized("Guild_Join_TipsContent_04");
        else
            Hall.Ask(new CSReqGuildApprove { ID = { id }, IsReject = isReject });
    }

    public void ReqGuildSetRole(CGuild.Member member, GUILDROLETYPE role)
    {
        if (SelfPlayerInfo.IsSelf(member.Id) || !Guild.Validate || PlayerInfoManager.Instance.CheckIsPS4Only(member.Id, showTips: true))
            return;
        var isAppointed = role != GUILDROLETYPE.Member;
        // The limit counts for appointments below owner. With two vices and a limit of two, 2 < 2
        // is false and the request is refused. Going back to plain member needs no place, since
        // everybody is already counted as a member.
        if (isAppointed && role != GUILDROLETYPE.Owner && !HasRoleTypeEnough(role))
            Refusals.Show(RESULT.GuildAppointLimit);
        else
            Hall.Ask(new CSReqGuildSetRole { ID = member.Id, Role = role, Name = member.Name },
                () => UIPopupTips.ShowLocalized(isAppointed ? "Guild_Member_TipsContent_03" : "Guild_Member_TipsContent_04"));
    }

    public void ReqGuildKick(string id)
    {
        if (HasAuthority(GuildAuthorityType.KickMember, showTips: true))
            Hall.Ask(new CSReqGuildKickoff { ID = { id } }, () => UIPopupTips.ShowLocalized("Guild_Member_TipsContent_02"));
    }

    /// <summary>
    /// The guild is cleared only once the answer is there. The wait then starts at server time:
    /// left at 1000 with a RejoinCd of 3600, ExitCD gives 3000 at 1600.
    /// </summary>
    public void ReqGuildExit() => Hall.Ask(new CSReqGuildExit(), () => LeaveGuild(hasToWait: true, "Guild_MainPage_TipsContent_01"));

    public void ReqGuildDismiss() => Hall.Ask(new CSReqGuildDismiss(), () => LeaveGuild(hasToWait: true, "Guild_MainPage_TipsContent_02"));

    /// <param name="isLocal">Only those of the guild's country.</param>
    public void ReqGuildRecommendPlayers(bool isLocal, bool showTips = false) =>
        Hall.Ask(isLocal
            ? new CSReqGuildRecommendPlayers { Country = Guild.baseInfo.Country, Province = Guild.baseInfo.Province } : new(),
        (CSRspGuildRecommendPlayers answer) =>
        {
            if (answer.List.Count == 0)
                return; // nobody new, so those of before stay
            // The new batch replaces the old one, without those already invited: of five players
            // with two invited, three are listed.
            Guild.InvitePlayers.Clear();
            foreach (var player in answer.List.Where(player => !Guild.HasInvitedPlayer(player.Id)))
            {
                // InvitePlayer is built from the id alone, so the player's data has to be stored
                // under that id as well.
                PlayerInfoManager.Instance.FillPlayerBaseInfo(player);
                Guild.InvitePlayers.Add(new CGuild.InvitePlayer(player.Id));
            }
            TellChange(GuildAttachTitleType.GuildPlayerInvite, hasOthers: true);
            TellUpdate(showTips);
        });

    public void ReqGuildInvite(string id, Action? invited = null)
    {
        if (!HasAuthority(GuildAuthorityType.Invite, showTips: true))
            return;
        // Checked after the right, so a player without it hears about the right and not about a
        // full guild.
        if (!HasRoleTypeEnough(GUILDROLETYPE.Member))
            UIPopupTips.ShowLocalized("Guild_Join_TipsContent_04");
        else
            Hall.Ask(new CSReqGuildInvite { Players = { id } }, () =>
            {
                // Marks the player before the callback runs, so that the callback already finds
                // the candidate list without them.
                MarkInvited([id], isRemove: false);
                invited?.Invoke();
                UIPopupTips.ShowLocalized("Guild_Invite_TipsContent_01");
            });
    }

    /// <summary>Asks everybody to join, in the chat for invitations.</summary>
    /// <param name="text">Empty for the usual one.</param>
    public void ReqGuildRecruit(string text, Action sent)
    {
        // Either the written text or the key of the usual one is filled, never both.
        var invite = new InviteInfo { GuildId = Guild.ID, GuildName = Guild.baseInfo.Name, InviteDes = text,
            Key = text == "" ? "Guild_Invite_UIContent_01" : "" };
        Hall.Ask(new CSReqWorldInvite { Content = invite.Write(), InviteDes = text, GuildID = Guild.ID, Type = INVITETYPE.InviteGuild },
            () =>
            {
                UIPopupTips.ShowLocalized("Friend_SendSmsFriendSuccess");
                sent();
            });
    }

    void MarkInvited(IReadOnlyCollection<string> ids, bool isRemove)
    {
        // Works on sets, so an id marked twice or taken back without having been marked does no
        // harm.
        if (isRemove)
            Guild.InvitedPlayers.ExceptWith(ids);
        else
            Guild.InvitedPlayers.UnionWith(ids);
        // Taking an invitation back adds nobody to the candidates; such a player can return with
        // the next recommendations.
        Guild.InvitePlayers.RemoveAll(player => Guild.HasInvitedPlayer(player.Id));
        TellChange(GuildAttachTitleType.GuildPlayerInvite);
    }
}

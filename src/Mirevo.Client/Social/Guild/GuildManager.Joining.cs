namespace Mirevo.Client.Social;

/// <summary>What a player without a guild can do.</summary>
public partial class GuildManager
{
    /// <param name="isLocal">Only those of the player's country.</param>
    public void ReqGuildList(bool isLocal, bool quiet = false, bool showTips = false)
    {
        var (country, province) = OwnArea(isLocal);
        Hall.Ask(new CSReqGuildList { Country = country, Province = province }, (CSRspGuildList answer) =>
        {
            _guildApplyedList.Clear();
            _guildApplyedList.UnionWith(answer.ApplyList);
            Replace(GuildRecommendList, answer.List, GuildAttachTitleType.GuildRecommend, isAsked: !quiet, showTips);
        }, quiet: quiet);
    }

    /// <inheritdoc cref="ReqGuildList"/>
    public void ReqGuildInviteList(bool isLocal, bool quiet = false, bool showTips = false)
    {
        if (!ModelFuncConfig.GetModelFuncOpen(ModelFuncType.Guild))
            return;
        var (country, province) = OwnArea(isLocal);
        Hall.Ask(new CSReqGuildInviteList { Country = country, Province = province }, (CSRspGuildInviteList answer) =>
            Replace(GuildInviteList, answer.List, GuildAttachTitleType.GuildInvite, isAsked: !quiet, showTips), quiet: quiet);
    }

    /// <summary>Looks for a guild by its id. The callback isn't called if there is none.</summary>
    public void ReqGuildInfo(string id, Action<CGuild.Brief> found) =>
        Hall.Ask(new CSReqGuildInfo { IDs = { id.Trim().ToUpperInvariant() } }, (CSRspGuildInfo answer) =>
        {
            if (answer.Info is [{ ID: not "" } info, ..])
                found(new CGuild.Brief(info));
            else
                UIPopupTips.ShowLocalized("Guild_Join_TipsContent_03");
        });

    public void ReqGuildApply(CGuild.Brief guild, bool isInvite)
    {
        if (Guild.Validate)
            return;
        if (ExitCD > 0)
            Refusals.Show(RESULT.GuildRejoinCd);
        else if (guild.IsFull)
            Refusals.Show(RESULT.GuildMemberFull);
        else if (!isInvite && !SelfPlayerInfo.CheckCup((int)guild.Info.RequireCup))
            UIPopupTips.ShowLocalized("Guild_Join_TipsContent_05");
        else
            Hall.Ask(new CSReqGuildApply { ID = guild.Id, IsInvite = isInvite }, () =>
            {
                if (isInvite || !guild.Info.RequirePermit)
                    return; // the news of joining follows
                _guildApplyedList.Add(guild.Id);
                Fire(new CEvent.GuildApplySucceed());
                UIPopupTips.ShowLocalized("Guild_Join_TipsContent_01");
            });
    }

    public void ReqGuildRefusedInvited(string id) => Hall.Ask(new CSReqGuildRejectInvite { GuildID = id }, () =>
    {
        GuildInviteList.RemoveAll(guild => guild.Id == id);
        TellChange(GuildAttachTitleType.GuildInvite);
    });

    public void ReqGuildCreate(CSReqGuildCreate wishes) => Hall.Ask(wishes, (CSRspGuildCreate answer) =>
    {
        AwardConsumeHandler.Consume(answer.Consumes);
        ClearList();
        Guild.OnSync(answer.Info,
            new GuildExtraInfo { Members = { new GuildMember { Player = SelfPlayerInfo.UserId, Role = GUILDROLETYPE.Owner } } });
        SelfPlayerInfo.PlayerInfo.GuildInfo.UpdateGuildInfo();
        UIPopupTips.ShowLocalized("Guild_Create_TipsContent_08");
        Fire(new CEvent.GuildChange(isAutoJoin: false));
    }, once: true);

    static (string, uint) OwnArea(bool isLocal) =>
        isLocal ? (GuildUtility.OwnCountry, SelfPlayerInfo.PlayerInfo.Province) : ("", 0);

    static void Replace(List<CGuild.Brief> guilds, IList<GuildBaseInfo> news, GuildAttachTitleType list, bool isAsked, bool showTips)
    {
        if (news.Count == 0 && guilds.Count == 0)
            return; // nothing has changed
        guilds.Clear();
        guilds.AddRange(news.Where(info => info.ID != "").DistinctBy(info => info.ID).Select(info => new CGuild.Brief(info)));
        TellChange(list, hasOthers: isAsked);
        TellUpdate(showTips);
    }
}

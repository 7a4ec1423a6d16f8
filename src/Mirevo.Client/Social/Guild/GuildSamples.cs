/*
 * Opens each guild window with invented data, so that it can be looked at without a server. All
 * maps a sample's name to an action that loads the config tables and then runs the sample. Samples
 * that need a guild call Join first, which writes players and a guild into the shared singletons.
 * Info makes the base data of a guild from a name and an index, and Chat fills the guild chat.
 */
namespace Mirevo.Client.Social;

sealed class GuildSamples : WindowSamples
{
    /// <summary>
    /// Serves as the guilds' notice and as every third chat line.
    /// </summary>
    const string Notice = "We play in the evening and laugh about every round.";

    /// <summary>
    /// The position counts: Join takes index 4, and the details sample index 0.
    /// </summary>
    static readonly string[] _guilds =
        ["Lanternkeepers", "Sixspoons", "Farthunder", "Mossfeet", "Teapots", "Lateshift", "Roundtable"];

    /// <summary>
    /// Each access builds the dictionary anew. Nothing is loaded or opened until one of its actions
    /// is called.
    /// </summary>
    public override Dictionary<string, Action> All => new Dictionary<string, Action>
    {
        [nameof(UIHallGuildJoin)] = () =>
        {
            GuildManager.Instance.GuildRecommendList.AddRange(_guilds.Select((name, i) => new CGuild.Brief(Info(name, i))));
            UIHallGuildJoin.ShowUI();
            UIScreenLock.Reset();
        },
        [nameof(UIHallGuildMain)] = () =>
        {
            // Data comes before the window, because Join calls OnSync directly and raises none of
            // the events that ReqGuildHome does.
            Join(GUILDROLETYPE.Owner);
            Chat();
            UIHallGuildMain.ShowUI();
        },
        [nameof(UIHallGuildMembers)] = () =>
        {
            Join(GUILDROLETYPE.Owner);
            UIHallGuildMembers.ShowUI();
        },
        [nameof(UIHallGuildMembers) + "-applicants"] = () =>
        {
            // Shows the applicants, 7 and 8 from Join, as a vice sees them and not as the owner.
            Join(GUILDROLETYPE.Vice);
            UIHallGuildMembers.ShowUI(AttachTab.UIGuildApplyView);
        },
        [nameof(UIHallGuildMembers) + "-invitations"] = () =>
        {
            Join(GUILDROLETYPE.Owner);
            // Join makes members of 1 to 6 only, so 7 is still somebody to invite.
            GuildManager.Instance.Guild.InvitePlayers.Add(new CGuild.InvitePlayer("7"));
            UIHallGuildMembers.ShowUI(AttachTab.UIGuildPlayerInviteView);
        },
        [nameof(UIHallGuildCreateDetails)] = () =>
        {
            UIHallGuildCreateDetails.ShowUI();
            // Has to follow ShowUI, since it reaches into the window's instance.
            UIHallGuildCreateDetails.Instance.NameInputField.Text = "Teapots";
        },
        [nameof(UIHallGuildDetailsInfo)] = () => UIHallGuildDetailsInfo.OpenUI(new CGuild.Brief(Info(_guilds[0], 0))),
        [nameof(UIGuildRename)] = () =>
        {
            Join(GUILDROLETYPE.Owner);
            UIGuildRename.ShowPopup();
        },
        [nameof(UIGuildChangeNotice)] = () =>
        {
            Join(GUILDROLETYPE.Owner);
            UIGuildChangeNotice.ShowPopup();
        },
        [nameof(UIGuildRecruit)] = () =>
        {
            Join(GUILDROLETYPE.Owner);
            UIGuildRecruit.ShowPopup();
        },
        [nameof(UIGuildSelectTags)] = () => UIGuildSelectTags.OpenUI([2001, 2004], _ => { }),
        [nameof(UISelectRankLimit)] = () => UISelectRankLimit.OpenUI(3, _ => { }),
        [nameof(UIGuildSelectLogo)] =
            () => UIGuildSelectLogo.OpenUI(1003, CfgDataMgr.Instance.GetGuildCommonCfg()?.ChangePatternConsume, _ => { }),
        [nameof(UIGuildJoinCondition)] = () =>
        {
            Join(GUILDROLETYPE.Owner);
            UIGuildJoinCondition.ShowPopup();
        },
        [nameof(UIGuildMemberManagement)] = () =>
        {
            Join(GUILDROLETYPE.Owner);
            // Member 3 is the first with the plain member role, and so stands below the owner who
            // looks.
            UIGuildMemberManagement.OpenUI(GuildManager.Instance.Guild.GetMember("3"));
        },
        [nameof(UIGuildFindPlayer)] = () =>
        {
            Join(GUILDROLETYPE.Owner);
            UIGuildFindPlayer.ShowPopup();
            // Relies on Join having stored member 3 and the base data of that player.
            UIGuildFindPlayer.Instance.Show(GuildManager.Instance.Guild.GetMember("3")!.BaseInfo!);
        },
    }.ToDictionary(sample => sample.Key, sample => (Action)(() =>
    {
        // In the game this is part of the login.
        CfgDataMgr._ReloadGuildLvCfg();
        CfgDataMgr._ReloadTags();
        CfgDataMgr._ReloadGuildCommonCfg();
        // Runs last, because samples read these tables while they open, as the one for logos does
        // with its price.
        sample.Value();
    }));

    /// <summary>
    /// Index 4 gives ID 10005, Sign 1005, level 1 + 4 % 3 = 2, 15 members, a needed permit and the
    /// tags 2005, 2004 and 2009. Levels go round from 1 to 3.
    /// </summary>
    static GuildBaseInfo Info(string name, int i) => new()
    {
        ID = $"{10_001 + i}", Name = name, Sign = 1001 + i, Notice = Notice, Country = "US", Level = 1 + i % 3, Exp = 120,
        MemberCount = 7 + i * 2, OwnerName = People[i % People.Length], Owner = "1", RequirePermit = i % 2 == 0, RequireCup = i,
        Tags = { 2001 + i, 2004, 2009 },
    };

    static void Chat()
    {
        // Speakers are 2 to 6, never the player, who is 1. Id and name belong together: i = 0
        // gives id 2 and People[1], as in Join.
        for (var i = 0; i < 12; i++)
            ChatMgr.Instance.AddGuildChatMsg(new GuildChatInfo { Content = i % 3 == 0 ? Notice : "Good morning!",
                Player = new CSDTPlayerSimpleInfo { Id = $"{i % 5 + 2}", UsrName = People[i % 5 + 1] } });
    }

    static void Join(GUILDROLETYPE role)
    {
        (SelfPlayerInfo.UserId, SelfPlayerInfo.PlayerInfo.UserId, SelfPlayerInfo.PlayerInfo.UserName) = ("1", "1", People[0]);
        // Ids start at 1 and People at 0: id 3 is People[2], with level 12 and MMR 1350.
        for (uint id = 1; id <= People.Length; id++)
            PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = $"{id}", UsrName = People[id - 1], Level = id * 4,
                HeadPic = 12000 + id, MMR = 900 + id * 150, Country = "US" });
        // One moment for all times. Applicant 7 has waited a little over an hour, applicant 8 for
        // 25 hours.
        var now = Util.GetSvrUtcTime();
        var extra = new GuildExtraInfo
        {
            Members =
            {
                Enumerable.Range(1, 6).Select(id => new GuildMember
                {
                    Player = $"{id}", ActiveScore = 40 - id * 5,
                    Role = id == 1 ? role : id == 2 ? GUILDROLETYPE.Officer : GUILDROLETYPE.Member,
                }),
            },
            Players = { new GuildApplicant { Player = "7", Ts = now - 4000 }, new GuildApplicant { Player = "8", Ts = now - 90_000 } },
        };
        // Oldest first: the founding lies 200,000 seconds back, and the last entry 200,000 - 13 *
        // 14,000 = 18,000, which is five hours.
        for (var i = 0; i < 14; i++)
            extra.Logs.Add(new GuildLog { Key = i == 0 ? "Guild_Log_Founded" : "Guild_Log_Joined",
                Para = { ["$player"] = People[i % People.Length] }, Ts = now - 200_000 + i * 14_000 });
        // Takes the same way into the guild as the answer to ReqGuildHome.
        GuildManager.Instance.Guild.OnSync(Info(_guilds[4], 4), extra);
    }
}

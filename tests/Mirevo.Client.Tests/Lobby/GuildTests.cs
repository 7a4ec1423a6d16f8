namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class GuildTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>Else "Remove" hits somebody else.</summary>
    [Fact]
    public void AListKeepsThePersonAndNotTheRow()
    {
        new GuildSamples().All[nameof(UIHallGuildMembers)]();
        _lobby.Run(1);
        var list = UIHallGuildMembers.Instance.Node.GetBelow<UIGuildListView>()!;
        list.SortBy((int)GuildListSortType.WAU);
        Assert.Equal("1", list.SelectData!.Id);
        // A click must not hit somebody who has just come.
        GuildManager.Instance.Guild.Members.Add(new(new GuildMember { Player = "5", ActiveScore = 99999 }));
        CEventManager.FireEvent(null, new CEvent.GuildListRefresh(GuildAttachTitleType.GuildMember));
        Assert.Equal("1", list.SelectData!.Id);
        list.Select(GuildManager.Instance.Guild.GetMember("3")!);
        GuildManager.Instance.Guild.Members.RemoveAll(member => member.Id == "2");
        CEventManager.FireEvent(null, new CEvent.GuildListRefresh(GuildAttachTitleType.GuildMember));
        foreach (var column in (int[])[(int)GuildListSortType.Role, (int)GuildListSortType.Level, (int)GuildListSortType.Level])
        {
            list.SortBy(column);
            Assert.Equal("3", ((CGuild.Member)list.SelectData!).Id);
        }
    }

    /// <summary>Else the leader lets in somebody else.</summary>
    [Fact]
    public void WhenAnApplicantGoesNobodyIsChosen()
    {
        new GuildSamples().All[nameof(UIHallGuildMembers)]();
        var (window, guild) = (UIHallGuildMembers.Instance, GuildManager.Instance.Guild);
        guild.ApplyPlayers.Clear();
        foreach (var id in (string[])["pim", "odette", "rusk"])
        {
            PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = id, UsrName = id });
            guild.ApplyPlayers.Add(new(id, 0));
        }
        UIHallGuildMembers.ShowUI(AttachTab.UIGuildApplyView);
        _lobby.Run(1);
        window.UIGuildApplyView.Select(guild.ApplyPlayers[1]);
        Assert.True(window.ButtonPass.ActiveSelf);
        guild.ApplyPlayers.RemoveAt(1);
        for (var time = 0; time < 2; time++) // and news of the others don't change that
        {
            CEventManager.FireEvent(null, new CEvent.GuildListRefresh(GuildAttachTitleType.GuildApply));
            Assert.Equal((null, false), (window.UIGuildApplyView.SelectData, window.ButtonPass.ActiveSelf));
        }
    }

    /// <summary>Some of those before may be among them. But whoever was invited doesn't give his place to somebody else.</summary>
    [Fact]
    public void WhoAsksForOthersToInviteSeesTheFirstOfThem()
    {
        new GuildSamples().All[nameof(UIHallGuildMembers)]();
        UIHallGuildMembers.ShowUI(AttachTab.UIGuildPlayerInviteView);
        var (window, list) = (UIHallGuildMembers.Instance, UIHallGuildMembers.Instance.UIGuildPlayerInviteView);
        Refresh("pim", "odette");
        list.Select(GuildManager.Instance.Guild.InvitePlayers.Find(static player => player.Id == "pim")!);
        Refresh("odette", "rusk", "tilda");
        Assert.Equal((list.List.ItemsParams!.Cast<IGuildComparer>().First(), true), (list.SelectData, window.ButtonInvite.ActiveSelf));
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfGuildInviteeChange,
            new CSNtfGuildInviteeChange { Applicants = { new GuildApplicant { Player = list.SelectData!.Id } } });
        Assert.Equal((null, false), (list.SelectData, window.ButtonInvite.ActiveSelf));

        void Refresh(params ReadOnlySpan<string> players)
        {
            window.Refresh();
            var answer = new CSTcpMsg(CSMsgID.RspGuildRecommendPlayer);
            answer.Rsp.GuildRecommendPlayers = new();
            foreach (var id in players)
                answer.Rsp.GuildRecommendPlayers.List.Add(new CSDTPlayerBaseInfo { Id = id, UsrName = id });
            HallConnector.Instance.Network.Pretend(answer);
            _lobby.Run(.1f);
        }
    }

    /// <summary>The switch for the own country doesn't hide what was searched for; sorting leads back to the list.</summary>
    [Fact]
    public void AFoundGuildIsShownUntilTheListIsSorted()
    {
        new GuildSamples().All[nameof(UIHallGuildJoin)]();
        _lobby.Run(1);
        var list = UIHallGuildJoin.Instance.UIGuildRecommendView;
        var all = list.List.ItemsParams!.Count;
        list.Local!.IsOn = true;
        list.ShowFound(new CGuild.Brief(new GuildBaseInfo { ID = "20001", Name = "Owls", Country = "FR" }));
        Assert.Equal(("20001", 1), (list.SelectData!.Id, list.List.ItemsParams!.Count));
        list.Local!.IsOn = false;
        Assert.Equal(all, list.List.ItemsParams!.Count);
        Assert.True(UIHallGuildJoin.Instance.ButtonApply.ActiveSelf);
        list.Show([]);
        Assert.False(UIHallGuildJoin.Instance.ButtonApply.ActiveSelf);
    }

    [Fact]
    public void AnotherClassOfRanksStartsWithItsLowest()
    {
        var chosen = 0;
        UISelectRankLimit.OpenUI(3, cup => chosen = cup);
        var window = UISelectRankLimit.Instance;
        window.Ranks.ShowMenuItem(Contex.Creat((uint)CUPTYPE.CupKing, ""), showTween: false);
        window.OnBtnOk();
        Assert.Equal(13, chosen);

        UISelectRankLimit.OpenUI(chosen, cup => chosen = cup);
        window = UISelectRankLimit.Instance;
        window.RankLevels.ShowMenuItem(Contex.Creat(15, ""), showTween: false);
        window.Reset();
        window.OnBtnOk();
        Assert.Equal(13, chosen);
    }

    [Fact]
    public void ApplicantsComeWithTheirNames()
    {
        new GuildSamples().All[nameof(UIHallGuildMembers) + "-applicants"]();
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfGuildApplicantChange,
            new CSNtfGuildApplicantChange { Applicants = { new GuildApplicant { Player = "newcomer" } } });
        _lobby.Run(.2f);
        Assert.DoesNotContain("newcomer", Listed());
        PlayerInfoManager.Instance.FillPlayerBaseInfo(new() { Id = "newcomer", UsrName = "Ben" });
        PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg.Invoke();
        _lobby.Run(.2f);
        Assert.Contains("newcomer", Listed());

        static IEnumerable<string> Listed() =>
            UIHallGuildMembers.Instance.UIGuildApplyView.List.ItemsParams!.Cast<IGuildComparer>().Select(player => player.Id);
    }

    /// <summary>Profiles are kept for a while, and were read before.</summary>
    [Fact]
    public void WhoLeavesTheGuildCanBeInvitedAgain()
    {
        new GuildSamples().All[nameof(UIHallGuildMembers)]();
        var player = PlayerInfoManager.Instance.GetPlayerInfo("7")!;
        foreach (var isRemove in (bool[])[false, true])
        {
            HallConnector.Instance.Network.Pretend(CSMsgID.NtfGuildMemberChange,
                new CSNtfGuildMemberChange { Player = { "7" }, IsRemove = isRemove });
            Assert.Equal(isRemove ? "" : GuildManager.Instance.Guild.baseInfo.Name, player.GuildInfo.Name);
            Assert.Equal(isRemove, GuildUtility.CheckPlayerCanInvite(player));
        }
    }

    [Fact]
    public void WhoLostTheGuildWhileAwayCanLookForAnother()
    {
        new GuildSamples().All[nameof(UIHallGuildMembers)]();
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfGuildInfo, new CSNtfGuildInfo());
        Assert.False(GuildManager.Instance.HasGuild());
        Assert.Equal(0, GuildManager.Instance.ExitCD);
    }

    /// <summary>Only who may answer applicants is told of them in the lobby.</summary>
    [Fact]
    public void TheRedPointGoesWithTheRight()
    {
        new GuildSamples().All[nameof(UIHallGuildMembers) + "-applicants"]();
        bool? isLit = null;
        CEventManager.RegEventHandler<CEvent.GuildListRefresh>(this, (_, change) =>
        {
            if (change.listType == GuildAttachTitleType.GuildApply)
                isLit = GuildManager.Instance.HasRedPoint();
        });
        Assert.False(LitAs(GUILDROLETYPE.Member));
        Assert.True(LitAs(GUILDROLETYPE.Officer));
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfGuildKickoff, new CSNtfGuildKickoff());
        Assert.False(isLit);
        CEventManager.UnregEventHandler(this);

        bool? LitAs(GUILDROLETYPE role)
        {
            HallConnector.Instance.Network.Pretend(CSMsgID.NtfGuildRoleChange,
                new CSNtfGuildRoleChange { Infos = { new GuildPlayerRole { Player = "1", Role = role } } });
            return isLit;
        }
    }

    [Fact]
    public void ANewNameIsSentWhenItsPriceIsConfirmed()
    {
        const uint Donuts = 1001;
        new GuildSamples().All[nameof(UIGuildRename)]();
        UIGuildRename.Instance.InputFieldName.Text = "Ket tles";
        Assert.Equal("Kettles", UIGuildRename.Instance.InputFieldName.Text);
        AwardConsumeHandler.Consume([new Consume { Id = Donuts, Count = (uint)BagDataMgr.Instance.GetGoodsCount(Donuts, "") }]);
        UIGuildRename.Instance.OnBtnOk();
        Assert.True(UIGuildRename.HasInstance && !UIPopupCandyTips.HasInstance);

        AwardConsumeHandler.AddAward([new Award { Id = Donuts, Count = 50 }]);
        UIGuildRename.Instance.OnBtnOk();
        Assert.False(UIGuildRename.HasInstance);
        Assert.Equal("50", UIPopupCandyTips.Instance.textDiamondCount.Content);
        Assert.Null(Asked);
        UIPopupCandyTips.Instance.OnClickOk();
        Assert.Equal("Kettles", Asked?.Name);
    }

    /// <summary>A guild may accept the player who is founding another one.</summary>
    [Fact]
    public void WhatIsBeingChosenGoesWithTheNewGuild()
    {
        new GuildSamples().All[nameof(UIHallGuildCreateDetails)]();
        var window = UIHallGuildCreateDetails.Instance;
        window.ChangeLogo();
        window.ChangeTags();
        window.ChangeRank();
        window.ChangeCountry();
        Assert.Equal([true, true, true, true], Open());
        window.Close();
        Assert.Equal([false, false, false, false], Open());

        static bool[] Open() =>
            [UIGuildSelectLogo.HasInstance, UIGuildSelectTags.HasInstance, UISelectRankLimit.HasInstance, UIGuildSelectCountry.HasInstance];
    }

    [Fact]
    public void PlayersComeInOneOfTwoWays()
    {
        new GuildSamples().All[nameof(UIGuildJoinCondition)]();
        var window = UIGuildJoinCondition.Instance;
        Assert.Equal((true, false), (window.AuditToggle.IsOn, window.AutoToggle.IsOn));
        window.AutoToggle.IsOn = true;
        Assert.Equal((false, true), (window.AuditToggle.IsOn, window.AutoToggle.IsOn));
        window.OnBtnOk();
        Assert.Equal((GUILDPERMITTYPE.GuildpermitFree, GuildManager.Instance.Guild.baseInfo.RequireCup),
            (Asked!.RequirePermit, Asked.RequireCup));
    }

    /// <summary>Only a text that differs is sent.</summary>
    [Theory]
    [InlineData(" Tea at five ", "Tea at five")]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void ANoticeIsSentIfItIsNew(string? text, string? sent)
    {
        new GuildSamples().All[nameof(UIGuildChangeNotice)]();
        UIGuildChangeNotice.Instance.InputField.Text = text ?? GuildManager.Instance.Guild.baseInfo.Notice;
        UIGuildChangeNotice.Instance.OnBtnConfirm();
        Assert.Equal((false, sent), (UIGuildChangeNotice.HasInstance, Asked?.Notice));
    }

    /// <summary>Whoever can only make officers can't act on officers: there is nothing else to make of them.</summary>
    [Fact]
    public void OfficesAreGivenByThoseAbove()
    {
        new GuildSamples().All[nameof(UIHallGuildMembers)]();
        Assert.Equal([true, true, false], CanChange(GUILDROLETYPE.Owner));
        Assert.Equal([false, true, false], CanChange(GUILDROLETYPE.Vice));
        Assert.Equal([false, false, false], CanChange(GUILDROLETYPE.Officer));

        // The second member is an officer, the third one has no office.
        static bool[] CanChange(GUILDROLETYPE own)
        {
            var guild = GuildManager.Instance.Guild;
            guild.MemberMe!.SetRole(own);
            return [.. new[] { "2", "3", "1" }.Select(id => GuildUtility.CheckCanChangeTargetRole(guild.GetMember(id)))];
        }
    }

    /// <summary>A short log begins at the top, a long one ends at the bottom. Showing it again makes nothing new.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(40)]
    public void TheLogShowsItsEnd(int lines)
    {
        new GuildSamples().All[nameof(UIHallGuildMain)]();
        var (extra, start) = (new GuildExtraInfo(), Util.ToTimestamp(new DateTime(2026, 5, 30, 23, 0, 0)));
        for (var i = lines - 1; i >= 0; i--)
            extra.Logs.Add(new GuildLog { Key = "Guild_Log_Left", Para = { ["$player"] = $"{i}" }, Ts = start + i * 3000 });
        GuildManager.Instance.Guild.OnSync(new GuildBaseInfo { ID = "1" }, extra);
        CEventManager.FireEvent(null, new CEvent.GuildLogChanged());
        _lobby.Run(1);
        var list = UIHallGuildMain.Instance.LogList;
        var rows = list.ItemsParams!.Cast<object>().ToList();
        Assert.Equal(["05/30", "05/31"], rows.OfType<string>().Take(2));
        Assert.Equal(3, rows.IndexOf("05/31"));
        var shown = list.ActiveItems.Cast<UIGuildLogItem>().ToList();
        Assert.EndsWith($"{lines - 1} left", shown[^1].TextLogMsg.Content);
        Assert.Equal(lines == 4, shown[0].TextDate.Content == "05/30");

        var before = GC.GetAllocatedBytesForCurrentThread();
        CEventManager.FireEvent(null, new CEvent.GuildLogChanged());
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.True(list.ScrollView!.Content!.AnchoredPosition.Y >= 0);
    }

    /// <summary>What a server tells can be of another version, or wrong.</summary>
    [Fact]
    public void StrangeRecordsDoNoHarm()
    {
        new GuildSamples().All[nameof(UIHallGuildMain)]();
        var guild = GuildManager.Instance.Guild;
        var extra = new GuildExtraInfo
        {
            Members =
            {
                Member("1", GUILDROLETYPE.Owner), Member("1", GUILDROLETYPE.Owner), Member("2", GUILDROLETYPE.Owner),
                Member("", GUILDROLETYPE.Vice), Member("3", (GUILDROLETYPE)77), Member("4", (GUILDROLETYPE)(-1)),
            },
            Players = { new GuildApplicant(), new GuildApplicant { Player = "5", Ts = long.MinValue } },
        };
        foreach (var time in (long[])[0, long.MinValue, long.MaxValue, .. Enumerable.Range(1, 10_000)])
            extra.Logs.Add(new GuildLog { Key = "Guild_Log_Joined", Ts = time });
        guild.OnSync(new GuildBaseInfo { ID = "1", Sign = 7, Level = 99, Exp = -5, Country = "Atlantis", Tags = { 1, 1 } }, extra);
        CEventManager.FireEvent(null, new CEvent.GuildInfoChanged());
        CEventManager.FireEvent(null, new CEvent.GuildLogChanged());
        _lobby.Run(2);
        Assert.Equal(["1", "2", "3", "4"], guild.Members.Select(member => member.Id));
        Assert.All(guild.Members.Skip(2), member => Assert.Equal(GUILDROLETYPE.Member, member.Role));
        Assert.False(UIHallGuildMain.Instance.Card.ImageLogo.Node.ActiveInTree);

        static GuildMember Member(string id, GUILDROLETYPE role) => new() { Player = id, Role = role };
    }

    static CSReqGuildModify? Asked => LobbyGame.Asked.LastOrDefault()?.GuildModify;
}

namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class FriendsTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>Or the button beside the one who was found before follows the wrong player.</summary>
    [Fact]
    public void ASearchThatFindsNobodyShowsNobody()
    {
        UIPopupAddFriendMenu.ShowPopup();
        var window = UIPopupAddFriendMenu.Instance;
        Search("PIM", new CSRspPlayerDetailInfo { Infos = { new CSDTPlayerDetailInfo { BaseInfo = new() { Id = "PIM" }, Stat = new() } } });
        Assert.True(window.Result.ActiveSelf);
        Search("NOBODY", new CSRspPlayerDetailInfo());
        Assert.False(window.Result.ActiveSelf);

        void Search(string id, CSRspPlayerDetailInfo answer)
        {
            Util.OperateCD.RemoveOperate("FindFriend");
            window.SearchInputField.Text = id;
            window.OnSearchBtnCall();
            HallConnector.Instance.Network.Pretend(CSMsgID.RspPlayerDetailInfo, answer);
        }
    }

    /// <summary>Only what was found needn't be looked for again.</summary>
    [Fact]
    public void WhoWasNotFoundCanBeLookedForAgainAtOnce()
    {
        for (var time = 1; time <= 2; time++)
        {
            PlayerInfoManager.Instance.RequestFindPlayer("PIM", null);
            Assert.Equal(time, LobbyGame.Asked.Count(static asked => asked.PlayerDetailInfo != null));
            HallConnector.Instance.Network.Pretend(CSMsgID.RspPlayerDetailInfo, new CSRspPlayerDetailInfo());
        }
    }

    /// <summary>The profile counts its followers, and those it follows.</summary>
    [Fact]
    public void AProfileIsAskedForAnewAfterAFollow()
    {
        var network = HallConnector.Instance.Network;
        Assert.True(Asks());
        network.Pretend(CSMsgID.RspPlayerDetailInfo,
            new CSRspPlayerDetailInfo { Infos = { new CSDTPlayerDetailInfo { BaseInfo = new() { Id = "PIM" }, Stat = new() } } });
        Assert.False(Asks());
        network.Pretend(CSMsgID.NtfNewFollower, new CSNtfNewFollower { Fans = "PIM" });
        Assert.True(Asks());

        bool Asks()
        {
            PlayerInfoManager.Instance.RequestPlayerDetailInfo("PIM", null);
            return network.IsWaittingMsg(CSMsgID.RspPlayerDetailInfo);
        }
    }

    [Fact]
    public void WhoIsToBeChosenIsInSight()
    {
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList, new CSNtfFollowList { Follows = { ["PIM"] = true } });
        PlayerInfo? chosen = null;
        UIHallSocialPanel.Choose(UIToolBar.Instance.Node, "Click somebody", player => chosen = player);
        _lobby.Run(1);
        var panel = UIHallSocialPanel.Instance;
        Assert.Equal("Click somebody", panel.ResultText.Content);
        panel.Node.GetAllBelow<FriendItemView>().First(static row => row.Node.ActiveInTree).OpenMenu();
        Assert.Equal("PIM", chosen?.UserId);
    }

    /// <summary>Or a click on the button beside one hits the other. Who opens the group anew finds those first who can play.</summary>
    [Fact]
    public void FriendsKeepTheirPlacesWhileOneLooksAtThem()
    {
        var network = HallConnector.Instance.Network;
        network.Pretend(CSMsgID.NtfFollowList, new CSNtfFollowList { Follows = { ["PIM"] = true, ["TOM"] = true } });
        UIHallSocialPanel.OpenUI(UIToolBar.Instance.Node);
        var panel = UIHallSocialPanel.Instance;
        panel.OnExpandClicked(GroupType.Follow);
        panel.RefreshUI();
        SetStatus("PIM", PLAYERSTATUS.Pvp); // the first news of them puts them in order
        SetStatus("TOM", PLAYERSTATUS.Hall);
        panel.RefreshUI();
        Assert.Equal(["TOM", "PIM"], Shown());

        SetStatus("PIM", PLAYERSTATUS.Hall);
        SetStatus("TOM", PLAYERSTATUS.Pvp);
        network.Pretend(CSMsgID.NtfFollowList, new CSNtfFollowList { Follows = { ["ANN"] = true, ["PIM"] = true, ["TOM"] = true } });
        panel.RefreshUI();
        SetStatus("ANN", PLAYERSTATUS.Hall);
        panel.RefreshUI();
        Assert.Equal(["TOM", "PIM", "ANN"], Shown());

        panel.OnExpandClicked(GroupType.Follow);
        panel.OnExpandClicked(GroupType.Follow);
        Assert.Equal("TOM", Shown()[^1]);

        string[] Shown() => [.. panel.FriendsScrollView.ItemsParams!.Cast<SocialEntry>().Select(static entry => entry.UserId)
            .Where(static id => id != "")];

        static void SetStatus(string id, PLAYERSTATUS status) =>
            PlayerInfoManager.Instance.GetPlayerInfo(id, true)!.playerStatusInfo = new() { Id = id, PlayerStatus = status };
    }

    /// <summary>The buttons beside them follow at once, also while a menu keeps the rows in their places.</summary>
    [Fact]
    public void ARowTellsWhatAFriendDoesNow()
    {
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList, new CSNtfFollowList { Follows = { ["PIM"] = true } });
        var friend = PlayerInfoManager.Instance.GetPlayerInfo("PIM", true)!;
        friend.Status = PLAYERSTATUS.Hall;
        UIHallSocialPanel.OpenUI(UIToolBar.Instance.Node);
        UIHallSocialPanel.Instance.OnExpandClicked(GroupType.Follow);
        _lobby.Run(1);
        var row = UIHallSocialPanel.Instance.Node.GetAllBelow<FriendItemView>().First(static row => row.Node.ActiveInTree);
        row.OpenMenu();
        foreach (var (status, key) in new[] { (PLAYERSTATUS.Pvp, "Playing"), (PLAYERSTATUS.Hall, "Online") })
        {
            friend.Status = status;
            _lobby.Run(.1f);
            Assert.Equal((true, Localization.GetText($"Social_PlayerStatus_{key}")), (UIPopupPlayerMenu.HasInstance, row.State.Content));
        }
    }

    [Fact]
    public void ThePanelDoesNotCoverTheBagThatTheChatLeadsTo()
    {
        HallMainState.Enter();
        _lobby.Run(2);
        UIHallSocialPanel.OpenUI(UIToolBar.Instance.Node);
        UIChat.OpenUI("PIM");
        UIChat.Instance.SkipGeneralSetting();
        _lobby.Run(2);
        Assert.Equal((true, false), (HallBagState.IsInstanceActive, UIHallSocialPanel.HasInstance));
    }

    /// <summary>During a match one can do nothing with oneself.</summary>
    [Fact]
    public void ARowIsMarkedAsLongAsItHasAMenu()
    {
        TeamManager.Instance.JoinTeam(new CSRspJoinTeam { TeamId = 1, Mode = PVPMODE.TeamBattle, Captain = SelfPlayerInfo.UserId,
            Setting = new() });
        UIHallSocialPanel.OpenUI(UIToolBar.Instance.Node);
        UIHallSocialPanel.Instance.FriendsAndTeam.TabClickEvent.Invoke(1);
        _lobby.Run(1);
        var row = UIHallSocialPanel.Instance.Node.GetAllBelow<TeamItemView>().First(static row => row.Node.ActiveInTree);
        row.OpenMenu();
        Assert.Equal((true, true), (row.Selected.ActiveSelf, UIPopupPlayerMenu.HasInstance));
        UIPopupPlayerMenu.DestroyInstance();
        var before = OnlineState.IsAt[(int)Place.Match];
        OnlineState.IsAt[(int)Place.Match] = static () => true;
        row.OpenMenu();
        OnlineState.IsAt[(int)Place.Match] = before;
        Assert.Equal((false, false), (row.Selected.ActiveSelf, UIPopupPlayerMenu.HasInstance));
    }

    /// <summary>"Follow" in an open menu would mean the opposite now. Somebody else's change doesn't take it from under the mouse.</summary>
    [Theory]
    [InlineData("PIM", false)]
    [InlineData("TOM", true)]
    public void AMenuEndsWhenItOffersTheWrongThing(string followed, bool stays)
    {
        _ = FriendsDataMgr.Instance;
        var player = PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = "PIM", UsrName = "Pim" })!;
        UIPopupPlayerMenu.ShowMenu(player, GroupType.Fans, UIToolBar.Instance.RectNode, null);
        Assert.True(UIPopupPlayerMenu.HasInstance);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList, new CSNtfFollowList { Follows = { [followed] = true } });
        _lobby.Run(1);
        Assert.Equal(stays, UIPopupPlayerMenu.HasInstance);
    }

    [Fact]
    public void TheSwitchOfVisibilityFollowsTheServerAndAsksNothingByItself()
    {
        UIHallSocialPanel.OpenUI(UIToolBar.Instance.Node);
        var visibility = UIHallSocialPanel.Instance.togInvisible;
        visibility.Switch(isCallback: true);
        Answer(RESULT.Fail, FRIENDINVISIBLE.None);
        Assert.Equal(1, visibility.CurState);

        visibility.Switch(isCallback: true);
        visibility.Switch(isCallback: true); // before the first answer
        Answer(RESULT.Success, FRIENDINVISIBLE.True);
        Answer(RESULT.Success, FRIENDINVISIBLE.False);
        Answer(RESULT.Success, FRIENDINVISIBLE.True); // to nobody
        Assert.Equal((1, false), (visibility.CurState, SelfPlayerInfo.FriendInvisible));

        static void Answer(RESULT result, FRIENDINVISIBLE state)
        {
            var answer = new CSTcpMsg(CSMsgID.RspSetFriendInvisiable, new CSRspSetFriendInvisible { Invisible = state });
            answer.Rsp.ErrCode = result;
            HallConnector.Instance.Network.Pretend(answer);
        }
    }
}

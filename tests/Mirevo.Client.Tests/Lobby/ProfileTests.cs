namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class ProfileTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>The second change would cost something, and nobody has asked.</summary>
    [Fact]
    public void ANewNameIsSentOnceHoweverOftenTheButtonIsPressed()
    {
        CSetName.ReqUseName("Odette");
        Assert.True(UIScreenLock.HasInstance);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspUsernameSet, new CSRspUserNameSet { Count = 1 });
        _lobby.Run(.1f);
        Assert.Equal((false, "Odette"), (UIScreenLock.HasInstance, SelfPlayerInfo.PlayerInfo.UserName));
    }

    [Fact]
    public void ALoginMeanwhileKeepsTheTypedNameAndShowsTheNewPrice()
    {
        UIHallModifyName.OpenUI();
        _lobby.Run(1);
        var name = _lobby.Find("inputFieldName").Get<InputField>()!;
        name.Text = "Odette";
        Assert.True(_lobby.Find("texFreeComment").ActiveInTree);
        LobbyGame.Login(static login => login.Extra.SetNameCount = 2);
        _lobby.Run(1);
        Assert.Equal(("Odette", "500"), (name.Text, _lobby.Find("textCost").Get<Text>()!.Content));
    }

    /// <summary>The card lies in the bag, and its button leads to where it is used.</summary>
    [Fact]
    public void ARenameCardIsUsedInPlaceOfCandy()
    {
        const uint card = 3101;
        LobbyGame.Login(static login =>
        {
            login.Extra.SetNameCount = 2;
            login.Items.Add(new CSDTItem { Id = card, Count = 1 });
        });
        UIHallBag.OpenUI();
        _lobby.Run(1);
        _lobby.Content.Click(_lobby.Find("BtnUse"));
        _lobby.Run(1);
        _lobby.Find("inputFieldName").Get<InputField>()!.Text = "Odette";
        Assert.Equal("1", _lobby.Find("textCost").Get<Text>()!.Content);
        UIHallModifyName.Instance.OnBtnSure();
        _lobby.Run(1);
        Assert.Contains(UIPopupDialog.Instance.Node.GetAllBelow<Text>(), text => text.Content == Localization.GetText("SetName_Card"));
        UIPopupDialog.Instance.OnClickButton((int)ButtonType.Yes);
        _lobby.Run(1);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspUsernameSet,
            new CSRspUserNameSet { Count = 3, Consumes = { new Consume { Id = card, Count = 1 } } });
        _lobby.Run(1);
        Assert.Equal(("Odette", 0), (SelfPlayerInfo.PlayerInfo.UserName, (int)BagDataMgr.Instance.GetGoodsCount(card)));
    }

    [Fact]
    public void OwnProfileOpensFromTheLobbyAndLeadsBack()
    {
        _lobby.Run(3);
        _lobby.Content.Click(_lobby.Find("btnPlayer"));
        _lobby.Run(1);
        Assert.Equal(("ID: 1", true, false), (Text("textMainID"), Part("btnChangeName").ActiveSelf, Part("Others").ActiveSelf));
        _lobby.Content.Press(KeyCode.Escape);
        _lobby.Run(1);
        Assert.Equal((false, true), (UIHallMainPlayer.HasInstance, HallMainState.IsInstanceActive));
        Assert.Empty(_lobby.Content.Complaints);
    }

    /// <summary>The player's record is as old as the login; the list of friends isn't.</summary>
    [Fact]
    public void OwnProfileCountsFriendsOfToday()
    {
        UIHallMainPlayer.OpenUI(SelfPlayerInfo.PlayerInfo);
        _lobby.Run(1);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList,
            new CSNtfFollowList { Follows = { ["pim"] = true, ["odette"] = false }, FansCount = 1 });
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfNewFollower, new CSNtfNewFollower { Fans = "rusk" });
        _lobby.Run(1);
        Assert.Equal(("2", "2"), (Text("textFollowCount"), Text("textFansCount")));
    }

    [Fact]
    public void TheBookIsStillOpenAtTheSamePageWhenThePlayerComesBack()
    {
        UIHallPicBook.OpenUI(AttachTab.UIPicGameManual);
        _lobby.Run(1);
        UIHallPicBook.Instance.ShowPicUI(AttachTab.UIPicBookHero);
        UIHallInventory.OpenUI();
        _lobby.Run(1);
        Assert.False(UIHallPicBook.IsVisable);
        _lobby.Content.Press(KeyCode.Escape);
        _lobby.Run(1);
        Assert.True(UIHallPicBook.Instance.Node.GetBelow<UIPicBookHero>()!.Node.ActiveInTree);
    }

    /// <summary>Tiers: 0, 120, 240 … and the highest, which nothing follows.</summary>
    [Theory]
    [InlineData(0, "0/120 points")]
    [InlineData(119, "119/120 points")]
    [InlineData(120, "0/120 points")]
    [InlineData(99999, null)]
    public void CardShowsTheWayToTheNextTier(uint points, string? expected)
    {
        var player = new PlayerInfo { UserId = "2", UserName = "Odd Fellow", MMR = points, Season = SelfPlayerInfo.PlayerInfo.Season };
        UIHallMainPlayer.OpenUI(player);
        _lobby.Run(1);
        var highest = CupDataMgr.Instance.GetCupDataByCupID(uint.MaxValue)!;
        Assert.Equal(expected ?? $"{points - highest.Score}", Text("textModeBattleMMR"));
        Assert.Equal((false, true), (Part("btnChangeName").ActiveSelf, Part("Others").ActiveSelf));
    }

    static Node Part(string name) => UIHallMainPlayer.Instance.Node.GetBelow<UIHallPlayerDetails>()!.Get<UILink>()!.Get(name)!;

    static string Text(string name) => Part(name).Get<Text>()!.Content;
}

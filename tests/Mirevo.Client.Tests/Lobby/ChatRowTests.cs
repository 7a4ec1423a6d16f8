namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class ChatRowTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>Members know their guild, but not who is who in it.</summary>
    [Fact]
    public void StrangersSeeTheGuildAndMembersTheRole()
    {
        var speaker = new CSDTPlayerSimpleInfo { Id = "PIM", UsrName = "Pim",
            GuildInfo = new() { Name = "Owls", Sign = 1001, Role = GUILDROLETYPE.Officer } };
        ChatMgr.Instance.AddGuildChatMsg(new GuildChatInfo { Player = speaker, Content = "Hello" });
        Hear(new CSDTWorldChat { BaseInfo = speaker, Content = "Hello" });
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        var side = Row().Others;
        Assert.Equal((true, "Owls"), (side.ImageGuildLogo.Node.ActiveSelf, side.TextGuildName.Content));

        side.Show(ChatMgr.Instance.GetChatMsgDatas(EChatType.GUILD_CHAT)[0], 400);
        Assert.Equal((false, GuildUtility.GetGuildRoleTypeName(GUILDROLETYPE.Officer)),
            (side.ImageGuildLogo.Node.ActiveSelf, side.TextGuildName.Content));
    }

    /// <summary>A match leaves little room beside those with whom the player has talked.</summary>
    [Theory]
    [InlineData("Pim", "Owls", "Pim", true, true)]
    [InlineData("Mistlefoot", "Farthunder", "Mistlefoot", true, false)]
    [InlineData("WonderfulMammoth", "Owls", "WonderfulMammoth", false, false)]
    [InlineData("一二三四五六七八九十一二三四五六", "Owls", "一二三四五六七八九十…", false, false)]
    public void NamesEndWhereTheChatDoes(string name, string guild, string shown, bool hasLogo, bool hasGuild)
    {
        PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = "PIM", UsrName = name, Country = "SE",
            GuildInfo = new() { Name = guild, Sign = 1001 } });
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfChat, new CSNtfChat { SenderId = "PIM", Content = "Hello" });
        var before = OnlineState.IsAt[(int)Place.Match];
        OnlineState.IsAt[(int)Place.Match] = static () => true;
        UIChat.OpenUI("PIM");
        OnlineState.IsAt[(int)Place.Match] = before;
        var side = Row().Others;
        Assert.Equal((shown, hasLogo, hasGuild),
            (side.TxtName.Content, side.ImageGuildLogo.Node.ActiveSelf, side.TextGuildName.Node.ActiveSelf));
    }

    /// <summary>What was said elsewhere before is still the latest that the player can read.</summary>
    [Fact]
    public void WhoLeavesTheGuildSeesTheLinesBefore()
    {
        Hear(new CSDTWorldChat { BaseInfo = new() { Id = "PIM", UsrName = "Pim" }, Content = "Hello", Timestamp = 9 });
        for (var line = 0; line < 3; line++)
            ChatMgr.Instance.AddGuildChatMsg(new GuildChatInfo { Player = new() { Id = "PIM", UsrName = "Pim" }, Content = "Hey" });
        Assert.Equal("Hello", ChatMgr.Instance.GetLastChatDatas()[0].MsgData.Msg); // it is newer, though it came first
        ChatMgr.Instance.ClearGuildChatMsg();
        Assert.Equal("Hello", Assert.Single(ChatMgr.Instance.GetLastChatDatas()).MsgData.Msg);
    }

    /// <summary>After a login a letter comes before anything is known about who wrote it.</summary>
    [Fact]
    public void TheLatestLetterGetsItsNameLater()
    {
        var network = HallConnector.Instance.Network;
        network.Pretend(CSMsgID.NtfChat, new CSNtfChat { SenderId = "PIM", Content = "Hello" });
        Assert.Equal("Hello", Line());
        network.Pretend(CSMsgID.RspPlayersBaseInfo,
            new CSRspPlayersBaseInfo { Info = { new CSDTPlayerBaseInfo { Id = "PIM", UsrName = "Pim" } } });
        Assert.Equal("<color=#FFF843>Pim:</color> Hello", Line());

        string Line()
        {
            _lobby.Run(.1f);
            return UIHallMain.Instance.Node.GetBelow<UIHallLastChatItem>()!.textMsg.Content;
        }
    }

    /// <summary>Who restarts the game gets the team's lines again before anything is known about who wrote them.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ATalkGetsItsNamesLater(bool isOpen)
    {
        var network = HallConnector.Instance.Network;
        network.Pretend(CSMsgID.NtfTeamMsg, new CSNtfTeamMsg { Id = "PIM", Msg = "Hello" });
        if (isOpen)
        {
            UIChat.OpenUI(EChatType.TEAM_CHAT);
            Assert.Equal(Localization.GetText("Common_UpdatingNickName"), Row().Others.TxtName.Content);
        }
        _lobby.Run(.1f); // asks for the name
        network.Pretend(CSMsgID.RspPlayersBaseInfo,
            new CSRspPlayersBaseInfo { Info = { new CSDTPlayerBaseInfo { Id = "PIM", UsrName = "Pim" } } });
        if (!isOpen)
            UIChat.OpenUI(EChatType.TEAM_CHAT);
        Assert.Equal("Pim", Row().Others.TxtName.Content);
    }

    /// <summary>Who left a team may have heard that last. A dot in a match would lead nowhere.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatATeamSaidIsNoNewsInAMatchWithoutOne(bool isInMatch)
    {
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfTeamMsg, new CSNtfTeamMsg { Id = "PIM", Msg = "Bye" });
        var before = OnlineState.IsAt[(int)Place.Match];
        OnlineState.IsAt[(int)Place.Match] = () => isInMatch;
        Assert.Equal(!isInMatch, ChatMgr.Instance.CheckIsShowRedPoint());
        OnlineState.IsAt[(int)Place.Match] = before;
    }

    /// <summary>What is read as it comes is no news.</summary>
    [Theory]
    [InlineData("PIM", false)]
    [InlineData("WREN", true)]
    public void OnlyOtherTalksBringNews(string open, bool isNews)
    {
        UIChat.OpenUI(open);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfChat, new CSNtfChat { SenderId = "PIM", Content = "Hello", Timestamp = 9 });
        Assert.Equal(isNews, ChatMgr.Instance.CheckIsShowRedPoint());
    }

    [Fact]
    public void TheMenuOfASpeakerGoesWithTheRow()
    {
        Hear(new CSDTWorldChat { BaseInfo = new() { Id = "PIM", UsrName = "Pim" }, Content = "Hello" });
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        Row().Others.OpenMenu();
        _lobby.Run(.2f);
        Assert.Contains(UIPopupPlayerMenu.Instance.Node.GetAllBelow<Text>(),
            static text => text.Content == Localization.GetText("PopPlayerMenu_7")); // nobody knows that a stranger is online
        UIChat.OpenUI(EChatType.TEAM_CHAT);
        _lobby.Run(.2f);
        Assert.False(UIPopupPlayerMenu.HasInstance);
    }

    /// <summary>The menu at a line would block somebody of the old name.</summary>
    [Fact]
    public void WhoSpeaksUnderANewNameIsKnownByItSoon()
    {
        PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = "PIM", UsrName = "Wren" });
        foreach (var (name, isAsked) in (ReadOnlySpan<(string, bool)>)[("Wren", false), ("Pim", true)])
        {
            Hear(new CSDTWorldChat { BaseInfo = new() { Id = "PIM", UsrName = name }, Content = "Hello" });
            Assert.Equal((name, isAsked), (name, PlayerInfoManager.Instance.IsAwaited("PIM")));
        }
    }

    /// <summary>Who was here when he wrote may have gone since.</summary>
    [Fact]
    public void WhoIsKnownToBeGoneIsNotInvited()
    {
        Hear(new CSDTWorldChat { BaseInfo = new() { Id = "PIM", UsrName = "Pim" }, Content = "Hello" });
        var answer = new CSTcpMsg(CSMsgID.RspPlayersStatusInfo);
        answer.Rsp.PlayersStatusInfo = new() { Info = { new CSDTPlayerStatusInfo { Id = "PIM", PlayerStatus = PLAYERSTATUS.Offline } } };
        PlayerInfoManager.Instance.ReqPlayerStatusInfo("PIM");
        _lobby.Run(1);
        HallConnector.Instance.Network.Pretend(answer);
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        Row().Others.OpenMenu();
        _lobby.Run(.2f);
        Assert.DoesNotContain(UIPopupPlayerMenu.Instance.Node.GetAllBelow<Text>(),
            static text => text.Content == Localization.GetText("PopPlayerMenu_7"));
    }

    /// <summary>Else who played when he was last asked about could never be invited.</summary>
    [Theory]
    [InlineData(PLAYERSTATUS.Offline)]
    [InlineData(PLAYERSTATUS.Pvp)]
    [InlineData(PLAYERSTATUS.Observe)]
    public void WhoSpeaksIsAskedAboutIfHeWasBusy(PLAYERSTATUS before)
    {
        var answer = new CSTcpMsg(CSMsgID.RspPlayersStatusInfo);
        answer.Rsp.PlayersStatusInfo = new() { Info = { new CSDTPlayerStatusInfo { Id = "PIM", PlayerStatus = before } } };
        PlayerInfoManager.Instance.ReqPlayerStatusInfo("PIM");
        _lobby.Run(1);
        HallConnector.Instance.Network.Pretend(answer);
        var asked = Count();
        Hear(new CSDTWorldChat { BaseInfo = new() { Id = "PIM", UsrName = "Pim" }, Content = "Hello" });
        _lobby.Run(6);
        Assert.Equal(asked + 1, Count());

        static int Count() => LobbyGame.Asked.Count(static asked => asked.PlayersStatusInfo?.Ids.Contains("PIM") == true);
    }

    /// <summary>Or Enter tells everybody what was meant for one.</summary>
    [Fact]
    public void WhatWasBegunStaysWithWhomItWasMeantFor()
    {
        UIChat.OpenUI("PIM");
        var (chat, field) = (UIChat.Instance, UIChat.Instance.Input);
        field.Text = "for Pim";
        chat.PrivateChatView.TalkTo("TOM");
        Assert.Equal("", field.Text);
        field.Text = "for Tom";
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        Assert.Equal("", field.Text);
        UIChat.OpenUI("PIM");
        Assert.Equal("for Pim", field.Text);

        chat.SendBtn.Press();
        field.Text += " and more";
        chat.PrivateChatView.TalkTo("TOM");
        Assert.Equal("for Tom", field.Text);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspChat, new CSRspChat { Content = "for Pim" });
        Assert.Equal("for Tom", field.Text);
        chat.PrivateChatView.TalkTo("PIM");
        Assert.Equal(" and more", field.Text);
    }

    /// <summary>And can send it after that.</summary>
    [Fact]
    public void WhoeverWritesToABlockedPlayerIsToldToUnblockHim()
    {
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfBlacklist, new CSNtfBlacklist { Blacklist = { ["PIM"] = 1 } });
        UIChat.OpenUI("PIM");
        UIChat.Instance.Input.Text = "Hi";
        UIChat.Instance.SendBtn.Press();
        Assert.Equal((Localization.GetText("Chat_Blocked"), "Hi"), (UIPopupTips.Instance.Msg.Content, UIChat.Instance.Input.Text));
        Assert.DoesNotContain(LobbyGame.Asked, static asked => asked.Chat != null);

        FriendsDataMgr.Instance.RemovePlayerFromBlacklist("PIM", isNeedConfirm: false);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspRemoveBlacklist, new CSRspRemoveBlacklist());
        UIChat.Instance.SendBtn.Press();
        Assert.Equal("Hi", LobbyGame.Asked[^1].Chat.Content);
    }

    /// <summary>They would be missing in what arrives.</summary>
    [Fact]
    public void TheFieldTakesNoEmoji()
    {
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        UIChat.Instance.Input.Text = "Hi 😀❤️👩‍👩‍👧 谢谢!";
        Assert.Equal("Hi  谢谢!", UIChat.Instance.Input.Text);
    }

    [Fact]
    public void OpenPhrasesStayWhenSomebodyWrites()
    {
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        UIChat.Instance.ShortcutBtn.Press();
        Assert.True(UIChat.Instance.Shortcuts.ActiveSelf);
        ChatMgr.Instance.SetRedPointState(EChatType.TEAM_CHAT, true);
        _lobby.Run(.2f);
        Assert.Equal((true, true), (UIChat.Instance.RedObjs.Exists(static mark => mark.ActiveSelf), UIChat.Instance.Shortcuts.ActiveSelf));
    }

    /// <summary>From there neither half of the screen has room for so many.</summary>
    [Theory]
    [InlineData(5), InlineData(-5)]
    public void ALongMenuStaysOnTheScreen(float height)
    {
        const int Buttons = 9;
        var menu = UIPopupButtonMenu.Show(new Vector3(0, height, 0));
        for (var i = 0; i < Buttons; i++)
            menu.AddButton($"{i}", "ui_btn_icon", null);
        _lobby.Run(.2f);
        var (list, screen) = (menu.BtnRoot, menu.RectNode);
        Assert.True(list.Rect.Height > screen.Rect.Height / 2);
        foreach (var y in new[] { list.Rect.Y, list.Rect.Y + list.Rect.Height })
            Assert.InRange(screen.PointToLocal(list.PointToWorld(new Vector3(0, y, 0))).Y, screen.Rect.Y - 1,
                screen.Rect.Y + screen.Rect.Height + 1);
    }

    /// <summary>The main screen has the latest messages instead.</summary>
    [Fact]
    public void PagesShowForAMomentWhatIsSaidToEverybody()
    {
        const float Appearing = .6f, Staying = 7;
        Assert.False(Ticker().ActiveInTree);
        UIHallInventory.OpenUI();
        _lobby.Run(1);
        Assert.Equal(0, Shown());

        Hear(new CSDTWorldChat { BaseInfo = new() { Id = "PIM", UsrName = "Pim" }, Content = "Hello" });
        _lobby.Run(Appearing);
        Assert.Equal((1, "<color=#b5ac92>Pim:</color> Hello"), (Shown(), Ticker().GetBelow<Engine.Text>()!.Content));
        _lobby.Run(Staying);
        Assert.Equal(0, Shown());

        Hear(new CSDTWorldChat { BaseInfo = new() { Id = "PIM", UsrName = "Pim" }, Content = "Is anybody here?" });
        _lobby.Run(Appearing);
        Assert.Equal(1, Shown());
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        _lobby.Run(Appearing);
        Assert.Equal(0, Shown());

        static Node Ticker() => UIToolBar.Instance.Node.GetBelow<UIHallMainLastWorldChat>(includeInactive: true)!.Node;
        static float Shown() => Ticker().GetBelow<CanvasGroup>()!.Alpha;
    }

    static WorldChatItem Row() =>
        UIChat.Instance.Page.ScrollViewFiller.Node.GetAllBelow<WorldChatItem>().First(static row => row.Node.ActiveInTree);

    static void Hear(CSDTWorldChat line) =>
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfWorldChat, new CSNtfWorldChat { WorldChat = line });
}

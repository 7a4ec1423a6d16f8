using Msg;

namespace Mirevo.LocalServer.Tests;

public class LoginTests
{
    [Fact]
    public void AToolThatKnowsOnlyTheRecipeGetsIntoTheLobby()
    {
        using var server = new ServerFixture();
        using var client = server.Connect();

        var lobby = client.Ask(CSMsgID.ReqApplyHallServer, new() { ApplyHallServer = new() }).ApplyHallServer;
        Assert.NotEqual(0u, lobby.ServerId);
        client.ChangeKey(lobby.Key);

        Assert.Equal(VERSIONUPGRADETYPE.Null, client.Ask(CSMsgID.ReqVersionCheck, new() { VersionCheck = new() }).VersionCheck.UpgradeType);
        Assert.Equal("1.0",
            client.Ask(CSMsgID.ReqResourceVersionCheck, new() { ResourceVersionCheck = new() }).ResourceVersionCheck.ResourceVersion);
        Assert.Empty(client.Ask(CSMsgID.ReqGdcommonBin, new() { GDCommonBin = new() }).GDCommonBin.Bins);

        var request = new CSReqLogin { AuthSDKCode = { ["openid"] = "anna", ["local_token"] = server.Options.RunToken } };
        var login = client.Ask(CSMsgID.ReqLogin, new() { Login = request }).Login;
        Assert.Equal(login.Id, login.MapLoginDatas["id"]);
        Assert.Equal("", login.UsrName);
        Assert.Equal(1u, login.Base.Level);
        Assert.False(login.Activity.UseExcelConf);
        Assert.Equal(server.Clock.GetUtcNow().ToUnixTimeSeconds(), login.ServerTime);
        while (client.Next().Id != CSMsgID.NtfPhoneNumber)
        {
        }
    }

    [Fact]
    public void ANewPlayerLooksTheSameOnAServerWithoutTables()
    {
        using var bare = new ServerFixture();
        using var equipped = new ServerFixture(withConfig: true);
        Assert.Equal(LookOn(equipped), LookOn(bare));

        static (uint, uint, uint) LookOn(ServerFixture server)
        {
            using var client = server.Connect("anna", out var login);
            return (login.Base.ChessPlayer, login.Base.Scene, login.Base.HeadPic);
        }
    }

    /// <summary>The client reads these without asking, and waits for ever when one is missing.</summary>
    [Fact]
    public void TheLoginReplyHasAllMessages()
    {
        using var server = new ServerFixture();
        using var client = server.Connect("anna", out var login);
        var missing = CSRspLogin.Descriptor.Fields.InFieldNumberOrder()
            .Where(field => !field.IsRepeated && field.FieldType == Google.Protobuf.Reflection.FieldType.Message)
            .Where(field => field.Accessor.GetValue(login) == null)
            .Select(field => field.Name);
        Assert.Empty(missing);
    }

    [Theory]
    [InlineData("anna", "wrong")]
    [InlineData("anna", "")]
    [InlineData("", null)]
    [InlineData("../anna", null)]
    [InlineData("anna.save", null)]
    public void OthersStayOutside(string account, string? token)
    {
        using var server = new ServerFixture();
        using var client = server.Connect();
        client.ChangeKey(client.Ask(CSMsgID.ReqApplyHallServer, new() { ApplyHallServer = new() }).ApplyHallServer.Key);
        var login = new CSReqLogin { AuthSDKCode = { ["openid"] = account, ["local_token"] = token ?? server.Options.RunToken } };
        Assert.Equal(RESULT.AuthenticFail, client.Ask(CSMsgID.ReqLogin, new() { Login = login }).ErrCode);
        Assert.Equal(RESULT.Fail, client.Ask(CSMsgID.ReqUsernameSet, new() { UserNameSet = new() { UserName = "Anna" } }).ErrCode);
        Assert.Empty(server.Files());
    }

    [Fact]
    public void WhatAPlayerChangesIsThereAfterARestart()
    {
        using var server = new ServerFixture();
        string id;
        using (var client = server.Connect("anna", out var first))
        {
            id = first.Id;
            Assert.Equal(1u, client.Ask(CSMsgID.ReqUsernameSet, new() { UserNameSet = new() { UserName = "Anna" } }).UserNameSet.Count);
            foreach (var refused in (string[])["\u0007", "\u200D\u200D", "\u3164", "<size=99>A", "2090"])
                Assert.Equal(RESULT.DirtyWord,
                    client.Ask(CSMsgID.ReqUsernameSet, new() { UserNameSet = new() { UserName = refused } }).ErrCode);
            Assert.Equal(RESULT.NotOwnTheItem, client.Ask(CSMsgID.ReqHeadpicSet, new() { HeadPicSet = new() { HeadPic = 1 } }).ErrCode);
        }
        server.Restart();
        using var again = server.Connect("anna", out var login);
        Assert.Equal((id, "Anna", 1u), (login.Id, login.UsrName, login.Extra.SetNameCount));
        using var other = server.Connect("ben", out var ben);
        Assert.NotEqual(id, ben.Id);
    }

    [Fact]
    public void ASecondLoginEndsTheFirst()
    {
        using var server = new ServerFixture();
        using var first = server.Connect("anna", out var login);
        using var chat = server.Connect();
        var session = first.Ask(CSMsgID.ReqApplyChat, new() { ApplyChat = new() }).ApplyChat.SessionId;
        Assert.Equal(RESULT.Success,
            chat.Ask(CSMsgID.ReqChatLogin, new() { ChatLogin = new() { Id = login.Id, SessionId = session } }).ErrCode);
        using var second = server.Connect("anna", out _);
        while (first.Next() is var news && news.Id != CSMsgID.NtfKickoff || news.Body.KickOff.Reason != REASON.Relogin)
        {
        }
        Assert.All([first, chat], static link => Assert.True(link.IsClosed())); // it would go on reading private messages
        Assert.Equal(RESULT.Success, second.Ask(CSMsgID.ReqUsernameSet, new() { UserNameSet = new() { UserName = "Anna" } }).ErrCode);
    }

    [Fact]
    public void OthersSeeWhenSomebodyWasHereLast()
    {
        using var server = new ServerFixture();
        server.Connect("anna", out var anna).Dispose();
        server.Clock.Advance(3600);
        using var ben = server.Connect("ben", out _);
        var player = ben.Ask(CSMsgID.ReqPlayersBaseInfo, new() { PlayersBaseInfo = new() { Ids = { anna.Id } } }).PlayersBaseInfo.Info[0];
        Assert.Equal(anna.ServerTime, player.LastLoginTime);
    }

    [Fact]
    public void ADamagedTableKeepsNobodyOut()
    {
        using var server = new ServerFixture(withConfig: true);
        File.WriteAllBytes(Path.Combine(server.Options.ConfigFolder!, "resbin", "iteminfo.bin"), [0x0A, 0xFF]);
        using var client = server.Connect("anna", out var login);
        Assert.NotEqual(0u, login.Base.HeadPic);
        Assert.Single(server.Log, line => line.Contains("iteminfo"));
    }

    [Fact]
    public void OneConnectionBringsFewNewPlayers()
    {
        using var server = new ServerFixture();
        using var client = server.Connect("anna", out _);
        Assert.Equal([.. Enumerable.Repeat(RESULT.Success, 4), RESULT.CloseRegister, RESULT.Success],
            new[] { "ben", "cleo", "dora", "emil", "finn", "anna" }.Select(name => client.TryLogin(name, server.Host.RunToken).ErrCode));
    }

    /// <summary>A login that is too large can't be read any more.</summary>
    [Fact]
    public void NobodyIsLockedOutByTheOwnSave()
    {
        using var server = new ServerFixture(withConfig: true);
        using (var client = server.Connect("anna", out _))
            for (var round = 0u; round < 20; round++)
            {
                var settings = Enumerable.Range(0, 50).ToDictionary(number => round * 50 + (uint)number, static _ => 1u);
                client.Ask(CSMsgID.ReqReportSetting, new() { ReportSetting = new() { Settings = { settings } } });
                client.Ask(CSMsgID.ReqDayFitAvoid, new() { DayFitAvoid = new() { Avoid = { Enumerable.Repeat(102u, 10) } } });
                client.Ask(CSMsgID.ReqChangeLanguage, new() { ChangeLanguage = new() { Language = new('a', 1000) } });
            }
        server.Change("anna", static save =>
            Assert.Equal((100, 10, 0), (save.Settings.Count, save.SignIn.Avoid.Count, save.Language.Length)));
    }

    [Fact]
    public void WhoWasDeletedBeginsAnew()
    {
        using var server = new ServerFixture();
        var match = Path.Combine(Directory.CreateDirectory(Path.Combine(server.Options.DataFolder, "history")).FullName, "1.bin");
        File.WriteAllText(match, "match");
        server.Change("anna", static save => save.Extra.HistoryPvp[1] = "1.bin");
        server.Connect("anna", out var login).Dispose();
        using var ben = server.Connect("ben", out _);
        ben.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = login.Id } });
        ben.TakeEarly();
        Assert.True(SpinWait.SpinUntil(() => server.OpenLinks == 1, 60_000));
        server.Host.DeleteAccount("anna");
        Assert.DoesNotContain(login.Id, PlayedMatches.WaitFor(ben, CSMsgID.NtfFollowList).FollowList.Follows.Keys);
        using var again = server.Connect("anna", out var later);
        Assert.NotEqual(login.Id, later.Id);
        Assert.False(File.Exists(match));
    }
}

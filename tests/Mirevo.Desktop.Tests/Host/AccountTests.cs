using Google.Protobuf;
using System.Text.Json.Nodes;
using Mirevo.LocalServer.Accounts;

namespace Mirevo.Desktop.Tests.Host;

[Collection(nameof(Game))]
public sealed class AccountTests : HostFixture
{
    readonly GameServer _elsewhere;
    Accounts _accounts;

    public AccountTests()
    {
        _elsewhere = new("127.0.0.1:1", Folders, _ => { });
        _accounts = new(Host, Edition, Folders, _elsewhere);
    }

    [Fact]
    public void FirstStartMakesAPlayerWithoutAQuestion()
    {
        _accounts.ChoiceNeeded += () => Assert.Fail("Nobody is to be asked.");
        var first = LoginAs();
        Assert.Equal("1", first["login_channel_id"]);
        Assert.False(first.ContainsKey("local_token")); // another server must not learn it
        Call("refreshUserId", "77");
        Call("setUserInfo", """{"role_id":"77","role_name":"Ann","role_lvl":"3"}""");
        Call("setUserInfo", """{"role_id":"78","role_name":"Ben","role_lvl":"9"}"""); // has played before, and is leaving

        ComeBack();
        Assert.Equal(("77", "Ann"), (_accounts.All[0].PlayerId, _accounts.All[0].PlayerName));
        Assert.Equal(first["openid"], LoginAs()["openid"]);
    }

    [Fact]
    public void AfterALogoutThePlayerChooses()
    {
        LoginAs();
        var other = _accounts.Add("Ben");
        var asked = 0;
        _accounts.ChoiceNeeded += () => asked++;
        Call("doLogout", true);
        Assert.Empty(Heard());
        Call("doLogin", 1, false);
        Assert.Equal(1, asked);
        Assert.Empty(Heard());
        _accounts.Cancel();
        _accounts.Cancel(); // nobody waits any more
        Assert.Equal(["onLoginCancel"], Heard());
        Call("doLogin", 1, false);
        _accounts.Choose(other);
        Assert.Contains(other.Id, Assert.Single(Heard()));
    }

    [Fact]
    public void ChangingOverToAnotherPlayerNeedsNoFurtherQuestion()
    {
        var first = LoginAs()["openid"];
        var other = _accounts.Add("Ben");
        _accounts.ChoiceNeeded += () => Assert.Fail("Nobody is to be asked.");
        _accounts.Choose(other);
        Assert.StartsWith("onSwitchAccount", Assert.Single(Heard()));
        Call("doLogout", false); // on its way the client logs out and in again
        Assert.Equal(other.Id, LoginAs()["openid"]);
        Call("setToken", 1, "{}");
        Assert.Equal(["OnTokenCheck 0"], Heard());
        Assert.NotEqual(first, _accounts.Current!.Id);
    }

    [Fact]
    public void BindingIsAnsweredForTheRunningPlayer()
    {
        var openid = LoginAs()["openid"];
        Call("doLogin", 27, true);
        var answer = Assert.Single(Heard());
        Assert.Contains("\"27\"", answer);
        Assert.Contains(openid, answer);
    }

    /// <summary>The machine has one login at each other service.</summary>
    [Fact]
    public void ALinkedServiceLeadsBackToWhoeverLinkedIt()
    {
        var first = LoginAs()["openid"];
        Call("doLogin", 27, true);
        _accounts.Choose(_accounts.Add("Ben"));
        Heard();
        Call("doLogin", 27, true);
        Assert.Contains(first, Assert.Single(Heard())); // so the server can refuse it

        ComeBack();
        _accounts.ChoiceNeeded += () => Assert.Fail("Nobody is to be asked.");
        Call("doLogout", true);
        Assert.Equal(first, LoginAs(27)["openid"]);
    }

    [Fact]
    public void DamagedListIsKeptAside()
    {
        File.WriteAllText(Path.Combine(Folders.Host, "accounts.json"), "{ half");
        ComeBack();
        Assert.Empty(_accounts.All);
        Assert.Equal("{ half", File.ReadAllText(Path.Combine(Folders.Host, "accounts.json.damaged")));
    }

    /// <summary>The saves outlive the list of accounts.</summary>
    [Fact]
    public void WithoutAListThePlayersOfTheServerAreOffered()
    {
        foreach (var account in new[] { "one", "two" })
            File.WriteAllBytes(Path.Combine(Folders.Server, $"{account}.save"), new LocalSave
            {
                Id = "7" + account,
                UsrName = "Ann",
                Base = new() { HeadPic = 4001 },
                Stat = new(),
                Extra = new(),
            }.ToByteArray());
        Restart();
        using var server = new GameServer(null, Folders, _ => { });
        _accounts = new(Host, Edition, Folders, server);
        var asked = 0;
        _accounts.ChoiceNeeded += () => asked++;
        Call("doLogin", 1, false);
        Assert.Equal((1, 0), (asked, Heard().Count));
        Assert.Equal(["one", "two"], _accounts.All.Select(account => account.Id).Order());
        Assert.All(_accounts.All, account => Assert.Equal(("Ann", 4001u), (account.PlayerName, account.Picture)));
        Assert.Equal(2, _accounts.All.Select(account => account.Label).Distinct().Count());
    }

    Dictionary<string, string> LoginAs(int channel = 1)
    {
        Call("doLogin", channel, false);
        var answer = Assert.Single(Heard()).Split(' ', 2);
        Assert.Equal("onLoginSuccess", answer[0]);
        return JsonNode.Parse(answer[1])!.AsObject().ToDictionary(part => part.Key, part => $"{part.Value}");
    }

    void ComeBack()
    {
        Restart();
        _accounts = new(Host, Edition, Folders, _elsewhere);
    }
}

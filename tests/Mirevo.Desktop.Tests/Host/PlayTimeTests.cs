namespace Mirevo.Desktop.Tests.Host;

public sealed class PlayTimeTests : HostFixture
{
    [Fact]
    public void ANightCountsForTheDayThatItIsPartOf()
    {
        using var server = new GameServer("127.0.0.1:1", Folders, _ => { });
        var accounts = new Accounts(Host, Edition, Folders, server);
        var clock = new FakeClock(new(2026, 3, 4, 22, 0, 0, TimeSpan.Zero));
        var time = new PlayTime(Host, accounts, clock);
        accounts.Choose(accounts.Add("anna"));
        Call("playBegin");
        clock.Advance(3600);
        Assert.Equal(60, time.Today(accounts.Current!));
        clock.Advance(1.5 * 3600);
        Assert.Equal(30, time.Today(accounts.Current!));
        clock.Advance(600);
        Assert.Equal(40, time.Today(accounts.Current!));
    }
}

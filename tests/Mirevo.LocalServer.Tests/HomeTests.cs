using Msg;

namespace Mirevo.LocalServer.Tests;

public class HomeTests
{
    const double Day = 24 * 60 * 60;

    /// <summary>One move is free in thirty days; the first choice is none.</summary>
    [Fact]
    public void WhoMovesTwiceHasToWait()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out var login);
        Assert.Equal(("", 0u), (login.Base.Country, login.Base.Province));
        var now = server.Clock.GetUtcNow().ToUnixTimeSeconds();

        Assert.Equal(RESULT.ProvinceNotExist, Province(client, 99).ErrCode);
        var first = Province(client, 44).SetProvince;
        Assert.Equal((0u, now + 30 * (long)Day), (first.Times, first.NextTime));
        Assert.Equal(1u, Province(client, 31).SetProvince.Times);
        Assert.Equal(RESULT.NoFreeChangeProvinceTimes, Province(client, 11).ErrCode);

        Assert.Equal(0, Country(client, "DE").UserCountrySet.ChangeCountryNumber);
        Assert.Equal(1, Country(client, "FR").UserCountrySet.ChangeCountryNumber);
        Assert.Equal(RESULT.Success, Country(client, "FR").ErrCode);
        Assert.Equal(RESULT.Fail, Country(client, "CN").ErrCode);

        client.Dispose();
        server.Clock.Sleep(31 * Day);
        using var later = server.Connect("anna", out login);
        Assert.Equal((31u, 0u), (login.Base.Province, login.Base.ChangeProvinceTimes));
        Assert.True(login.Base.NextSetProvinceTime > login.ServerTime,
            "The client would ask for the province at every entry into the lobby.");
        Assert.Equal(1u, Province(later, 11).SetProvince.Times);
        Assert.Equal(1, Country(later, "CN").UserCountrySet.ChangeCountryNumber);
    }

    /// <summary>Editions with provinces name one in the place of the country.</summary>
    [Fact]
    public void AProvinceHasItsOwnBoard()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out var login);
        Province(client, 44);
        var board =
            client.Ask(CSMsgID.ReqGetNumRank, new() { GetNumRank = new() { Type = RANKTYPE.PlayerLevel, Country = "44" } }).GetNumRank;
        Assert.Contains(board.Items, item => item.Id == login.Id);
        var players = client.Ask(CSMsgID.ReqPlayersBaseInfo,
            new() { PlayersBaseInfo = new() { Ids = { board.Items.Select(item => item.Id) } } }).PlayersBaseInfo;
        Assert.All(players.Info, player => Assert.Equal(44u, player.Province));
    }

    static CSRspBody Province(BareClient client, uint province) =>
        client.Ask(CSMsgID.ReqSetProvince, new() { SetProvince = new() { Province = province } });

    static CSRspBody Country(BareClient client, string country) =>
        client.Ask(CSMsgID.ReqUsercountrySet, new() { UserCountrySet = new() { Country = country } });
}

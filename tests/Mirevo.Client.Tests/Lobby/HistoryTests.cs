namespace Mirevo.Client.Tests.Lobby;

/// <summary>Files of past matches come from outside, and the client may be older than they are.</summary>
[Collection(nameof(Game))]
public class HistoryTests
{
    [Fact]
    public void StrangeMatchesAreReadAsFarAsPossible()
    {
        using var lobby = new LobbyGame();
        var player = SelfPlayerInfo.PlayerInfo;
        var own = new CSDTPvpPlayerStat { Id = player.UserId, ShowChessList = { new Contest { ChessId = 4_000_000_000 } }, Fetters = { new CSDTFetters { ResId = 7 } } };
        var match = new PvpHistoryData
        {
            PvpId = 1, Mode = (PVPMODE)99,
            CampResult = new CSDTPvpCampResult { Camp = { new CSDTCampData(), new CSDTCampData { Rank = 4_000_000_000, PlayerStat = { own } }, new CSDTCampData { PlayerStat = { new CSDTPvpPlayerStat() } } } },
        };
        var result = PvpCombatSettlement.CreatData(match, player);
        Assert.Equal(player.UserId, result.MainPlayCampData!.PlayerStat.Id);
        Assert.Empty(result.MainPlayCampData.listChess);
        Assert.Equal(2, result.ListCampData.Count);

        Assert.Null(PvpCombatSettlement.CreatData(new PvpHistoryData { CampResult = new CSDTPvpCampResult() }, player).MainPlayCampData);
    }
}

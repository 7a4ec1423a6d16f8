namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public class TournamentTests
{
    [Fact]
    public void ACardOpensWithItsRoundAndMakesTheTournamentTheOneToPlay()
    {
        using var lobby = new LobbyGame();
        var tournament = ModeSamples.Tournament(3, "Weekly", opensIn: 600);
        TournamentMgr.Instance.Learn(tournament);
        ModeMgr.Instance.CurrentPvpType = ePvpType.Tournament;
        UIHallSelectMode.OpenUI();
        lobby.Run(2);
        lobby.Content.Click(lobby.Find("BtnMode"));
        Assert.Equal(0u, TournamentMgr.Instance.CurTournamentIdInMode);
        Assert.True(UIHallSelectMode.HasInstance);

        var range = tournament.StatusInfo.CurRoundInfo!.RoundData.ActivationTimeRanges[0];
        range.StartTime = tournament.Data!.TournamentStartTime;
        lobby.Run(1);
        lobby.Content.Click(lobby.Find("BtnMode"));
        Assert.Equal(3u, TournamentMgr.Instance.CurTournamentIdInMode);
        Assert.False(UIHallSelectMode.HasInstance);
    }

    /// <summary>Three rounds of two games each.</summary>
    [Theory]
    [InlineData(1, 0, 11, false)]
    [InlineData(1, 11, 12, false)]
    [InlineData(1, 12, 12, false)]
    [InlineData(3, 31, 32, false)]
    [InlineData(3, 32, 32, true)]
    public void TheNextGameFollowsTheLastOne(ulong round, ulong last, ulong next, bool isOver)
    {
        var pack = new TournamentPackInfo();
        pack.ClassDataDict[1] = new(new() { TournamentClassId = 1, TournamentRoundIds = { 1, 2, 3 } });
        for (ulong id = 1; id <= 3; id++)
        {
            pack.RoundDataDict[id] = new(new() { TournamentRoundId = id, TournamentGamesIds = { id * 10 + 1, id * 10 + 2 } }, 1);
            foreach (var game in pack.RoundDataDict[id].RoundData.TournamentGamesIds)
                pack.GamesDataDict[game] = new(new() { TournamentGamesId = game }, id);
        }
        (pack.StatusInfo.CurRoundInfo, pack.StatusInfo.LastGameId) = (pack.RoundDataDict[round], last);
        Assert.Equal(next, pack.StatusInfo.CurGamesInfo!.GamesData.TournamentGamesId);
        Assert.Equal(isOver, pack.StatusInfo.IsFinishLastRound);
    }
}

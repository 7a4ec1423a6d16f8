namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class CupTests
{
    /// <summary>
    /// The cup of the day comes from tables that the server sends before the login. Signing up leads into a room with the whole group.
    /// </summary>
    [Fact]
    public void ACupLeadsIntoARoom()
    {
        using var game = new OnlineGame(withConfig: true);
        TableUpdate.Instance.ProcessConfigUpdate(null);
        game.RunUntil(() => TableUpdate.Instance.TagAllConfigUpdated);
        game.EnterLobby();
        Util.SetSvrUtcTime(game.ServerClock.GetUtcNow().ToUnixTimeSeconds());
        var cup = Lantern()!;
        Assert.True(TournamentUtility.CheckTournamentValid(cup, out _));
        TournamentMgr.Instance.ReqTournamentPVP(cup.TournamentId);
        Assert.False(TeamManager.Instance.HasTeam);

        TournamentUtility.EnrollTournament(cup, cup.ClassDataDict.Values.First());
        game.RunUntil(() => cup.StatusInfo.IsEnroll);
        Assert.False(TournamentUtility.JudgeTournamentEnroll(cup, cup.ClassDataDict.Values.First(), out _));
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfTournamentBegin,
            new CSNtfTournamentBegin { NewTournaments = { new CSDTNewTournament { Id = cup.TournamentId } } });
        Assert.True(Lantern()!.StatusInfo.IsEnroll);

        SelfPlayerInfo.PlayerInfo.Level = 9;
        ModeMgr.Instance.SetCurrentMode(PVPMODE.TeamBattle);
        TournamentMgr.Instance.ReqTournamentPVP(cup.TournamentId);
        game.RunUntil(() => TeamManager.Instance.IsInTournamentRoom);
        Assert.Equal(8, TeamManager.Instance.MemberIds.Count);
        UICreateTournamentRoom.Ready();
        game.RunUntil(() => TeamManager.Instance.IsReady(SelfPlayerInfo.UserId!));
        Assert.Equal(4, Lantern()!.ClassDataDict.Values.First().BattleGroupDict.Values.Single().Count);
        TeamManager.Instance.ReqLeaveTeam();
        game.RunUntil(() => !TeamManager.Instance.HasTeam);
        Assert.Equal(PVPMODE.TeamBattle, ModeMgr.Instance.CurrentMode);
    }

    static TournamentPackInfo? Lantern() =>
        TournamentMgr.Instance.GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament)
            .Find(cup => cup.TournamentType == TOURNAMENT_TOURNAMENT_TYPE.Quarter);
}

namespace Mirevo.Desktop.Tests.Net;

/// <summary>What the server means by a day is one for the player, too, wherever he lives.</summary>
[Collection(nameof(Game))]
public sealed class ZoneTests : IDisposable
{
    public void Dispose() => Util.Clock = TimeProvider.System;

    /// <summary>Half an hour before midnight, and once more on the next day.</summary>
    [Theory]
    [InlineData("Asia/Shanghai", "2027-03-14T15:30:00Z")]
    [InlineData("America/New_York", "2027-03-14T04:30:00Z")] // the next day is an hour shorter
    [InlineData("America/New_York", "2027-11-07T03:30:00Z")] // and this one longer
    public void EverythingBeginsAndEndsAtMidnight(string zone, string moment)
    {
        var clock = new FakeClock(DateTimeOffset.Parse(moment)) { Zone = zone };
        Util.Clock = clock;
        using var game = new OnlineGame(withConfig: true, change: options => options with { Clock = clock });
        TableUpdate.Instance.ProcessConfigUpdate(null);
        game.RunUntil(() => TableUpdate.Instance.TagAllConfigUpdated);
        game.EnterLobby();
        var gifts = (CSignIn)ActivityManager.Instance.GetFromAT(ActivityType.SignIn)!;
        for (var day = 0; day < 2; day++)
        {
            var season = SelfPlayerInfo.PlayerInfo.season.CurRankSeason;
            foreach (var begin in new[]
            {
                ServerDays.Next(Util.GetSvrUtcTime()), ServerDays.NextWeek(Util.GetSvrUtcTime(), 0),
                CfgDataMgr.Instance.GetSeasonBeginDataTime(season, false), CfgDataMgr.Instance.GetSeasonEndDataTime(season, false) + 1,
                ((CNewPlayer)ActivityManager.Instance.GetFromAT(ActivityType.NewPlayer)!).NoviceEndTimeStamp,
                TournamentMgr.Instance.GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament)[0].TournamentEndTime + 1,
            })
                Assert.Equal(TimeSpan.Zero, Util.GetSvrDateTime(begin).TimeOfDay);
            Assert.Equal(new TimeSpan(23, 59, 59), BattlePassportMgr.Instance.EndLocalTime.TimeOfDay);

            Assert.False(gifts.IsSignedToday);
            gifts.ReqSignIn();
            game.Until(() => gifts.IsSignedToday);
            clock.Advance(1803); // the server tells of a new day a moment after midnight
            game.Until(() => !gifts.IsSignedToday);
            clock.Advance(ServerDays.Next(Util.GetSvrUtcTime()) - Util.GetSvrUtcTime() - 1800);
        }
    }
}

using System.Reflection;
using Google.Protobuf;

namespace Mirevo.Desktop.Tests.Net;

/// <summary>Whoever stays in the game over midnight knows the same as somebody who logs in just then.</summary>
[Collection(nameof(Game))]
public sealed class MidnightTests : IDisposable
{
    /// <summary>Seconds. The link is never silent for so long that it would end.</summary>
    const int Before = 20, Behind = 10;

    public void Dispose() => Util.Clock = TimeProvider.System;

    [Theory]
    [InlineData("Asia/Shanghai", "2026-12-10")]
    [InlineData("America/New_York", "2027-01-01")]
    [InlineData("Asia/Shanghai", "2027-01-25")] // a season begins
    [InlineData("America/New_York", "2027-03-15")] // the Sunday before was an hour shorter
    [InlineData("Pacific/Auckland", "2027-04-05")] // and this one longer
    public void WhoStaysKnowsTheSameAsWhoComes(string zone, string day)
    {
        var midnight = DateTime.Parse(day);
        var begin = new DateTimeOffset(midnight, new FakeClock { Zone = zone }.LocalTimeZone.GetUtcOffset(midnight));
        var clock = new FakeClock(begin.ToUniversalTime().AddSeconds(-Before)) { Zone = zone };
        Util.Clock = clock;
        using var game = new OnlineGame(withConfig: true, change: options => options with { Clock = clock });
        PlatformBridge.Instance.CurrentChannelId = (int)CHANELTYPE.Sv; // guests don't see all events
        TableUpdate.Instance.ProcessConfigUpdate(null);
        game.RunUntil(() => TableUpdate.Instance.TagAllConfigUpdated);
        var (logins, days) = (0, 0);
        SelfPlayerInfo.LoginCallback.Add(_ => logins++);
        SelfPlayerInfo.UpdatePassDayCallback.Add(() => days++);
        game.EnterLobby();
        if (midnight.DayOfWeek == DayOfWeek.Monday)
            foreach (var earned in (int[])[PropertyType.PROPERTY_WEEKCANDYCOUNT, PropertyType.PROPERTY_WEEKEXPCOUNT])
                SelfPlayerInfo.playerProperty.SetProperty(earned, 5);

        game.UntilAnswered();
        clock.Advance(Before + Behind);
        game.Until(() => days == 1);
        game.Settle();
        var stayed = Known();
        Assert.Equal(1, logins);
        game.BreakLink();
        game.Hall.Login();
        game.Until(() => logins == 2);
        game.Settle();
        var came = Known();
        Assert.Equal(string.Join('\n', came.Except(stayed)), string.Join('\n', stayed.Except(came)));
    }

    static List<string> Known()
    {
        var (now, own, bag) = (Util.GetSvrUtcTime(), SelfPlayerInfo.PlayerInfo, BagDataMgr.Instance);
        return
        [
            $"The next day begins at {ServerDays.Next(now)}, {own.ServerRefreshLocalTime}, and the next week at {ServerDays.NextWeek(now, 0)}",
            $"Melee {SelfPlayerInfo.WeekIdx}: {SelfPlayerInfo.HasMelee}, until {SelfPlayerInfo.MeleeEndWeekDay}",
            $"Season {own.season}: {SeasonMgr.Instance.GetSeasonRedPonit}",
            .. Enumerable.Range(1, PropertyType.PROPERTY_COUNT).Select(static id => $"{id}: {SelfPlayerInfo.playerProperty.GetProperty(id)}"),
            .. Facts("Pass", BattlePassportMgr.Instance) // who hears of a new one opens it, once
                .Where(static fact => !fact.Contains(" IsFirst ") && !fact.Contains(" PassportType ")),
            .. ActivityManager.Instance.GetAllFromAT(0).SelectMany(static each => Facts($"Event {each.ATType}/{each.GroupId}", each)
                .Concat((each as TaskActivity)?.Tasks.SelectMany(task => Facts($"Task {each.GroupId}/{task.Id}", task)) ?? [])),
            .. TournamentMgr.Instance.GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament).SelectMany(static cup =>
                Facts($"Cup {cup.TournamentId}", cup).Concat(Facts($"Entry {cup.TournamentId}", cup.StatusInfo))),
            .. Enum.GetValues<BANNERTYPE>().SelectMany(NoticeManager.Instance.GetBannerDataByType).Select(static banner => $"{banner}"),
            .. Enum.GetValues<NOTICETAP>().SelectMany(static page => NoticeManager.Instance.GetAllNotices(page, sort: true))
                .Select(static notice => $"{notice}"),
            .. bag.DicMallGoods.Values.SelectMany(static offers => offers).SelectMany(static offer => Facts($"Offer {offer.MallId}", offer)
                .Concat(offer.ListMallConsume.SelectMany(price => Facts($"Price {offer.MallId}/{price.ConsumeId}", price)))),
        ];
    }

    /// <summary>All that something says of itself in numbers, words and messages.</summary>
    static IEnumerable<string> Facts(string name, object told) =>
        from member in told.GetType().GetMembers(BindingFlags.Public | BindingFlags.Instance)
        let value = member switch
        {
            FieldInfo field => field.GetValue(told),
            PropertyInfo property when property.GetIndexParameters().Length == 0 => property.GetValue(told),
            _ => null,
        }
        where value is string or IMessage or ValueType
        select $"{name}: {member.Name} {value}";
}

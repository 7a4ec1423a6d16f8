using System.Globalization;
using System.Text.Json;

namespace Mirevo.LocalServer.Events;

/// <summary>
/// Whom a player can bring into the game, or has brought. Of beginners of the cast only when they were asked is stored: the clock gives
/// the rest. Other players name who has brought them, and their matches are counted.
/// </summary>
sealed class Apprentices(TimeProvider clock)
{
    const int Candidates = 8, Beginners = 24;
    const uint SecondsOfDay = 24 * 60 * 60;

    /// <summary>Where the record keeps that somebody has brought the player. The cast counts from 1.</summary>
    const uint Inviter = 0;

    public IEnumerable<(string Id, CSDTRecruitPlayer State)> Of(CSDTActivityGroup own) => Of(own, Calendar.Now(clock));

    static IEnumerable<(string Id, CSDTRecruitPlayer State)> Of(CSDTActivityGroup own, long time) =>
        At(own, time).Select(each => (each.Member.Id, each.State)).Concat(own.Record.Process.Where(each => each.Key >= NewPlayer.FirstId)
            .Select(each => ($"{each.Key}",
                new CSDTRecruitPlayer { Status = PlayerRecruitStatus.RecruitSuccess, BattleCount = each.Value })));

    public IEnumerable<(CastMember Member, CSDTRecruitPlayer State)> OfCast(CSDTActivityGroup own) => At(own, Calendar.Now(clock));

    /// <summary>Members of the cast who have done something since then.</summary>
    public IEnumerable<(CastMember Member, CSDTRecruitPlayer State)> ActiveSince(CSDTActivityGroup own, long since) =>
        OfCast(own).Zip(At(own, since)).Where(each => !each.First.State.Equals(each.Second.State)).Select(each => each.First);

    /// <summary>How far a task is then that they do; null for others.</summary>
    public static uint? Progress(CSDTActivityGroup own, Cond task, long time) => task.Type switch
    {
        CONDTYPE.FriendsIngame => (uint)Of(own, time).Count(each => each.State.Status == PlayerRecruitStatus.RecruitSuccess),
        CONDTYPE.RealationshipStar => (uint)Of(own, time).Count(each => each.State.Status != PlayerRecruitStatus.RecruitInit),
        CONDTYPE.RecruitPlayerBattlecount => (uint)Of(own, time).Sum(each => each.State.BattleCount),
        _ => null,
    };

    public RESULT Invite(CSDTActivityGroup own, string id)
    {
        var (member, state) = OfCast(own).FirstOrDefault(each => each.Member.Id == id);
        if (member == null)
            return RESULT.Fail;
        if (state.Status != PlayerRecruitStatus.RecruitInit)
            return RESULT.RecruitPlayerRecruit;
        own.Record.Process[member.Number] = (uint)Calendar.Now(clock);
        return RESULT.Success;
    }

    public static void Bind(CSDTActivityGroup own) => own.Record.Process[Inviter] = 1;

    /// <summary>Whether another player has named this one.</summary>
    public static bool Has(CSDTActivityGroup own, string player) => own.Record.Process.ContainsKey(NumberOf(player));

    /// <summary>Adds matches to those that the other player has played since.</summary>
    /// <returns>All of them.</returns>
    public static uint Count(CSDTActivityGroup own, string player, uint matches)
    {
        var number = NumberOf(player);
        return own.Record.Process[number] = own.Record.Process.GetValueOrDefault(number) + matches;
    }

    public static bool IsBound(CSDTActivityGroup own) => own.Record.Process.ContainsKey(Inviter);

    public ByteString Describe(CSDTActivityGroup own) => ByteString.CopyFrom(JsonSerializer.SerializeToUtf8Bytes(new
    {
        Inviter = IsBound(own) ? "1" : "",
        Players = Of(own).ToDictionary(each => each.Id, each => new { Status = (int)each.State.Status, each.State.BattleCount }),
    }));

    static uint NumberOf(string player) => uint.Parse(player, CultureInfo.InvariantCulture);

    static IEnumerable<(CastMember Member, CSDTRecruitPlayer State)> At(CSDTActivityGroup own, long time)
    {
        var beginners = CastList.All.OrderBy(member => member.Level).Take(Beginners).ToArray();
        new Random((int)own.BeginTime).Shuffle(beginners);
        return beginners.Take(Candidates)
            .Select(member => (member, StateAt(member, own.Record.Process.GetValueOrDefault(member.Number), time)));
    }

    /// <summary>Three of four come within a few minutes, the others on the next day. Each plays 2 to 5 matches a day.</summary>
    static CSDTRecruitPlayer StateAt(CastMember member, uint asked, long time)
    {
        if (asked == 0 || time < asked)
            return new();
        var comes = asked + (member.Number % 4 == 0 ? SecondsOfDay : 60 + member.Number * 37 % 120);
        return time < comes
            ? new() { Status = PlayerRecruitStatus.RecruitInvite }
            : new() { Status = PlayerRecruitStatus.RecruitSuccess,
                BattleCount = (uint)((time - comes) * (2 + member.Number % 4) / SecondsOfDay) };
    }
}

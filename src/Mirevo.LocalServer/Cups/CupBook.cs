namespace Mirevo.LocalServer.Cups;

/// <summary>How far players are in the cups, and what they have won there.</summary>
sealed class CupBook(CupCalendar calendar, AccountList accounts, TimeProvider clock)
{
    /// <summary>Goods that only cups count.</summary>
    public const uint CupPoints = 4100;

    /// <summary>Of who wasn't there: behind all others, and without a number.</summary>
    const int NoPlace = int.MaxValue;

    /// <summary>The best of the cast has about as many points at the end of a month.</summary>
    const double MostPoints = 600;

    public CSNtfCurrentTournament Describe(Account account)
    {
        var news = new CSNtfCurrentTournament { Points = { [CupPoints] = account.Save.CupPoints } };
        foreach (var cup in calendar.Current)
            news.Tournaments.Add(cup.TournamentId, Describe(account, cup));
        return news;
    }

    /// <summary>How far the player is in one of them.</summary>
    public CSDTTournament Describe(Account account, TournamentData cup)
    {
        var entry = account.Save.Cups.GetValueOrDefault(cup.TournamentId)?.Clone() ?? new CSDTTournament { Id = cup.TournamentId };
        entry.EnrollCount = (uint)(CastList.All.Count + accounts.All.Count());
        if (calendar.DivisionOf(cup) is { } division)
            StateOf(entry, division.TournamentClassId).MaxPlayerCount = division.PlayerMaxLimit;
        return entry;
    }

    public static CSDTTournamentClass StateOf(CSDTTournament entry, ulong division)
    {
        if (entry.Classes.Count == 0)
            entry.Classes.Add(new CSDTTournamentClass { ClassId = division });
        return entry.Classes[0];
    }

    /// <summary>People, and those of the cast who make their groups full. A cup that is played by search has no list.</summary>
    public IEnumerable<string> SignedUp(ulong id)
    {
        var people = accounts.All.Where(account => account.Save.Cups.GetValueOrDefault(id) is { Enroll: true })
            .Select(account => account.Id).ToList();
        var most = calendar.Find(id) is { } cup && calendar.DivisionOf(cup) is { } division ? (int)division.PlayerMaxLimit : 0;
        return people.Concat(CastOf(id, most - people.Count));
    }

    /// <summary>Whom players who are here will meet in their next round.</summary>
    public IEnumerable<string> Awaited => accounts.All.Where(static account => account.Lobby != null)
        .SelectMany(account => account.Save.Cups.Keys.Where(cup => Check(account.Save, cup, inRoom: true, out _) == RESULT.Success)
            .Select(cup => CupDraw.GroupOf(account, cup)))
        .OfType<CSDTBattleGroup>().SelectMany(static group => group.Players.Keys);

    /// <summary>The player's own place in a round that is over; null if the question isn't about one.</summary>
    public static uint? PlaceIn(LocalSave save, CSReqGetNumRank question) => question is { SelfRank: true, RoundId: > 0 }
        ? save.Cups.GetValueOrDefault(question.TournamentId)?.RankInfo.GetValueOrDefault(question.RoundId) ?? 0 : null;

    /// <summary>The same for everybody who asks.</summary>
    public static IEnumerable<string> CastOf(ulong cup, int count) =>
        CastList.Pick(Math.Max(0, count), (int)(cup % int.MaxValue)).Select(member => member.Id);

    /// <summary>Ids of a group that was drawn for the player; null if the question isn't about one.</summary>
    public static ICollection<string>? GroupOf(LocalSave save, CSReqGetNumRank question) => question.TournamentId == 0 ? null
        : save.Cups.GetValueOrDefault(question.TournamentId)?.Classes.FirstOrDefault()?.Groups.GetValueOrDefault(
            question.GroupIndex)?.Players.Keys ?? [];

    /// <summary>Ends an entry that has come to its end, so that the player can sign up again.</summary>
    /// <param name="rest">Gets what its points have reached and the player hasn't collected.</param>
    public RESULT Leave(LocalSave save, ulong id, List<Award> rest)
    {
        if (calendar.Find(id) is not { } cup || !save.Cups.TryGetValue(id, out var entry) || !entry.Enroll)
            return RESULT.TournamentNotEnroll;
        if (!entry.Out && !IsFinished(entry))
            return RESULT.TournamentNotEnd;
        if (entry.JoinCount >= cup.AttendTimeLimit)
            return RESULT.TournamentJoinCountIsMax;
        rest.AddRange(TakeRest(cup, entry));
        save.Cups[id] = new CSDTTournament { Id = id, JoinCount = entry.JoinCount };
        return RESULT.Success;
    }

    /// <summary>What cups that are over still owe. A match may run beyond the end of its cup, so this can be more than once.</summary>
    public List<Award> TakeRest(LocalSave save) =>
        [.. from entry in save.Cups.Values
            where calendar.Find(entry.Id) == null
            let next = calendar.Current.FirstOrDefault(cup => CupEdition.AreAlike(cup.TournamentId, entry.Id)) // it gives the same
            where next != null
            from award in TakeRest(next, entry)
            select award];

    /// <summary>Whether the player can begin a match now: rounds have their hours.</summary>
    /// <inheritdoc cref="Check"/>
    public RESULT CheckNow(LocalSave save, ulong id, bool inRoom, out MatchKind next)
    {
        var refusal = Check(save, id, inRoom, out next);
        return refusal == RESULT.Success && calendar.EndOf(save.Cups[id].Round) == null ? RESULT.TournamentRoundBeyondTime : refusal;
    }

    /// <summary>Opponents are searched for at most once in a round; its other matches have a room.</summary>
    /// <param name="inRoom">How the player wants to come to the match.</param>
    /// <param name="next">What would be played.</param>
    public RESULT Check(LocalSave save, ulong id, bool inRoom, out MatchKind next)
    {
        next = new(PVPMODE.Mirevo, Cup: id);
        if (calendar.Find(id) is not { } cup)
            return RESULT.TournamentNotExist;
        if (!save.Cups.TryGetValue(id, out var entry) || !entry.Enroll)
            return RESULT.TournamentNotEnroll;
        if (entry.Out)
            return RESULT.TournamentGotOut;
        if (inRoom != (cup.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupFixed || entry.LastGameId != 0) || IsFinished(entry)
            || calendar.Round(entry.Round) is not { } round)
            return RESULT.TournamentRoundInvaild;
        next = next with { CupGame = GameOf(round, entry) };
        return RESULT.Success;
    }

    /// <summary>Tells that a room has played its match. There is no second one: the next match has a room of its own.</summary>
    /// <returns>Null for a cup without rooms.</returns>
    public CSNtfTNGameEnd? EndOfRoom(LocalSave save, ulong id) =>
        calendar.Find(id) is { BattleGroupDistribution: BATTLEGROUPTYPE.BattlegroupFixed }
        && save.Cups.GetValueOrDefault(id) is { } entry && calendar.Round(entry.Round) is { } round
            ? new() { NextGameStartTime = -1, TournamentID = id, TournamentGameID = GameOf(round, entry) } : null;

    /// <summary>Counts a match of a cup: the first of a group go on, the others are out.</summary>
    /// <returns>The prize for the round, if it was the player's last.</returns>
    public IReadOnlyList<Award> Count(LocalSave save, ulong id, ulong game, int place)
    {
        if (RoundOf(save, id, game) is not var (entry, round))
            return [];
        if (place == 1 && WinnerBefore(save, id, game) != null)
            place = 2;
        foreach (var points in PointsFor(game, place))
            if (points.Id == CupPoints)
                save.CupPoints += points.Count;
            else
                entry.Points[points.Id] = entry.Points.GetValueOrDefault(points.Id) + points.Count;
        if (!GoOn(entry, round, game, place))
            return [];
        var prizes = AwardsOf(round.TournamentRoundAwardIds, place);
        save.Give(prizes);
        return prizes;
    }

    /// <summary>The others have played without this player, who has no place among them and wins nothing.</summary>
    public void Miss(LocalSave save, ulong id, ulong game)
    {
        if (RoundOf(save, id, game) is not var (entry, round))
            return;
        GoOn(entry, round, game, NoPlace);
        entry.Battle = false;
    }

    /// <summary>Null for a game that the player isn't to play now.</summary>
    (CSDTTournament Entry, TournamentRoundData Round)? RoundOf(LocalSave save, ulong id, ulong game) =>
        save.Cups.TryGetValue(id, out var entry) && calendar.Round(entry.Round) is { } round && round.TournamentGamesIds.Contains(game)
            ? (entry, round) : null;

    /// <summary>Leads an entry on from a game that is over.</summary>
    /// <returns>Whether the player has no other one.</returns>
    bool GoOn(CSDTTournament entry, TournamentRoundData round, ulong game, int place)
    {
        (entry.LastGameId, entry.Battle) = (game, true);
        if (game != round.TournamentGamesIds[^1])
            return false;
        entry.RankInfo[entry.Round] = place == NoPlace ? 0 : (uint)place;
        var next = NextRound(entry);
        entry.Out = next != 0 && place > PlacesToGoOn(round);
        if (entry.Out || next == 0)
            return true;
        (entry.Round, entry.LastGameId, entry.Battle) = (next, 0, false);
        return false;
    }

    /// <summary>The cup, if the player has come first in its last round.</summary>
    public TournamentData? WonBy(LocalSave save, ulong id) => save.Cups.GetValueOrDefault(id) is { } entry
        && entry.RankInfo.GetValueOrDefault(entry.Round) == 1 && calendar.IsFinal(entry.Round) ? calendar.FindKnown(id) : null;

    /// <summary>Whether the cup has ended before the player could go on.</summary>
    public bool IsCutOff(LocalSave save, ulong id) => calendar.Find(id) == null && save.Cups.GetValueOrDefault(id) is { } entry
        && calendar.Round(entry.Round) is { } round && !calendar.IsFinal(entry.Round)
        && entry.RankInfo.GetValueOrDefault(entry.Round) is > 0 and var place && place <= PlacesToGoOn(round);

    /// <summary>
    /// Name of who has won a cup whose final the player plays only now. A cup that draws groups has one winner: whoever wins the final
    /// later comes second. In the others everybody meets somebody else.
    /// </summary>
    public string? WinnerBefore(LocalSave save, ulong id, ulong game) =>
        RoundOf(save, id, game) is var (_, round) && calendar.IsFinal(round.TournamentRoundId)
        && calendar.FindKnown(id) is { BattleGroupDistribution: BATTLEGROUPTYPE.BattlegroupFixed }
            ? accounts.All.Select(static other => other.Save).Where(other => other != save)
                .Select(other => WonBy(other, id) != null ? other.UsrName : other.CupWinners.GetValueOrDefault(id))
                .FirstOrDefault(static name => name != null) : null;

    /// <summary>The one to be played, or the last that was.</summary>
    static ulong GameOf(TournamentRoundData round, CSDTTournament entry)
    {
        var games = round.TournamentGamesIds;
        return games[Math.Min(games.IndexOf(entry.LastGameId) + 1, games.Count - 1)];
    }

    public static int PlacesToGoOn(TournamentRoundData round) => round.IsAllRise ? int.MaxValue : (int)round.RiseMinRanking;

    public IReadOnlyList<Award> PointsFor(ulong game, int place) =>
        calendar.Game(game) is { } row ? AwardsOf(row.TournamentGameAwardIds, place) : [];

    /// <summary>Pays for a number of points once.</summary>
    public RESULT Claim(LocalSave save, CSReqTournamentPointAward request, ICollection<Award> awards)
    {
        if (!save.Cups.TryGetValue(request.Id, out var entry) || calendar.Find(request.Id) is not { } cup
            || calendar.DivisionOf(cup) is not { } division)
            return RESULT.TournamentNotEnroll;
        var row = calendar.Awards(division.TournamentClassAwardIds).FirstOrDefault(row => row.TournamentAwardId == request.AwardId);
        if (row is not { TournamentAwardType: TOURNAMENTAWARDTYPE.TournamentawardRankProgress }
            || row.RangeAwards.FirstOrDefault(step => step.Min == request.Num) is not { } step)
            return RESULT.Fail;
        if (entry.PointAwardGet.Contains(request.Num))
            return RESULT.TournamentPointHasGet;
        if (entry.Points.GetValueOrDefault(row.TournamentPointId) < request.Num)
            return RESULT.TournamentPointNoEnough;
        entry.PointAwardGet.Add(request.Num);
        save.Give(step.Awards);
        foreach (var award in step.Awards)
            awards.Add(award);
        return RESULT.Success;
    }

    /// <summary>Of the running month. The cast has played its share of it.</summary>
    public uint PointsOf(string id)
    {
        if (calendar.OfMonth is not { } month)
            return 0;
        var (begin, end) = (CupCalendar.SecondsOf(month.TournamentStartTime), CupCalendar.SecondsOf(month.TournamentEndTime));
        return PointsOf(id, month.TournamentId, (Calendar.Now(clock) - begin) / (double)(end - begin));
    }

    /// <summary>Points end with the month. Who has played its cup gets something for the place.</summary>
    /// <returns>The place and what it wins; null for who hasn't played, or while the month goes on.</returns>
    public (int Place, List<Award> Prizes)? BeginMonth(LocalSave save)
    {
        if (calendar.OfMonth is not { } month || month.TournamentId == save.CupMonth)
            return null;
        (int, List<Award>)? result = null;
        if (save.Cups.ContainsKey(save.CupMonth) && calendar.DivisionOf(month) is { } division)
        {
            var place = 1 + CastList.All.Select(member => member.Id).Concat(accounts.All.Select(other => other.Id))
                .Count(id => PointsOf(id, save.CupMonth, 1) > save.CupPoints);
            result = (place, AwardsOf(division.TournamentClassAwardIds, place));
        }
        (save.LastCupMonth, save.LastCupPoints) = (save.CupMonth, save.CupPoints);
        (save.CupMonth, save.CupPoints) = (month.TournamentId, 0);
        foreach (var old in save.Cups.Keys.Union(save.CupWinners.Keys).Where(id => calendar.FindKnown(id) == null).ToList())
        {
            save.Cups.Remove(old);
            save.CupWinners.Remove(old);
        }
        return result;
    }

    /// <summary>What the points of an entry have reached and the player hasn't collected.</summary>
    List<Award> TakeRest(TournamentData cup, CSDTTournament entry)
    {
        List<Award> rest = [];
        foreach (var row in calendar.Awards(calendar.DivisionOf(cup)?.TournamentClassAwardIds ?? []))
            if (row.TournamentAwardType == TOURNAMENTAWARDTYPE.TournamentawardRankProgress)
                foreach (var step in row.RangeAwards)
                    if (step.Min <= entry.Points.GetValueOrDefault(row.TournamentPointId) && !entry.PointAwardGet.Contains(step.Min))
                    {
                        entry.PointAwardGet.Add(step.Min);
                        rest.AddRange(step.Awards);
                    }
        return rest;
    }

    ulong NextRound(CSDTTournament entry)
    {
        if (calendar.Find(entry.Id) is not { } cup || calendar.DivisionOf(cup) is not { } division)
            return 0;
        return division.TournamentRoundIds.ElementAtOrDefault(division.TournamentRoundIds.IndexOf(entry.Round) + 1);
    }

    bool IsFinished(CSDTTournament entry) =>
        entry.LastGameId != 0 && NextRound(entry) == 0 && calendar.Round(entry.Round)?.TournamentGamesIds[^1] == entry.LastGameId;

    /// <summary>By place, or the same for everybody.</summary>
    List<Award> AwardsOf(IEnumerable<uint> rows, int place) =>
        [.. calendar.Awards(rows).Where(row => row.TournamentAwardType != TOURNAMENTAWARDTYPE.TournamentawardRankProgress)
        .SelectMany(
            row => row.FixedAwards.Concat(row.RangeAwards.LastOrDefault(range => range.Min <= place && place <= range.Max)?.Awards ?? []))];

    uint PointsOf(string id, ulong month, double share)
    {
        if (CastList.Find(id) is not { } member)
            return accounts.Find(id) is not { Save: var save } ? 0
                : save.CupMonth == month ? save.CupPoints : save.LastCupMonth == month ? save.LastCupPoints : 0;
        var luck = new Random((int)(month % int.MaxValue) ^ (int)member.Number * 7919).NextDouble();
        return (uint)(MostPoints * luck * luck * share);
    }
}

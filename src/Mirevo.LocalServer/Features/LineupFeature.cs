using System.Globalization;
using System.Text.Json;
using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Features;

/// <summary>Line-ups worth a look: those that won here. The client takes them as JSON.</summary>
sealed class LineupFeature(BattleList battles, BattleData data, OfficialLineups official, IStateStore saves, Action<string> log,
    TimeProvider clock) : Feature
{
    const int Kept = 300;
    const int Shown = 20;
    const int Suggested = 40;
    const int MostAsked = 100;

    readonly Book<LineupBook> _book = new(saves, "lineups", () => new(), book => book.Lineups.Count > 0, log);

    public override void Register(Router router)
    {
        battles.Counted += Learn;
        router.On<CSReqRecommendWeek, CSRspRecommendWeek>((_, _, response) =>
        {
            var monday = Calendar.ThisWeek(clock).Begin * 1000;
            response.Info = ToJson(Winners.Where(lineup => lineup.Time >= monday).OrderByDescending(lineup => lineup.Score));
            return RESULT.Success;
        });
        router.On<CSReqRecommendLatest, CSRspRecommendLatest>((_, _, response) =>
        {
            response.Info = ToJson(Winners.Any() ? Winners.Reverse() : official.All); // a new server has something to read as well
            return RESULT.Success;
        });
        router.On<CSReqRecommendOfficial, CSRspRecommendOfficial>((_, _, response) =>
        {
            response.Info = ToJson(official.All);
            return RESULT.Success;
        });
        router.On<CSReqRecommendHistory, CSRspRecommendHistory>((account, _, response) =>
        {
            var own = _book.Content.Lineups.Where(lineup => lineup.UserId == account.Id).Reverse().Take(Shown);
            response.Info = JsonSerializer.Serialize(new { data = own.Select(Record) });
            return RESULT.Success;
        });
        router.On<CSReqRecommendCollect, CSRspRecommendCollect>(Collect);
        router.On<CSReqRecommendSet, CSRspRecommendSet>((account, request, _) =>
        {
            var chosen = request.BSet ? Find(account, request.Id) : null;
            if (request.BSet && chosen == null)
                return RESULT.Fail;
            (account.Save.ChosenLineup, account.Save.ChosenPieces) = (chosen?.Id ?? "", chosen);
            return RESULT.Success;
        });
        router.On<CSReqRecommendGetCollection, CSRspRecommendGetCollection>((account, request, response) =>
            {
                var asked = request.Ids.Distinct().Select(id => Find(account, id)).OfType<PlayedLineup>();
                response.Info = JsonSerializer.Serialize(new { data = asked.Select(lineup => new { v = Record(lineup) }) });
                return RESULT.Success;
            });
        router.On<CSReqRecommendEquip, CSRspRecommendEquip>(RecommendItems);
    }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        login.RecommendSet = account.Save.ChosenLineup;
        login.RecommendCollect.Add(account.Save.Collected.Select(lineup => lineup.Id));
    }

    IEnumerable<PlayedLineup> Winners => _book.Content.Lineups.Where(lineup => lineup.Won);

    /// <summary>Keeps what won, and with what people ended. Who only saw the others give up has nothing to teach.</summary>
    void Learn(CSDTPvpCampResult result)
    {
        var now = clock.GetUtcNow().ToUnixTimeMilliseconds();
        var isFull = result.Camp.Any(camp => camp.WinType != WINTYPE.Win && camp.PlayerStat.Any(player => !player.LeaveInAdvance));
        foreach (var camp in result.Camp)
        {
            var won = isFull && camp.WinType == WINTYPE.Win;
            foreach (var player in camp.PlayerStat.Where(player => player.ChessList.Count > 0 && (won || !player.IsRobot)))
            {
                _book.Content.Lineups.Add(new PlayedLineup
                {
                    Id = $"{now}_{player.PlayerIndex}",
                    UserId = player.Id,
                    UserName = player.UsrName,
                    Score = player.MMR,
                    Time = now,
                    Pieces = { player.ChessList },
                    Won = won,
                });
                if (won)
                    foreach (var (piece, item) in player.ShowChessList.SelectMany(MatchReport.Carried))
                    {
                        var key = (ulong)piece << 32 | (uint)item;
                        _book.Content.Carried[key] = _book.Content.Carried.GetValueOrDefault(key) + 1;
                    }
            }
        }
        while (_book.Content.Lineups.Count > Kept)
            _book.Content.Lineups.RemoveAt(0);
        _book.Store();
    }

    PlayedLineup? Find(Account account, string id) =>
        account.Save.Collected.Concat(official.All).Concat(_book.Content.Lineups).FirstOrDefault(lineup => lineup.Id == id)
            ?? (account.Save.ChosenPieces is { } chosen && chosen.Id == id ? chosen : null);

    /// <summary>Keeps a copy, because the book forgets.</summary>
    RESULT Collect(Account account, CSReqRecommendCollect request, CSRspRecommendCollect response)
    {
        var collected = account.Save.Collected;
        if (!request.BSet)
            return collected.FirstOrDefault(lineup => lineup.Id == request.Id) is { } old && collected.Remove(old)
                ? RESULT.Success : RESULT.Fail;
        if (collected.Count == Kept || Find(account, request.Id) is not { } lineup)
            return RESULT.Fail;
        if (!collected.Contains(lineup))
            collected.Add(lineup);
        return RESULT.Success;
    }

    /// <summary>
    /// Answers for pieces which items suit them, or for items which heroes; the best first. What winners carried counts most.
    /// </summary>
    RESULT RecommendItems(Account account, CSReqRecommendEquip request, CSRspRecommendEquip response)
    {
        var asked = EquipQuestion.Read(request.ReqData);
        if ((asked?.Pieces ?? asked?.Items) is not { } list)
            return RESULT.Fail;
        var forPieces = asked!.Pieces != null;
        var pairs = _book.Content.Carried.OrderByDescending(entry => entry.Value)
            .Select(entry => (Hero: OneStar((int)(entry.Key >> 32)), Item: (int)(uint)entry.Key))
            .ToLookup(pair => forPieces ? pair.Hero : pair.Item, pair => forPieces ? pair.Item : pair.Hero);
        var taste = new ItemTaste(data.Content);
        var best = list.Distinct().Take(MostAsked).ToDictionary(id => id.ToString(CultureInfo.InvariantCulture), id =>
            (forPieces
                ? pairs[OneStar((int)id)].Concat(taste.ItemsFor((int)id)) : pairs[(int)id].Concat(taste.HeroesFor((int)id))).Distinct()
                .Take(Suggested));
        response.Info = forPieces
            ? JsonSerializer.Serialize(new { chess_recommend = best }) : JsonSerializer.Serialize(new { equip_recommend = best });
        return RESULT.Success;
    }

    int OneStar(int piece) => data.Content.Characters.GetValueOrDefault(piece)?.BaseId ?? piece;

    string ToJson(IEnumerable<PlayedLineup> lineups) => JsonSerializer.Serialize(lineups.Take(Shown).Select(Record));

    /// <summary>In how many of the matches that are known somebody ended with these pieces.</summary>
    int CountMatches(PlayedLineup lineup)
    {
        var pieces = lineup.Pieces.ToHashSet();
        return _book.Content.Lineups.Count(other => pieces.SetEquals(other.Pieces));
    }

    object Record(PlayedLineup lineup) => new
    {
        content = "",
        chessIds = lineup.Pieces.Select(id => id.ToString(CultureInfo.InvariantCulture)),
        id = lineup.Id,
        name = "",
        createTime = lineup.Time,
        language = "",
        userId = lineup.UserId,
        userName = lineup.UserName,
        grade = lineup.Score == 0 ? "" : lineup.Score.ToString(CultureInfo.InvariantCulture),
        thumbNum = 0,
        raceCount = CountMatches(lineup) is > 0 and var matches ? matches.ToString(CultureInfo.InvariantCulture) : "",
        winRate = lineup.Percent == 0 ? "" : lineup.Percent.ToString(CultureInfo.InvariantCulture),
        index = 0,
    };
}

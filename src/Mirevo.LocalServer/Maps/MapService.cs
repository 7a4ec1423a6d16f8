using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Mirevo.LocalServer.Http;
using Mirevo.LocalServer.Reports;

namespace Mirevo.LocalServer.Maps;

/// <summary>
/// The catalogue of players' maps over HTTP, and reports about players. Questions are signed; texts and pictures are open.
/// </summary>
sealed class MapService : LocalHttp
{
    /// <summary>The same at every start, because clients keep pictures by their addresses.</summary>
    const int UsualPort = 27416;
    const int Done = 200, Refused = 403, Unknown = 404;
    const int LargestPage = 50;
    const int ModeTag = 3, PlainTag = 1;

    readonly MapCatalogue _maps;
    readonly MapOpinions _opinions;
    readonly ServerThread _thread;
    readonly TimeProvider _clock;
    readonly ReportBox _reports;
    readonly AccountList _accounts;
    readonly byte[] _secret;

    public MapService(MapCatalogue maps, MapOpinions opinions, ReportBox reports, AccountList accounts, ServerThread thread,
        TimeProvider clock, ServerOptions options)
        : base(clock, UsualPort)
    {
        (_maps, _opinions, _reports, _accounts, _thread, _clock) =
            (maps, opinions, reports, accounts, thread, clock);
        _secret = Encoding.UTF8.GetBytes(options.RunToken);
        Start();
    }

    /// <summary>
    /// With which a client signs. It gets name and key with the version check, before anybody knows who it is, and keeps them when the
    /// server starts again.
    /// </summary>
    public string KeyOf(string client) => Convert.ToHexString(HMACSHA256.HashData(_secret, Encoding.UTF8.GetBytes("maps " + client)));

    protected override byte[]? Answer(HttpCall call) => (call.Method, call.Path.Split('/')) switch
    {
        ("GET", ["cover", var map]) => Find(map) is { } found ? _maps.CoverOf(found) : null,
        ("GET", ["text", var map, var kind, var language]) => TextOf(map, kind, language),
        ("GET", [var question]) => Reply(question, call.Parameters),
        ("POST", ["v1", "report"]) => _reports.Take(call.Body) ? [] : null,
        ("POST", ["report"]) => ReadForm(call.Body) is { } form ? Reply("report", form) : null,
        _ => null,
    };

    static Dictionary<string, string>? ReadForm(byte[] body)
    {
        try
        {
            var form = JsonSerializer.Deserialize<Dictionary<string, string?>>(body);
            return form?.ToDictionary(field => field.Key, field => field.Value ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static byte[] Write(object value) => JsonSerializer.SerializeToUtf8Bytes(value, JsonSerializerOptions.Web);

    static byte[] Write(int code, string message, object? data) => Write(new { code, message, data });

    static byte[] Result(object? data) => data == null ? Write(Unknown, "There is no such thing.", null) : Write(Done, "", data);

    PlayerMap? Find(string id) => int.TryParse(id, out var number) ? _maps.Find(number) : null;

    byte[]? TextOf(string map, string kind, string language) => (Find(map), kind) switch
    {
        ({ } found, "intro") => Write(new { content = found.Intro.In(language) }),
        ({ } found, "news") => Write(new { content = found.News.In(language) }),
        _ => null,
    };

    byte[] Reply(string question, IEnumerable<KeyValuePair<string, string>> parameters)
    {
        var request = new Dictionary<string, string>();
        foreach (var (name, value) in parameters)
            request[name] = value;
        var client = request.GetValueOrDefault("app_id", "");
        if (!MapSignature.IsValid(request, KeyOf(client)))
            return Write(Refused, "The signature is wrong.", null);
        var language = request.GetValueOrDefault("lang", "");
        return _thread.Ask(() => Result(question switch
        {
            "main" => new { list = Sort(_maps.Maps, 0).Take(Number("size")).Select(map => map.Id) },
            "library" => Search(request, Number("page"), Number("size")),
            "detail" => _maps.Find(Number("id")) is { } map ? Detail(map, language) : null,
            "basic" => Numbers("ids").Take(LargestPage).Select(id => _maps.Find(id)).OfType<PlayerMap>().Select(map => Basic(map, language)),
            "filter" => new
            {
                modeTagList = _maps.Modes.Select(mode => new { mode.Id, name = mode.Name.In(language) }),
                strategyTagList = _maps.Tags.Select(tag => new { tag.Id, name = tag.Name.In(language), parentId = tag.Parent }),
            },
            "report" => _maps.Find(Number("id")) != null && IsOf(client, request.GetValueOrDefault("playerId", ""))
                && _opinions.Report(Number("id"), request["playerId"], Number("type"), request.GetValueOrDefault("content", "")),
            _ => (object?)null,
        }));

        int Number(string name) => int.TryParse(request.GetValueOrDefault(name), out var number) ? number : 0;
        IEnumerable<int> Numbers(string name) =>
            request.GetValueOrDefault(name, "").Split(',').Select(text => int.TryParse(text, out var number) ? number : 0);
    }

    /// <summary>Whoever came back to the lobby without a version check still has the name of an earlier connection.</summary>
    bool IsOf(string client, string player) => _accounts.Find(player)?.Lobby is { } lobby && (lobby.MapsId ?? client) == client;

    object Search(Dictionary<string, string> request, int page, int size)
    {
        var (word, author) = (request.GetValueOrDefault("keyword", "").Trim(), request.GetValueOrDefault("playerId", ""));
        var tags = request.GetValueOrDefault("tagIds", "").Split(',', StringSplitOptions.RemoveEmptyEntries);
        var found = _maps.Maps.Where(map =>
            (word == "" || map.Name.Has(word) || map.Author.Contains(word, StringComparison.OrdinalIgnoreCase))
            && (author == "" || AuthorOf(map).Id == author)
            && (tags.Length == 0 || map.Tags.Any(tag => tags.Contains(tag.ToString(CultureInfo.InvariantCulture)))));
        _ = int.TryParse(request.GetValueOrDefault("sortWay"), out var order);
        var all = Sort(found, order).Select(map => map.Id).ToList();
        size = Math.Clamp(size, 1, LargestPage);
        var pages = (all.Count + size - 1) / size;
        page = Math.Max(1, page);
        return new
        {
            total = all.Count, pageNum = page, pages, list = all.Skip((int)Math.Min(int.MaxValue, (page - 1L) * size)).Take(size),
            isFirstPage = page == 1, isLastPage = page >= pages, hasPreviousPage = page > 1, hasNextPage = page < pages,
        };
    }

    /// <param name="order">1 the newest first, 2 the latest change, 3 the best; else what most people play.</param>
    IEnumerable<PlayerMap> Sort(IEnumerable<PlayerMap> found, int order) => order switch
    {
        1 => found.OrderByDescending(map => map.Created),
        2 => found.OrderByDescending(map => map.Updated),
        3 => found.OrderByDescending(ScoreOf),
        _ => found.OrderByDescending(map => map.Players),
    };

    /// <summary>In tenths of a star.</summary>
    int ScoreOf(PlayerMap map)
    {
        var (good, bad) = VotesFor(map);
        return good + bad == 0 ? 0 : (int)Math.Round(50.0 * good / (good + bad));
    }

    (int Good, int Bad) VotesFor(PlayerMap map)
    {
        var own = _opinions.Of(map.Id);
        return (map.Good + own.Good, map.Bad + own.Bad);
    }

    static CastMember AuthorOf(PlayerMap map) => CastList.All.First(member => member.Name == map.Author);

    /// <summary>More in the evening than in the morning, and never quite the same.</summary>
    int PlayersNow(PlayerMap map)
    {
        var now = _clock.GetUtcNow();
        var evening = .7 - .3 * Math.Cos((now.Hour + 4) * Math.PI / 12);
        return (int)(map.Players * evening) + (map.Id * 7 + now.Minute / 5 * 13) % 9;
    }

    Dictionary<string, object> Basic(PlayerMap map, string language) => new()
    {
        ["id"] = map.Id,
        ["version"] = map.Version,
        ["name"] = map.Name.In(language),
        ["online"] = 1,
        ["open"] = 1,
        ["popular"] = map.Popular,
        ["langType"] = 0,
        ["coverUrl"] = $"{Url}/cover/{map.Id}",
        ["currentNum"] = PlayersNow(map),
        ["collectionNum"] = map.Saved + _opinions.Of(map.Id).Saved,
        ["reviewTime"] = Seconds(map.Created),
        ["updatedTime"] = Seconds(map.Updated),
        ["score"] = ScoreOf(map),
        ["tagList"] = (object[])
        [
            .. _maps.Modes.Where(mode => mode.Id == map.Mode)
                .Select(mode => new { mode.Id, name = mode.Name.In(language), type = ModeTag }),
            .. _maps.Tags.Where(tag => map.Tags.Contains(tag.Id))
                .Select(tag => new { tag.Id, name = tag.Name.In(language), type = PlainTag }),
        ],
        ["subList"] = map.Variants.Select(variant => new
        {
            variant.Id, name = variant.Name.In(language), customGameRule = variant.Rule.In(language), showFlag = true,
            ticketType = variant.Tickets > 0 ? 1 : 0, ticketId = variant.Tickets > 0 ? PlayerMap.Ticket : 0, ticketNum = variant.Tickets,
            rankRewardList = variant.Prizes ?? [],
        }),
    };

    Dictionary<string, object> Detail(PlayerMap map, string language)
    {
        var detail = Basic(map, language);
        var (author, votes) = (AuthorOf(map), VotesFor(map));
        detail["deleted"] = 0;
        detail["createTime"] = detail["onlineTime"] = Seconds(map.Created);
        detail["updateTime"] = Seconds(map.Updated);
        detail["loadingUrl"] = detail["coverUrl"];
        detail["introUrlList"] = new[] { detail["coverUrl"] };
        detail["introContent"] = $"{Url}/text/{map.Id}/intro/{language}";
        detail["updateLog"] = $"{Url}/text/{map.Id}/news/{language}";
        detail["authorPlayerId"] = author.Id;
        detail["authorInfo"] = new { playerId = author.Id, headPicUrl = "", nickName = author.Name };
        (detail["goodNum"], detail["badNum"]) = (votes.Good, votes.Bad);
        return detail;
    }

    long Seconds(DateOnly day) => Calendar.Seconds(day.ToDateTime(default), _clock);
}

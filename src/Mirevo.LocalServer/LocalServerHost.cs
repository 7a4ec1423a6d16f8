using System.Net.Sockets;
using Mirevo.BattleCore;
using Mirevo.LocalServer.Features;
using Mirevo.LocalServer.Http;
using Mirevo.LocalServer.Voices;

namespace Mirevo.LocalServer;

/// <summary>
/// Lobby, battle and chat server of one machine, on one loopback port. It shares no state with the client, and runs on
/// threads of its own, because the client's writes may block.
/// </summary>
public sealed class LocalServerHost : IDisposable
{
    readonly ServerOptions _options;
    readonly LoopbackListener _listener;
    readonly StaticHttp _files;
    readonly ContactService? _contacts;
    readonly MapService _maps;
    readonly ServerThread _thread;
    readonly Router _router;
    readonly List<Link> _links = [];
    readonly LinkWatch _watch;
    readonly Promises _promises;
    readonly SaveWriter _saves;
    readonly AccountList _accounts;
    readonly BattleList _battles;
    readonly DayChange _day;
    readonly OrderFeature _orders;
    readonly VoiceRelay _voices;
    readonly List<Feature> _features = [];
    readonly ITimer _timer;

    public LocalServerHost(ServerOptions options)
    {
        _options = options;
        _listener = new LoopbackListener(options.Port);
        _files = new StaticHttp(MatchHistory.FolderOf(options), options.Clock);
        _contacts = options.HasAgeRules ? new ContactService(options.Clock) : null;
        _thread = new ServerThread("Local server", options.Log);
        _watch = new LinkWatch(options.Clock);

        var parts = new Wiring(options);
        parts.Add(_thread);
        parts.Add(new Addresses(Address, _files.Url));
        _saves = parts.Get<SaveWriter>();
        _promises = parts.Get<Promises>();
        _router = parts.Get<Router>();
        _thread.Finished = _promises.Keep;
        parts.Add<IStateStore>(new FileStore(options.DataFolder, _saves));
        parts.Add<IReadOnlyList<Feature>>(_features);
        _maps = parts.Get<MapService>();
        _accounts = parts.Get<AccountList>();
        _battles = parts.Get<BattleList>();
        parts.Get<JournalFolder>().DeleteOld(id => _accounts.Find(id)?.Save.LastLogin ?? 0);
        _day = parts.Get<DayChange>();
        _orders = parts.Get<OrderFeature>();
        _voices = parts.Get<VoiceRelay>();
        _features.AddRange(parts.All<Feature>());
        foreach (var feature in _features)
            feature.Register(_router);

        _timer = options.Clock.CreateTimer(_ =>
        {
            var now = options.Clock.GetTimestamp();
            _thread.Post(() => Tick(now));
        }, null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));
        _ = _listener.Accept(socket => _thread.Post(() => Open(socket)));
    }

    public int Port => _listener.Port;

    /// <summary>What the client connects to, for all its links.</summary>
    public string Address => _listener.Address;

    public string RunToken => _options.RunToken;

    /// <summary>Where the form about the player goes; null when nobody is asked for it.</summary>
    public string? ContactService => _contacts?.Url;

    internal int OpenLinks => _thread.Ask(() => _links.Count);

    /// <summary>Somebody is in the lobby.</summary>
    internal bool HasPlayer => _thread.Ask(() => _accounts.All.Any(static account => account.Lobby != null));

    /// <summary>Says that an order is paid: the server delivers it, once.</summary>
    /// <returns>False for an order that is not open.</returns>
    public bool ConfirmPayment(string orderId) => _thread.Ask(() =>
    {
        var isDelivered = _orders.Confirm(orderId);
        _saves.Flush(); // whoever hears of it won't pay twice, nor say it again
        return isDelivered;
    });

    /// <summary>Makes a receipt that the server accepts.</summary>
    public string Sign(string receipt) => _orders.Sign(receipt);

    /// <summary>Everybody who has played here, the latest first.</summary>
    public IReadOnlyList<SavedPlayer> Players => _thread.Ask(_accounts.Players);

    /// <summary>With all that the player has. An account that is in use stays.</summary>
    public void DeleteAccount(string name) => _thread.Post(() =>
        _accounts.Delete(name, account => _features.ForEach(feature => feature.Forget(account))));

    /// <summary>Ends the phase of all running matches, and returns the next one.</summary>
    public RoundPhase NextPhase() => _thread.Ask(_battles.NextPhase);

    public void Dispose()
    {
        _listener.Dispose();
        _files.Dispose();
        _contacts?.Dispose();
        _maps.Dispose();
        _voices.Dispose();
        _timer.Dispose();
        _thread.Ask(() =>
        {
            _battles.Dispose(); // a match that ends now still tells its result
            return true;
        });
        _thread.Post(() =>
        {
            _saves.Flush(); // what players hear waits for the disk
            _links.ForEach(link => link.Dispose());
        });
        _thread.Dispose();
        _saves.Dispose();
    }

    void Open(Socket socket)
    {
        var strangers = _links.FindAll(static link => link.Player == null);
        if (strangers.Count == LinkLimits.Strangers || strangers.Count > 0 && _links.Count == LinkLimits.Connections)
        {
            strangers[0].Abort("a newer one needs its place");
            _links.Remove(strangers[0]);
        }
        else if (_links.Count == LinkLimits.Connections)
        {
            _options.Log("Too many connections; one more was refused.");
            socket.Dispose();
            return;
        }
        var turns = new Turns(_thread, _options.Clock);
        var link = new Link(socket, (link, messages) => _thread.Post(() => Receive(link, turns, messages)), _promises, _options.Clock,
            _options.RequestRate);
        _links.Add(link);
        _ = link.Run();
    }

    void Receive(Link link, Turns turns, List<CSTcpMsg>? messages)
    {
        turns.HasOthers = _links.Exists(other => other.Player is { } player && player != link.Player);
        if (messages == null)
            turns.Add(() => End(link));
        else if (turns.Count + messages.Count <= LinkLimits.Waiting)
            messages.ForEach(msg => turns.Add(() => _router.Answer(link, msg)));
        else
        {
            turns.Clear();
            link.Abort("it asks for more than can be answered");
        }
    }

    void End(Link link)
    {
        _links.Remove(link);
        if (link.CloseReason is { } reason)
            _options.Log($"A connection ({link.Role}) has ended: {reason}");
        if (link.Account?.Lobby == link)
            link.Account.Lobby = null;
        if (link.Account?.Chat == link)
            link.Account.Chat = null;
        if (link.Seat is { } seat)
        {
            seat.Room.Leave(seat.Index, link);
            if (seat.Account.Battle == link)
            {
                seat.Account.Battle = null;
                seat.Room.NoteGone(seat.Account.Id);
            }
            link.Seat = null;
        }
        link.Dispose();
    }

    void Tick(long now)
    {
        _watch.Check(_links, now);
        _day.Check(_accounts.All);
        foreach (var feature in _features)
            feature.Tick();
    }
}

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
    readonly ServerOptions options;
    readonly LoopbackListener listener;
    readonly StaticHttp files;
    readonly ContactService? contacts;
    readonly MapService maps;
    readonly ServerThread thread;
    readonly Router router;
    readonly List<Link> links = [];
    readonly LinkWatch watch;
    readonly Promises promises;
    readonly SaveWriter saves;
    readonly AccountList accounts;
    readonly BattleList battles;
    readonly DayChange day;
    readonly OrderFeature orders;
    readonly VoiceRelay voices;
    readonly List<Feature> features = [];
    readonly ITimer timer;

    public LocalServerHost(ServerOptions options)
    {
        this.options = options;
        listener = new LoopbackListener(options.Port);
        files = new StaticHttp(MatchHistory.FolderOf(options), options.Clock);
        contacts = options.HasAgeRules ? new ContactService(options.Clock) : null;
        thread = new ServerThread("Local server", options.Log);
        watch = new LinkWatch(options.Clock);

        var parts = new Wiring(options);
        parts.Add(thread);
        parts.Add(new Addresses(Address, files.Url));
        saves = parts.Get<SaveWriter>();
        promises = parts.Get<Promises>();
        router = parts.Get<Router>();
        thread.Finished = promises.Keep;
        parts.Add<IStateStore>(new FileStore(options.DataFolder, saves));
        parts.Add<IReadOnlyList<Feature>>(features);
        maps = parts.Get<MapService>();
        accounts = parts.Get<AccountList>();
        battles = parts.Get<BattleList>();
        day = parts.Get<DayChange>();
        orders = parts.Get<OrderFeature>();
        voices = parts.Get<VoiceRelay>();
        features.AddRange(parts.All<Feature>());
        foreach (var feature in features)
            feature.Register(router);

        timer = options.Clock.CreateTimer(_ =>
        {
            var now = options.Clock.GetTimestamp();
            thread.Post(() => Tick(now));
        }, null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));
        _ = listener.Accept(socket => thread.Post(() => Open(socket)));
    }

    public int Port => listener.Port;

    /// <summary>What the client connects to, for all its links.</summary>
    public string Address => listener.Address;

    public string RunToken => options.RunToken;

    /// <summary>Where the form about the player goes; null when nobody is asked for it.</summary>
    public string? ContactService => contacts?.Url;

    internal int OpenLinks => thread.Ask(() => links.Count);

    /// <summary>Somebody is in the lobby.</summary>
    internal bool HasPlayer => thread.Ask(() => accounts.All.Any(static account => account.Lobby != null));

    /// <summary>Says that an order is paid: the server delivers it, once.</summary>
    /// <returns>False for an order that is not open.</returns>
    public bool ConfirmPayment(string orderId) => thread.Ask(() =>
    {
        var isDelivered = orders.Confirm(orderId);
        saves.Flush(); // whoever hears of it won't pay twice, nor say it again
        return isDelivered;
    });

    /// <summary>Makes a receipt that the server accepts.</summary>
    public string Sign(string receipt) => orders.Sign(receipt);

    /// <summary>Everybody who has played here, the latest first.</summary>
    public IReadOnlyList<SavedPlayer> Players => thread.Ask(accounts.Players);

    /// <summary>With all that the player has. An account that is in use stays.</summary>
    public void DeleteAccount(string name) => thread.Post(() =>
        accounts.Delete(name, account => features.ForEach(feature => feature.Forget(account))));

    /// <summary>Ends the phase of all running matches, and returns the next one.</summary>
    public RoundPhase NextPhase() => thread.Ask(battles.NextPhase);

    public void Dispose()
    {
        listener.Dispose();
        files.Dispose();
        contacts?.Dispose();
        maps.Dispose();
        voices.Dispose();
        timer.Dispose();
        thread.Ask(() =>
        {
            battles.Dispose(); // a match that ends now still tells its result
            return true;
        });
        thread.Post(() =>
        {
            saves.Flush(); // what players hear waits for the disk
            links.ForEach(link => link.Dispose());
        });
        thread.Dispose();
        saves.Dispose();
    }

    void Open(Socket socket)
    {
        var strangers = links.FindAll(static link => link.Player == null);
        if (strangers.Count == LinkLimits.Strangers || strangers.Count > 0 && links.Count == LinkLimits.Connections)
        {
            strangers[0].Abort("a newer one needs its place");
            links.Remove(strangers[0]);
        }
        else if (links.Count == LinkLimits.Connections)
        {
            options.Log("Too many connections; one more was refused.");
            socket.Dispose();
            return;
        }
        var turns = new Turns(thread, options.Clock);
        var link = new Link(socket, (link, messages) => thread.Post(() => Receive(link, turns, messages)), promises, options.Clock,
            options.RequestRate);
        links.Add(link);
        _ = link.Run();
    }

    void Receive(Link link, Turns turns, List<CSTcpMsg>? messages)
    {
        turns.HasOthers = links.Exists(other => other.Player is { } player && player != link.Player);
        if (messages == null)
            turns.Add(() => End(link));
        else if (turns.Count + messages.Count <= LinkLimits.Waiting)
            messages.ForEach(msg => turns.Add(() => router.Answer(link, msg)));
        else
        {
            turns.Clear();
            link.Abort("it asks for more than can be answered");
        }
    }

    void End(Link link)
    {
        links.Remove(link);
        if (link.CloseReason is { } reason)
            options.Log($"A connection ({link.Role}) has ended: {reason}");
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
        watch.Check(links, now);
        day.Check(accounts.All);
        foreach (var feature in features)
            feature.Tick();
    }
}

using System.Diagnostics;
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>
/// The client's end of a match: mirrors the state that the server tells, raises the client's callbacks and turns its commands into
/// messages. It decides nothing.
/// </summary>
sealed unsafe class ClientCore(NativeDataCallback* callbacks) : IClientCallback
{
    const int LongestMessage = 4000;

    // A client's link takes 14 requests a second, so commands travel together.
    static readonly TimeSpan sendEvery = TimeSpan.FromSeconds(1 / 14.0);
    static readonly TimeSpan joinEvery = TimeSpan.FromSeconds(2);

    static readonly Dictionary<nint, ClientCore> cores = [];

    readonly GameMirror mirror = new();
    readonly WireWriter requests = new();
    readonly Queue<byte[]> inbox = new();
    readonly List<nint> controllers = [];
    long updated = MatchEnvironment.Clock.GetTimestamp();
    long sent;
    long joined;
    bool needsMatch = true;
    int waiting;
    bool isReady;
    bool isBusy;

    public int PlayerCount => mirror.Game == null ? 0 : mirror.Game->players.Count;

    /// <summary>Shows the match to the client, once it has asked for that.</summary>
    public MatchPresentation? Presentation { get; set; }

    /// <summary>The core whose record the client has been given.</summary>
    public static ClientCore Of(NativeGame* game) =>
        cores.GetValueOrDefault((nint)game)
            ?? throw new ArgumentException("The game record is that of no running client core.", nameof(game));

    public NativeGame* GetGameData() => mirror.Game;

    public void createPlayerController(int idx, NativeControllerReadyCallback* result_callback)
    {
        result_callback->onControllerReady(NewPlayerController(idx));
        // Whoever gets the controller of a player has loaded the match for that player.
        Ask(new(RequestKind.Ready, idx));
    }

    public void createSubPlayerController(int idx, NativeControllerReadyCallback* result_callback) =>
        result_callback->onSubControllerReady(NewPlayerController(idx));

    public void createJudgmentController(int _idx, NativeJudgmentControllerReadyCallback* _res_callback)
    {
        var controller = (NativeIClientCallbackJudgmentController*)NativeTypes.IClientCallbackJudgmentController.New();
        controller->target = new(new RefereeController(this, _idx));
        controllers.Add((nint)controller);
        _res_callback->onJudgmentControllerReady(controller);
    }

    public void RequestReplayData(int round, int player_idx) => Ask(new(RequestKind.Replay, player_idx, new(CommandKind.None, round)));

    /// <summary>Queues a wish for the next message to the server.</summary>
    public void Ask(in ClientRequest request)
    {
        request.Write(requests);
        waiting++;
        if (requests.Length > LongestMessage || waiting == ClientRequest.MostInMessage)
            Send(MatchEnvironment.Clock.GetTimestamp());
    }

    public void onMessage(NativeList<byte>* data)
    {
        ListOperations.NotNull(data, nameof(data));
        // A callback of the client may lead to the next message; it waits until this one is through.
        inbox.Enqueue(data->Items.ToArray());
        if (isBusy)
            return;
        isBusy = true;
        try
        {
            while (inbox.TryDequeue(out var message))
                Take(message);
        }
        finally
        {
            isBusy = false;
        }
    }

    public void update()
    {
        var now = MatchEnvironment.Clock.GetTimestamp();
        mirror.Advance((float)MatchEnvironment.Clock.GetElapsedTime(updated, now).TotalSeconds);
        updated = now;

        // The client has no transport yet while it creates its core, so this cannot go out earlier; and it may be lost.
        if (needsMatch && (joined == 0 || MatchEnvironment.Clock.GetElapsedTime(joined, now) > joinEvery))
        {
            joined = now;
            Ask(new(RequestKind.Join));
        }
        if (waiting > 0 && (sent == 0 || MatchEnvironment.Clock.GetElapsedTime(sent, now) >= sendEvery))
            Send(now);
    }

    public void Fault(Exception error)
    {
        Debug.WriteLine(error);
        callbacks->onLog(error.ToString());
    }

    public void Dispose()
    {
        cores.Remove((nint)mirror.Game);
        Presentation?.LoseMatch();
        foreach (var controller in controllers)
            Release(controller);
        controllers.Clear();
        mirror.Dispose();
    }

    NativeIClientCallbackPlayerController* NewPlayerController(int player)
    {
        var controller = (NativeIClientCallbackPlayerController*)NativeTypes.IClientCallbackPlayerController.New();
        controller->target = new(new PlayerController(this, player));
        controllers.Add((nint)controller);
        return controller;
    }

    /// <summary>Both kinds of controller are nothing but their target.</summary>
    static void Release(nint controller)
    {
        ((NativeIClientCallbackPlayerController*)controller)->target.Release();
        NativeTypes.IClientCallbackPlayerController.Delete((void*)controller);
    }

    void Send(long now)
    {
        sent = now;
        waiting = 0;
        var message = new NativeList<byte>();
        message.AddRange(requests.Finish());
        callbacks->onSendMessage(&message);
        NativeTypes.client_data_buf.Clear(&message);
    }

    void Take(byte[] message)
    {
        var reader = new WireReader(message);
        var kind = (ServerMessageKind)reader.TakeByte();
        if (kind == ServerMessageKind.Replay)
        {
            TakeReplay(message, reader.Take(), reader.Take(ClientRequest.MostPlayers));
            return;
        }
        if (kind != ServerMessageKind.State)
            throw WireReader.Fault($"kind {(int)kind}");

        needsMatch = !mirror.Apply(ref reader);
        if (needsMatch)
            return;
        if (!isReady)
        {
            isReady = true;
            cores.Add((nint)mirror.Game, this);
            callbacks->onGameReady();
        }
        else
        {
            Presentation?.Show(mirror.Happenings);
        }
    }

    void TakeReplay(byte[] message, int round, int player)
    {
        var buffer = new NativeList<byte>();
        buffer.AddRange(message);
        callbacks->onReplayData(round, player, &buffer);
        NativeTypes.client_data_buf.Clear(&buffer);
    }
}

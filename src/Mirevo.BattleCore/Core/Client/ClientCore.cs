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
    static readonly TimeSpan _sendEvery = TimeSpan.FromSeconds(1 / 14.0);
    static readonly TimeSpan _joinEvery = TimeSpan.FromSeconds(2);

    static readonly Dictionary<nint, ClientCore> _cores = [];

    readonly GameMirror _mirror = new();
    readonly WireWriter _requests = new();
    readonly Queue<byte[]> _inbox = new();
    readonly List<nint> _controllers = [];
    long _updated = MatchEnvironment.Clock.GetTimestamp();
    long _sent;
    long _joined;
    bool _needsMatch = true;
    int _waiting;
    bool _isReady;
    bool _isBusy;

    public int PlayerCount => _mirror.Game == null ? 0 : _mirror.Game->players.Count;

    /// <summary>Shows the match to the client, once it has asked for that.</summary>
    public MatchPresentation? Presentation { get; set; }

    /// <summary>The core whose record the client has been given.</summary>
    public static ClientCore Of(NativeGame* game) =>
        _cores.GetValueOrDefault((nint)game)
            ?? throw new ArgumentException("The game record is that of no running client core.", nameof(game));

    public NativeGame* GetGameData() => _mirror.Game;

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
        _controllers.Add((nint)controller);
        _res_callback->onJudgmentControllerReady(controller);
    }

    public void RequestReplayData(int round, int player_idx) => Ask(new(RequestKind.Replay, player_idx, new(CommandKind.None, round)));

    /// <summary>Queues a wish for the next message to the server.</summary>
    public void Ask(in ClientRequest request)
    {
        request.Write(_requests);
        _waiting++;
        if (_requests.Length > LongestMessage || _waiting == ClientRequest.MostInMessage)
            Send(MatchEnvironment.Clock.GetTimestamp());
    }

    public void onMessage(NativeList<byte>* data)
    {
        ListOperations.NotNull(data, nameof(data));
        // A callback of the client may lead to the next message; it waits until this one is through.
        _inbox.Enqueue(data->Items.ToArray());
        if (_isBusy)
            return;
        _isBusy = true;
        try
        {
            while (_inbox.TryDequeue(out var message))
                Take(message);
        }
        finally
        {
            _isBusy = false;
        }
    }

    public void update()
    {
        var now = MatchEnvironment.Clock.GetTimestamp();
        _mirror.Advance((float)MatchEnvironment.Clock.GetElapsedTime(_updated, now).TotalSeconds);
        _updated = now;

        // The client has no transport yet while it creates its core, so this cannot go out earlier; and it may be lost.
        if (_needsMatch && (_joined == 0 || MatchEnvironment.Clock.GetElapsedTime(_joined, now) > _joinEvery))
        {
            _joined = now;
            Ask(new(RequestKind.Join));
        }
        if (_waiting > 0 && (_sent == 0 || MatchEnvironment.Clock.GetElapsedTime(_sent, now) >= _sendEvery))
            Send(now);
    }

    public void Fault(Exception error)
    {
        Debug.WriteLine(error);
        callbacks->onLog(error.ToString());
    }

    public void Dispose()
    {
        _cores.Remove((nint)_mirror.Game);
        Presentation?.LoseMatch();
        foreach (var controller in _controllers)
            Release(controller);
        _controllers.Clear();
        _mirror.Dispose();
    }

    NativeIClientCallbackPlayerController* NewPlayerController(int player)
    {
        var controller = (NativeIClientCallbackPlayerController*)NativeTypes.IClientCallbackPlayerController.New();
        controller->target = new(new PlayerController(this, player));
        _controllers.Add((nint)controller);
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
        _sent = now;
        _waiting = 0;
        var message = new NativeList<byte>();
        message.AddRange(_requests.Finish());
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

        _needsMatch = !_mirror.Apply(ref reader);
        if (_needsMatch)
            return;
        if (!_isReady)
        {
            _isReady = true;
            _cores.Add((nint)_mirror.Game, this);
            callbacks->onGameReady();
        }
        else
        {
            Presentation?.Show(_mirror.Happenings);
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

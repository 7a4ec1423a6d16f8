namespace Mirevo.Desktop.Tests.Battle;

/// <summary>Does with the battle modules what the game client does, without any window, and writes down every callback.</summary>
sealed class TestClient : IDisposable
{
    readonly List<CallbackSlots> _slots = [];
    readonly List<PlayerPresentation> _players = [];
    readonly Dictionary<nint, ChessPresentation> _pieces = [];
    readonly Action<client_data_buf> _send;
    readonly int _ownIndex;
    readonly bool _isOffline;
    DataCallback _data = new(0);
    ControllerReadyCallback _ready = new(0);
    JudgmentControllerReadyCallback _refereeReady = new(0);
    PresentationCreator _creator;
    GamePresentation _game;

    /// <param name="ownIndex">The player that this client plays; offline it plays all. Beyond the players begin the referees.</param>
    public TestClient(Action<client_data_buf> send, int ownIndex = 0, bool isOffline = false)
    {
        (_send, _ownIndex, _isOffline) = (send, ownIndex, isOffline);
        Keep(new DataCallbackSlots
        {
            onSendMessage = (_, message) => _send(new(message, false)),
            onGameReady = _ => Open(),
            onReplayData = (_, round, player, buffer) => Replays.Add((round, player, [.. new client_data_buf(buffer, false)])),
            onLog = (_, text) => Log.Add("log " + text),
        }).Connect(_data.swigCPtr);
        Core = MVClientExporterModule.createClientCallback(1, _data);
    }

    public IClientCallback Core { get; private set; }

    public GamePresentation Game => _game;

    public IReadOnlyList<PlayerPresentation> Players => _players;

    public IReadOnlyCollection<ChessPresentation> Pieces => _pieces.Values;

    public SortedDictionary<int, IClientCallbackPlayerController> Controllers { get; } = [];

    public IClientCallbackJudgmentController Referee { get; private set; }

    public List<(int Round, int Player, byte[] Log)> Replays { get; } = [];

    public Action<ERoundPhase>? OnPhase { get; set; }

    /// <summary>Callbacks in their order, each with the player or piece it was for.</summary>
    public List<string> Log { get; } = [];

    public IClientCallbackPlayerController Own => Controllers[_ownIndex];

    public PlayerPresentation Self => _players[_ownIndex];

    public void Receive(client_data_buf message) => Core.onMessage(message);

    public void Update()
    {
        Core.update();
        if (_game.swigCPtr != 0)
            _game.update();
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.All(_players, player => Assert.Equal(0, player.swigCPtr));
        Assert.Empty(_pieces);
        _creator.Dispose();
        MVClientExporterModule.removClientCallback(Core);
        _data.Dispose();
        _ready.Dispose();
        _refereeReady.Dispose();
    }

    void Open()
    {
        _creator = new(0);
        Keep(new PresentationCreatorSlots
        {
            createPlayer = _ => NewPlayer(),
            createChess = _ => NewPiece(),
            removePlayer = (_, player) => RemovePlayer(player),
            removeChess = (_, piece) =>
            {
                Log.Add($"removeChess {_pieces[piece].info.character.handle}");
                Assert.True(_pieces.Remove(piece, out var removed));
                removed.Dispose();
            },
        }).Connect(_creator.swigCPtr);

        _game = new(0);
        Keep(new GamePresentationSlots
        {
            onNewRound = _ => Log.Add($"onNewRound {_game.currentRound}"),
            onNewPhase = _ =>
            {
                Log.Add($"onNewPhase {_game.currentPhase}");
                OnPhase?.Invoke(_game.currentPhase);
                if (_game.currentPhase == ERoundPhase.RP_PREPARE_BATTLE && _ownIndex < _players.Count && !Self.is_dead)
                    Core.RequestReplayData(_game.currentRound, _ownIndex);
            },
            onSuspend = (_, who, index) => Log.Add($"onSuspend {who} {index}"),
            onResume = (_, who, index) => Log.Add($"onResume {who} {index}"),
        }).Connect(_game.swigCPtr);
        _game.setTarget(Core.GetGameData(), _creator);

        Keep(new ControllerReadyCallbackSlots
        {
            onControllerReady = (_, controller) => AddController(controller),
            onSubControllerReady = (_, controller) => AddController(controller),
        }).Connect(_ready.swigCPtr);
        if (_ownIndex >= _players.Count)
        {
            Keep(new JudgmentControllerReadyCallbackSlots { onJudgmentControllerReady =
                (_, controller) => Referee = new(controller, false) })
                .Connect(_refereeReady.swigCPtr);
            Core.createJudgmentController(_ownIndex - _players.Count, _refereeReady);
            return;
        }
        for (var i = 0; i < _players.Count; i++)
            if (_isOffline || i == _ownIndex)
                Core.createPlayerController(i, _ready);
            else
                Core.createSubPlayerController(i, _ready);
    }

    void AddController(nint address)
    {
        var controller = new IClientCallbackPlayerController(address, false);
        Controllers.Add(controller.getControllerIdx(), controller);
    }

    nint NewPlayer()
    {
        var player = new PlayerPresentation(0);
        var number = _players.Count;
        _players.Add(player);
        Log.Add("createPlayer");
        void Tell(string what) => Log.Add($"{number} {what}");
        Keep(new PlayerPresentationSlots
        {
            onCreate = _ => Tell($"onCreate {player.index}"),
            onLevelUp = _ => Tell($"onLevelUp {player.current_level}"),
            onHpModify = _ => Tell($"onHpModify {player.current_hp}"),
            onGoldUpdate = _ => Tell($"onGoldUpdate {player.current_gold}"),
            onShopUpdated = _ => Tell("onShopUpdated"),
            onPlayerDead = _ => Tell($"onPlayerDead {player.rank}"),
            onNewbattleResult = (_, round) => Tell($"onNewbattleResult {round} of {player.battle_results.Count}"),
            onNewBattleReport = (_, report) => Tell("onNewBattleReport"),
            onNewUpgrade = (_, node) => Tell($"onNewUpgrade {new UpgradeNode(node, false).consums.Count}"),
            onBuyChess = (_, handle) => Tell("onBuyChess"),
            onCreateItem = (_, handle, id) => Tell($"onCreateItem {id}"),
            onNewItemPick = (_, handle) => Tell("onNewItemPick"),
            onLostItem = (_, handle) => Tell("onLostItem"),
            onUseEquipTo = (_, piece, item) => Tell("onUseEquipTo"),
            onShareSlotChanged = (_, slot) => Tell($"onShareSlotChanged {slot}"),
        }).Connect(player.swigCPtr);
        return player.swigCPtr;
    }

    void RemovePlayer(nint address)
    {
        var index = new PlayerPresentation(address, false).index;
        Log.Add($"removePlayer {index}");
        _players[index].Dispose();
        _players[index] = default;
    }

    nint NewPiece()
    {
        var piece = new ChessPresentation(0);
        _pieces.Add(piece.swigCPtr, piece);
        void Tell(string what) => Log.Add($"{piece.info.owner_idx} piece {what}");
        Keep(new ChessPresentationSlots
        {
            onCreated = _ => Tell("onCreated"),
            onSelled = _ => Tell("onSelled"),
            onConsumed = _ => Tell("onConsumed"),
            onChessMoved = _ => Tell("onChessMoved"),
            onEquipInfoChanged = _ => Tell("onEquipInfoChanged"),
            onShared = _ => Tell("onShared"),
            onDisShared = _ => Tell("onDisShared"),
        }).Connect(piece.swigCPtr);
        return piece.swigCPtr;
    }

    T Keep<T>(T functions) where T : CallbackSlots
    {
        _slots.Add(functions);
        return functions;
    }
}

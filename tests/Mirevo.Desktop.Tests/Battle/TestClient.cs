namespace Mirevo.Desktop.Tests.Battle;

/// <summary>Does with the battle modules what the game client does, without any window, and writes down every callback.</summary>
sealed class TestClient : IDisposable
{
    readonly List<CallbackSlots> slots = [];
    readonly List<PlayerPresentation> players = [];
    readonly Dictionary<nint, ChessPresentation> pieces = [];
    readonly Action<client_data_buf> send;
    readonly int ownIndex;
    readonly bool isOffline;
    DataCallback data = new(0);
    ControllerReadyCallback ready = new(0);
    JudgmentControllerReadyCallback refereeReady = new(0);
    PresentationCreator creator;
    GamePresentation game;

    /// <param name="ownIndex">The player that this client plays; offline it plays all. Beyond the players begin the referees.</param>
    public TestClient(Action<client_data_buf> send, int ownIndex = 0, bool isOffline = false)
    {
        (this.send, this.ownIndex, this.isOffline) = (send, ownIndex, isOffline);
        Keep(new DataCallbackSlots
        {
            onSendMessage = (_, message) => this.send(new(message, false)),
            onGameReady = _ => Open(),
            onReplayData = (_, round, player, buffer) => Replays.Add((round, player, [.. new client_data_buf(buffer, false)])),
            onLog = (_, text) => Log.Add("log " + text),
        }).Connect(data.swigCPtr);
        Core = MVClientExporterModule.createClientCallback(1, data);
    }

    public IClientCallback Core { get; private set; }

    public GamePresentation Game => game;

    public IReadOnlyList<PlayerPresentation> Players => players;

    public IReadOnlyCollection<ChessPresentation> Pieces => pieces.Values;

    public SortedDictionary<int, IClientCallbackPlayerController> Controllers { get; } = [];

    public IClientCallbackJudgmentController Referee { get; private set; }

    public List<(int Round, int Player, byte[] Log)> Replays { get; } = [];

    public Action<ERoundPhase>? OnPhase { get; set; }

    /// <summary>Callbacks in their order, each with the player or piece it was for.</summary>
    public List<string> Log { get; } = [];

    public IClientCallbackPlayerController Own => Controllers[ownIndex];

    public PlayerPresentation Self => players[ownIndex];

    public void Receive(client_data_buf message) => Core.onMessage(message);

    public void Update()
    {
        Core.update();
        if (game.swigCPtr != 0)
            game.update();
    }

    public void Dispose()
    {
        game.Dispose();
        Assert.All(players, player => Assert.Equal(0, player.swigCPtr));
        Assert.Empty(pieces);
        creator.Dispose();
        MVClientExporterModule.removClientCallback(Core);
        data.Dispose();
        ready.Dispose();
        refereeReady.Dispose();
    }

    void Open()
    {
        creator = new(0);
        Keep(new PresentationCreatorSlots
        {
            createPlayer = _ => NewPlayer(),
            createChess = _ => NewPiece(),
            removePlayer = (_, player) => RemovePlayer(player),
            removeChess = (_, piece) =>
            {
                Log.Add($"removeChess {pieces[piece].info.character.handle}");
                Assert.True(pieces.Remove(piece, out var removed));
                removed.Dispose();
            },
        }).Connect(creator.swigCPtr);

        game = new(0);
        Keep(new GamePresentationSlots
        {
            onNewRound = _ => Log.Add($"onNewRound {game.currentRound}"),
            onNewPhase = _ =>
            {
                Log.Add($"onNewPhase {game.currentPhase}");
                OnPhase?.Invoke(game.currentPhase);
                if (game.currentPhase == ERoundPhase.RP_PREPARE_BATTLE && ownIndex < players.Count && !Self.is_dead)
                    Core.RequestReplayData(game.currentRound, ownIndex);
            },
            onSuspend = (_, who, index) => Log.Add($"onSuspend {who} {index}"),
            onResume = (_, who, index) => Log.Add($"onResume {who} {index}"),
        }).Connect(game.swigCPtr);
        game.setTarget(Core.GetGameData(), creator);

        Keep(new ControllerReadyCallbackSlots
        {
            onControllerReady = (_, controller) => AddController(controller),
            onSubControllerReady = (_, controller) => AddController(controller),
        }).Connect(ready.swigCPtr);
        if (ownIndex >= players.Count)
        {
            Keep(new JudgmentControllerReadyCallbackSlots { onJudgmentControllerReady =
                (_, controller) => Referee = new(controller, false) })
                .Connect(refereeReady.swigCPtr);
            Core.createJudgmentController(ownIndex - players.Count, refereeReady);
            return;
        }
        for (var i = 0; i < players.Count; i++)
            if (isOffline || i == ownIndex)
                Core.createPlayerController(i, ready);
            else
                Core.createSubPlayerController(i, ready);
    }

    void AddController(nint address)
    {
        var controller = new IClientCallbackPlayerController(address, false);
        Controllers.Add(controller.getControllerIdx(), controller);
    }

    nint NewPlayer()
    {
        var player = new PlayerPresentation(0);
        var number = players.Count;
        players.Add(player);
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
        players[index].Dispose();
        players[index] = default;
    }

    nint NewPiece()
    {
        var piece = new ChessPresentation(0);
        pieces.Add(piece.swigCPtr, piece);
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
        slots.Add(functions);
        return functions;
    }
}

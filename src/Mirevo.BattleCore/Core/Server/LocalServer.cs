/*
 * Runs a MatchHost inside the client's process and drives it from the client's own update calls.
 * Each update measures the time since the last one, moves the match on by it, then reports deaths
 * and the end through native callbacks. Messages from the client go to the host as player 0, and
 * the host's messages come back through Send. The remaining methods turn test and lesson requests
 * into cheats, commands or direct calls on the host.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>Plays the match server's part for one client in the same process. Lessons and test panels may reach into the match.</summary>
sealed unsafe class LocalServer : ILocalServer
{
    const int Client = 0;

    readonly NativeILocalServerCallback* _callbacks;
    readonly MatchHost _host;
    /// <summary>
    /// Remembers whose death was already told, so that each is reported once although the state
    /// goes on saying dead.
    /// </summary>
    readonly bool[] _dead;
    long _updated = MatchEnvironment.Clock.GetTimestamp();
    int _gameIndex;
    bool _isReady;
    bool _isOver;

    public LocalServer(NativeILocalServerCallback* callbacks, MatchHost host)
    {
        _callbacks = callbacks;
        _host = host;
        _dead = new bool[host.PlayerCount];
        // The receiver's index is dropped because one client listens here.
        host.Send = (_, message) => Send(message);
    }

    public void update()
    {
        // Told on the first update and not from the constructor, so the client hears that the game
        // is ready before any time passes in the match.
        if (!_isReady)
        {
            _isReady = true;
            _callbacks->OnLocalGameReady();
        }
        var now = MatchEnvironment.Clock.GetTimestamp();
        var elapsed = MatchEnvironment.Clock.GetElapsedTime(_updated, now);
        // Moved on before the host runs, so a failing update doesn't count the same time again in
        // the next one.
        _updated = now;
        _host.Update(elapsed);
        ReportEnds();
    }

    public void onMessage(NativeList<byte>* data)
    {
        ListOperations.NotNull(data, nameof(data));
        if (!_host.Receive(Client, data->Items))
            throw new InvalidDataException("The client's message is damaged and was left out.");
    }

    public void setGameLogicInfo(int gameIdx, int logic_mode, int enhance_cfg_idx, NativeList<int>* use_enhance_idx) =>
        _gameIndex = gameIdx;

    public void pauseTimmer() => _host.Apply(Client, Command.Cheat(CheatCode.Pause, Client));

    public void resumeTimmer() => _host.Apply(Client, Command.Cheat(CheatCode.Resume, Client));

    public void goNextStage() => _host.SkipPhase();

    public void setRound(int round, bool flag) => _host.JumpTo(round);

    public void addPlayerMoney(int idx, int money) => _host.Change(idx, CheatCode.AddGold, money);

    public void setPlayerLevel(int idx, int level, int exp) => _host.SetLevel(idx, level, exp);

    public void setPlayerHp(int idx, int hp) => _host.Change(idx, CheatCode.SetHealth, hp);

    public void addChessToMap(int idx, int id, int x, int y)
    {
        // The host first picks a cell itself, then the piece is moved to the wanted one.
        // LatestPiece finds it, so nothing may add another piece in between, and a refused piece
        // is not followed by a move.
        if (_host.Change(idx, CheatCode.AddPieceToBoard, id))
            _host.Apply(idx, Command.MoveToBoard(_host.LatestPiece(idx), x, y));
    }

    public void addChessToBag(int idx, int id, int bag_idx)
    {
        if (_host.Change(idx, CheatCode.AddPieceToBench, id))
            _host.Apply(idx, Command.MoveToBench(_host.LatestPiece(idx), bag_idx));
    }

    public void dropEquipment(int idx, int equip, int x, int y) => _host.DropItem(idx, equip, x, y);

    public void removeChess(int idx, uint handle) => _host.Change(idx, CheatCode.RemovePiece, (int)handle);

    public void clearAllChesses(int idx) => _host.Change(idx, CheatCode.RemoveAllPieces);

    public void setShopContent(int player_idx, int chess_id, int shop_idx) =>
        _host.Change(player_idx, CheatCode.SetShopSlot, chess_id, shop_idx);

    public void refreshShop(int player_idx) => _host.Apply(player_idx, new(CommandKind.RefreshShop));

    public void insertFakeBattle(int playerIdx, int round, NativeFakeBattleResult* data) =>
        throw new InvalidOperationException("This server plays every fight; a scripted result cannot be put in its place.");

    /// <summary>Tells the client everything again, as after a lost connection.</summary>
    public void doReconnect()
    {
        // A viewer starts from nothing only when it goes from lost to connected, so both calls are
        // needed, in this order.
        _host.SetOnline(Client, false);
        _host.SetOnline(Client, true);
    }

    /// <summary>A server is set up when it is made.</summary>
    public void initserver()
    {
    }

    public void Fault(Exception error) => _callbacks->OnErrorMessage(_gameIndex, error.ToString());

    public void Dispose() => _host.Dispose();

    void Send(byte[] message)
    {
        var buffer = new NativeList<byte>();
        buffer.AddRange(message);
        _callbacks->OnMessage(&buffer);
        // The buffer is cleared as soon as the callback returns, so the client must copy what it
        // wants to keep.
        NativeTypes.server_data_buf.Clear(&buffer);
    }

    void ReportEnds()
    {
        for (var i = 0; i < _dead.Length; i++)
        {
            if (_dead[i] || !_host.State.Players[i].IsDead)
                continue;
            // Marked before the callback, so an update called from within it doesn't report the
            // same death again.
            _dead[i] = true;
            _callbacks->OnPlayerDead(i);
        }
        // Deaths come first, so the client knows of those from the last update before it hears,
        // once, that the game has ended.
        if (_isOver || !_host.IsOver)
            return;
        _isOver = true;
        _callbacks->OnGameEnd();
    }
}

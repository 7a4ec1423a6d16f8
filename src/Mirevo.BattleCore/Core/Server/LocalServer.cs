using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>Plays the match server's part for one client in the same process. Lessons and test panels may reach into the match.</summary>
sealed unsafe class LocalServer : ILocalServer
{
    const int Client = 0;

    readonly NativeILocalServerCallback* callbacks;
    readonly MatchHost host;
    readonly bool[] dead;
    long updated = MatchEnvironment.Clock.GetTimestamp();
    int gameIndex;
    bool isReady;
    bool isOver;

    public LocalServer(NativeILocalServerCallback* callbacks, MatchHost host)
    {
        this.callbacks = callbacks;
        this.host = host;
        dead = new bool[host.PlayerCount];
        host.Send = (_, message) => Send(message);
    }

    public void update()
    {
        if (!isReady)
        {
            isReady = true;
            callbacks->OnLocalGameReady();
        }
        var now = MatchEnvironment.Clock.GetTimestamp();
        var elapsed = MatchEnvironment.Clock.GetElapsedTime(updated, now);
        updated = now;
        host.Update(elapsed);
        ReportEnds();
    }

    public void onMessage(NativeList<byte>* data)
    {
        ListOperations.NotNull(data, nameof(data));
        if (!host.Receive(Client, data->Items))
            throw new InvalidDataException("The client's message is damaged and was left out.");
    }

    public void setGameLogicInfo(int gameIdx, int logic_mode, int enhance_cfg_idx, NativeList<int>* use_enhance_idx) => gameIndex = gameIdx;

    public void pauseTimmer() => host.Apply(Client, Command.Cheat(CheatCode.Pause, Client));

    public void resumeTimmer() => host.Apply(Client, Command.Cheat(CheatCode.Resume, Client));

    public void goNextStage() => host.SkipPhase();

    public void setRound(int round, bool flag) => host.JumpTo(round);

    public void addPlayerMoney(int idx, int money) => host.Change(idx, CheatCode.AddGold, money);

    public void setPlayerLevel(int idx, int level, int exp) => host.SetLevel(idx, level, exp);

    public void setPlayerHp(int idx, int hp) => host.Change(idx, CheatCode.SetHealth, hp);

    public void addChessToMap(int idx, int id, int x, int y)
    {
        if (host.Change(idx, CheatCode.AddPieceToBoard, id))
            host.Apply(idx, Command.MoveToBoard(host.LatestPiece(idx), x, y));
    }

    public void addChessToBag(int idx, int id, int bag_idx)
    {
        if (host.Change(idx, CheatCode.AddPieceToBench, id))
            host.Apply(idx, Command.MoveToBench(host.LatestPiece(idx), bag_idx));
    }

    public void dropEquipment(int idx, int equip, int x, int y) => host.DropItem(idx, equip, x, y);

    public void removeChess(int idx, uint handle) => host.Change(idx, CheatCode.RemovePiece, (int)handle);

    public void clearAllChesses(int idx) => host.Change(idx, CheatCode.RemoveAllPieces);

    public void setShopContent(int player_idx, int chess_id, int shop_idx) =>
        host.Change(player_idx, CheatCode.SetShopSlot, chess_id, shop_idx);

    public void refreshShop(int player_idx) => host.Apply(player_idx, new(CommandKind.RefreshShop));

    public void insertFakeBattle(int playerIdx, int round, NativeFakeBattleResult* data) =>
        throw new InvalidOperationException("This server plays every fight; a scripted result cannot be put in its place.");

    /// <summary>Tells the client everything again, as after a lost connection.</summary>
    public void doReconnect()
    {
        host.SetOnline(Client, false);
        host.SetOnline(Client, true);
    }

    /// <summary>A server is set up when it is made.</summary>
    public void initserver()
    {
    }

    public void Fault(Exception error) => callbacks->OnErrorMessage(gameIndex, error.ToString());

    public void Dispose() => host.Dispose();

    void Send(byte[] message)
    {
        var buffer = new NativeList<byte>();
        buffer.AddRange(message);
        callbacks->OnMessage(&buffer);
        NativeTypes.server_data_buf.Clear(&buffer);
    }

    void ReportEnds()
    {
        for (var i = 0; i < dead.Length; i++)
        {
            if (dead[i] || !host.State.Players[i].IsDead)
                continue;
            dead[i] = true;
            callbacks->OnPlayerDead(i);
        }
        if (isOver || !host.IsOver)
            return;
        isOver = true;
        callbacks->OnGameEnd();
    }
}

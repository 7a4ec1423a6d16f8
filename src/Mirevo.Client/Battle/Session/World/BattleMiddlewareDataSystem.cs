namespace Mirevo.Client.Battle;

/// <summary>
/// Finds the pieces of players and what shows them, for windows. Each frame it delivers the events that wait for windows, and now and then
/// lets the players' bridges catch up.
/// </summary>
[BattleSystem, NoAutoCreate, RunAlways, RunIn(typeof(BattleInfoChangedGroup)), RunAfter(typeof(BattleChessVisibleSystem))]
public sealed class BattleMiddlewareDataSystem : EntitySystem
{
    const float BridgeInterval = .3f;

    Query _pieces = null!, _shown = null!;
    float _time;

    [Flags]
    public enum ChessType { HAND_SHIFT = 1, BOARD_SHIFT = 2, SHARE_SHIFT = 4 }

    static int Watched => BattleWorld.instance?.battleClientData.currentLockPlayer ?? -1;

    /// <summary>What stands on a cell of the board that is being watched. The null entity for none.</summary>
    public Entity FindCurrentAreaChessPerformerInBoard(int x, int y) => FindPerformer(RefreshTrans.Type.SCENE_GRID, RefreshTrans.Type.SCENE_GRID, x, y);

    /// <summary>The same for a place of the bench.</summary>
    public Entity FindCurrentAreaChessPerformerInBag(int slot) => FindPerformer(RefreshTrans.Type.BAG, RefreshTrans.Type.BAG, slot, null);

    /// <summary>The same for what team mates share.</summary>
    public Entity FindCurrentAreaChessPerformerInShared(int slot) => FindPerformer(RefreshTrans.Type.SHARED_1, RefreshTrans.Type.SHARED_2, slot, null);

    /// <summary>Adds what stands on the board that is being watched, without the ghosts of the next opponent.</summary>
    public void GetCurrentAreaTotalBattleChess(List<Entity> chesses)
    {
        var watched = Watched;
        foreach (var chunk in _shown)
        {
            if (chunk.Has<ForeastChess>())
                continue;
            var owners = chunk.Read<AreaOwner>();
            var kinds = chunk.Read<RefreshTrans>();
            for (var i = 0; i < owners.Length; i++)
                if (owners[i].index == watched && kinds[i].type == RefreshTrans.Type.SCENE_GRID)
                    chesses.Add(chunk.Entities[i]);
        }
    }

    /// <param name="player">-1 for the one being watched.</param>
    public int GetChessFromPlayerCount(int player, ChessType type)
    {
        var count = 0;
        Visit(player, type, null, ref count);
        return count;
    }

    /// <summary>Adds the pieces of a player.</summary>
    /// <param name="player">-1 for the one being watched.</param>
    public void GetChessFromPlayer(List<Entity> chesses, int player, ChessType type)
    {
        var count = 0;
        Visit(player, type, chesses, ref count);
    }

    protected override void OnCreate()
    {
        _pieces = Find().With<Chess, CPPPtr>().Build();
        _shown = Find().With<Position, AreaOwner, RefreshTrans>().With<VisibleState>().Without<RemoveState>().Build();
    }

    protected override void OnUpdate()
    {
        _time += DeltaTime;
        if (_time >= BridgeInterval)
        {
            _time = 0;
            if (BattleWorld.s_isDispose || BattleWorld.instance is not { } match)
                return;
            var players = match.cppCoreDefine!.playerList;
            for (var i = 0; i < players.Count; i++)
                if (players[i].playerCPPCore.swigCPtr != 0)
                    players[i].OnUpdate();
        }
        if (BattleEventFilterMgr.HasInstance)
            BattleEventFilterMgr.Instance.Update();
    }

    /// <param name="y">Null if only the column counts.</param>
    Entity FindPerformer(RefreshTrans.Type kind, RefreshTrans.Type otherKind, int x, int? y)
    {
        var watched = Watched;
        foreach (var chunk in _shown)
        {
            var owners = chunk.Read<AreaOwner>();
            var kinds = chunk.Read<RefreshTrans>();
            var places = chunk.Read<Position>();
            for (var i = 0; i < owners.Length; i++)
                if (owners[i].index == watched && (kinds[i].type == kind || kinds[i].type == otherKind)
                    && (int)MathF.Floor(places[i].position.X) == x && (y is null || (int)MathF.Floor(places[i].position.Z) == y))
                    return chunk.Entities[i];
        }
        return default;
    }

    void Visit(int player, ChessType type, List<Entity>? found, ref int count)
    {
        if (player == -1)
            player = Watched;
        foreach (var chunk in _pieces)
        {
            var pieces = chunk.Read<Chess>();
            var natives = chunk.Read<CPPPtr>();
            for (var i = 0; i < pieces.Length; i++)
            {
                if (pieces[i].ownerId != player || (type & KindOf(pieces[i], natives[i])) == 0)
                    continue;
                count++;
                found?.Add(chunk.Entities[i]);
            }
        }
    }

    static ChessType KindOf(in Chess piece, in CPPPtr native) =>
        piece.isSharedPosition ? ChessType.SHARE_SHIFT
        : new ChessPresentation(native.cppPointer, false).info.position == EChessPosition.ECP_Board ? ChessType.BOARD_SHIFT : ChessType.HAND_SHIFT;
}

namespace Mirevo.Client.Battle;

public sealed partial class BattleMiddlewareDataSystem
{
    /// <summary>Kinds of pieces, which can be combined.</summary>
    [Flags]
    public enum ChessType
    {
        HAND_SHIFT = 1,
        BOARD_SHIFT = 2,
        /// <summary>Copies of what team mates share.</summary>
        SHARE_SHIFT = 4,
    }

    /// <summary>
    /// What shows the piece on a cell of the board being watched. The null entity if there is none, like all that follow.
    /// </summary>
    public Entity FindCurrentAreaChessPerformerInBoard(int x, int y) => FindPerformer(x, y, 0);

    public Entity FindCurrentAreaChessPerformerInBag(int slot) => FindPerformer(slot, slot, 1);

    public Entity FindCurrentAreaChessPerformerInShared(int slot) => FindPerformer(slot, slot, 2);

    /// <param name="type">0 for the board, 1 for the bench, 2 for shared places.</param>
    public Entity FindPerformer(int x, int y, int type)
    {
        var lockPlayer = BattleWorld.instance!.battleClientData.currentLockPlayer;
        foreach (var chunk in _performerGroup)
        {
            var owners = chunk.Read<AreaOwner>();
            var places = chunk.Read<Position>();
            var kinds = chunk.Read<RefreshTrans>();
            for (var i = 0; i < owners.Length; i++)
                if (owners[i].index == lockPlayer && IsAt(kinds[i].type, places[i].position, x, y, type))
                    return chunk.Entities[i];
        }
        return default;
    }

    /// <summary>Marks the cells of the board being watched on which something stands.</summary>
    /// <param name="cells">Row by row.</param>
    public void MarkCurrentBoard(Span<bool> cells)
    {
        var lockPlayer = BattleWorld.instance!.battleClientData.currentLockPlayer;
        foreach (var chunk in _performerGroup)
        {
            var owners = chunk.Read<AreaOwner>();
            var places = chunk.Read<Position>();
            var kinds = chunk.Read<RefreshTrans>();
            for (var i = 0; i < owners.Length; i++)
                if (owners[i].index == lockPlayer && kinds[i].type == RefreshTrans.Type.SCENE_GRID
                    && (int)MathF.Floor(places[i].position.Z) * BattleContextData.BATTLE_GRID_WIDTH_COUNT
                    + (int)MathF.Floor(places[i].position.X)
                        is >= 0 and var cell && cell < cells.Length)
                    cells[cell] = true;
        }
    }

    /// <summary>Adds what shows the pieces on the board being watched.</summary>
    public void GetCurrentAreaTotalBattleChess(RawList<Entity> list)
    {
        var lockPlayer = BattleWorld.instance!.battleClientData.currentLockPlayer;
        foreach (var chunk in _ownChessGroup)
        {
            var owners = chunk.Read<AreaOwner>();
            var kinds = chunk.Read<RefreshTrans>();
            for (var i = 0; i < owners.Length; i++)
                if (owners[i].index == lockPlayer && kinds[i].type == RefreshTrans.Type.SCENE_GRID)
                    list.Add(chunk.Entities[i]);
        }
    }

    /// <param name="playerIndex">-1 for the player being watched.</param>
    public int GetChessFromPlayerCount(int playerIndex, ChessType type)
    {
        var count = 0;
        foreach (var piece in PiecesOf(playerIndex))
            if (Is(piece, type))
                count++;
        return count;
    }

    /// <summary>Pieces of a player. The list lives until the end of the frame.</summary>
    /// <inheritdoc cref="GetChessFromPlayerCount"/>
    public RawList<Entity> GetChessFromPlayer(int playerIndex, ChessType type)
    {
        var list = new RawList<Entity>(Lifetime.Frame);
        GetChessFromPlayer(list, playerIndex, type);
        return list;
    }

    /// <summary>Adds pieces of a player to a list.</summary>
    /// <inheritdoc cref="GetChessFromPlayerCount"/>
    public void GetChessFromPlayer(RawList<Entity> list, int playerIndex, ChessType type)
    {
        foreach (var piece in PiecesOf(playerIndex))
            if (Is(piece, type))
                list.Add(piece);
    }

    /// <summary>A player's piece on the cell of this place.</summary>
    public Entity FindChessInBoard(int playerIndex, Vector3 position) =>
        FindAt(playerIndex, false, RefreshTrans.Type.SCENE_GRID, (int)MathF.Floor(position.X), (int)MathF.Floor(position.Z));

    public Entity FindChessInHand(int playerIndex, int slot) => FindAt(playerIndex, false, RefreshTrans.Type.BAG, slot, null);

    public Entity FindChessInShare(int playerIndex, int slot) => FindAt(playerIndex, true, null, slot, null);

    static bool IsAt(RefreshTrans.Type kind, Vector3 place, int x, int y, int type) => (int)MathF.Floor(place.X) == x && type switch
    {
        0 => kind == RefreshTrans.Type.SCENE_GRID && (int)MathF.Floor(place.Z) == y,
        1 => kind == RefreshTrans.Type.BAG,
        2 => kind is RefreshTrans.Type.SHARED_1 or RefreshTrans.Type.SHARED_2,
        _ => false,
    };

    List<Entity> PiecesOf(int playerIndex) =>
        _playerChessMap.GetValueOrDefault(playerIndex == -1 ? BattleWorld.instance!.battleClientData.currentLockPlayer : playerIndex, []);

    bool Is(Entity piece, ChessType type)
    {
        if (!Entities.TryGet<Chess>(piece, out var chess))
            return false; // gone in this frame
        if (chess.isSharedPosition)
            return (type & ChessType.SHARE_SHIFT) != 0;
        var isOnBoard = new ChessPresentation(Entities.Get<CPPPtr>(piece).cppPointer, false).info.position == EChessPosition.ECP_Board;
        return (type & (isOnBoard ? ChessType.BOARD_SHIFT : ChessType.HAND_SHIFT)) != 0;
    }

    Entity FindAt(int playerIndex, bool isShared, RefreshTrans.Type? kind, int x, int? z)
    {
        foreach (var piece in _playerChessMap.GetValueOrDefault(playerIndex, []))
        {
            if (!Entities.TryGet<Chess>(piece, out var chess) || chess.isSharedPosition != isShared)
                continue;
            var shown = kind == RefreshTrans.Type.SCENE_GRID && Entities.TryGet<BattleCharacterPerformerData>(piece, out var fighters)
                ? fighters.selfPerformerEntity
                : Entities.TryGet<ChessCharacterData>(piece, out var character) ? character.chessDataEntity : default;
            if (Entities.TryGet<Position>(shown, out var place) && (int)MathF.Floor(place.position.X) == x
                && (z is null || (int)MathF.Floor(place.position.Z) == z)
                && (kind is null || Entities.Get<RefreshTrans>(shown).type == kind))
                return piece;
        }
        return default;
    }
}

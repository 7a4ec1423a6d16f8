namespace Mirevo.Client.Battle;

/// <summary>Carries out how the computer would arrange the player's pieces or items.</summary>
static class ArrangedPieces
{
    /// <summary>More than there can be pieces or items. A longer list is a mistake.</summary>
    const int MostEntries = 200;

    /// <summary>Places on the own half of the board: handle, column, row.</summary>
    public static IEnumerable<(uint Piece, byte X, byte Y)> Cells(List<uint[]>? list) => (list ?? [])
        .Take(MostEntries)
        .Where(static entry => entry is { Length: >= 3 } && entry[1] < BattleContextData.BATTLE_GRID_WIDTH_COUNT
            && entry[2] < BattleContextData.BATTLE_SELF_CAMP_GRID_COUNT)
        .Select(static entry => (entry[0], (byte)entry[1], (byte)entry[2]));

    /// <summary>Places on the bench: handle and slot.</summary>
    public static IEnumerable<(uint Piece, byte Slot)> Slots(List<uint[]>? list) => (list ?? [])
        .Take(BattleContextData.MAX_SLOT_COUNT)
        .Select(static (entry, slot) => (entry is { Length: >= 1 } ? entry[0] : 0, (byte)slot))
        .Where(static entry => entry.Item1 != 0);

    /// <summary>Cards that upgrade a piece come last: on the way they must not meet one.</summary>
    public static void Place(IClientCallbackPlayerController controller, AutoBattleRspCrossData advice)
    {
        foreach (var (piece, x, y) in Cells(advice.play_chess_list))
            if (IsOwn(piece, canBeShared: true))
                controller.req_MoveCharacterToMap(piece, x, y);
        foreach (var (piece, slot) in Slots(advice.hand_chess_list).Where(static entry => IsOwn(entry.Piece))
            .OrderBy(static entry => IsEgg(entry.Piece)))
            controller.req_MoveCharacterToBag(piece, slot);
    }

    /// <returns>How many items find a new place.</returns>
    public static int Equip(IClientCallbackPlayerController controller, AutoBattleRspCrossData advice)
    {
        var items = OwnItems();
        var moves = (advice.equip_list ?? []).Take(MostEntries)
            .Where(entry => entry is { Length: >= 2 } && IsOwn(entry[1]) && items.TryGetValue(entry[0], out var item)
                && item.Piece != entry[1])
            .Select(static entry => (Item: entry[0], Piece: entry[1])).OrderBy(static move => move.Piece);
        var moved = 0;
        foreach (var (item, piece, isWorn) in InOrder(moves,
            items.Where(static item => item.Value.Piece != 0).ToDictionary(static item => item.Key, static item => item.Value.Piece),
            BattleLogicHelper.ModeCfg.Common.Chess.ChessMaxEquipNums))
        {
            if (piece == 0)
                controller.req_TakeOffItem((int)item);
            else
            {
                if (isWorn)
                    controller.req_transferItem((int)item, (int)piece);
                else
                    controller.req_UseEquipment(piece, item);
                ItemFlight.Play(items[item].Id, items[item].Piece, piece, moved++);
            }
        }
        return moved;
    }

    /// <summary>A full piece takes nothing, so what leaves one goes first. Those who wait for each other put an item down.</summary>
    /// <param name="worn">The piece that wears each item.</param>
    /// <param name="most">Items that a piece can wear.</param>
    /// <returns>Piece 0 takes the item off.</returns>
    internal static List<(uint Item, uint Piece, bool IsWorn)> InOrder(IEnumerable<(uint Item, uint Piece)> moves,
        IReadOnlyDictionary<uint, uint> worn, int most)
    {
        var left = moves.ToList();
        var wearers = new Dictionary<uint, uint>(worn);
        var steps = new List<(uint, uint, bool)>();
        while (left.Count > 0)
        {
            var next = left.FindIndex(move => wearers.Values.Count(piece => piece == move.Piece) < most);
            if (next >= 0)
            {
                var (item, piece) = left[next];
                steps.Add((item, piece, wearers.ContainsKey(item)));
                wearers[item] = piece;
                left.RemoveAt(next);
            }
            else if (left.Find(move => wearers.ContainsKey(move.Item)) is { Item: not 0 and var blocked })
            {
                steps.Add((blocked, 0, true));
                wearers.Remove(blocked);
            }
            else
                break; // more than the pieces can wear
        }
        return steps;
    }

    /// <param name="canBeShared">Shared pieces stay on the board, with the items they have.</param>
    static bool IsOwn(uint piece, bool canBeShared = false) =>
        ChessBridge.ValidHandle(piece) && new UIChessData(piece) is { IsNotNull: true } known
        && (canBeShared || known is { isShareSource: false, isShareTarget: false })
        && known.playerIndex == BattleLogicHelper.LockPlayer?.ID;

    static bool IsEgg(uint piece) => new UIChessData(piece).Res is { } card && UIBattleHelper.IsEgg(card.SheetData.id);

    /// <summary>By handle: what each item is, and who wears it; 0 for the warehouse.</summary>
    static Dictionary<uint, (uint Id, uint Piece)> OwnItems()
    {
        var items = new Dictionary<uint, (uint, uint)>();
        var player = BattleLogicHelper.LockPlayer!.playerCPPCore;
        foreach (var item in player.bag_items)
            items[item.equip_handle] = (item.id, 0);
        foreach (var row in player.current_formation.Concat(player.current_bag))
            foreach (var piece in row)
                if (piece.handle != 0)
                    foreach (var item in piece.equips)
                        items[item.equip_handle] = (item.id, piece.handle);
        items.Remove(0);
        return items;
    }
}

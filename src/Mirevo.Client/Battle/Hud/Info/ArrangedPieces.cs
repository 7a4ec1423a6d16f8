namespace Mirevo.Client.Battle;

/// <summary>Carries out how the computer would arrange the player's pieces or items.</summary>
static class ArrangedPieces
{
    const int FirstEgg = 150061, SecondEgg = 150062;

    /// <summary>More than there can be pieces or items. A longer list is a mistake.</summary>
    const int MostEntries = 200;

    /// <summary>Places on the own half of the board: handle, column, row.</summary>
    public static IEnumerable<(uint Piece, byte X, byte Y)> Cells(List<uint[]>? list) => (list ?? [])
        .Take(MostEntries)
        .Where(static entry => entry is { Length: >= 3 } && entry[1] < BattleContextData.BATTLE_GRID_WIDTH_COUNT && entry[2] < BattleContextData.BATTLE_SELF_CAMP_GRID_COUNT)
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
            if (IsOwn(piece))
                controller.req_MoveCharacterToMap(piece, x, y);
        foreach (var (piece, slot) in Slots(advice.hand_chess_list).Where(static entry => IsOwn(entry.Piece)).OrderBy(static entry => IsEgg(entry.Piece)))
            controller.req_MoveCharacterToBag(piece, slot);
    }

    /// <returns>How many items find a new place.</returns>
    public static int Equip(IClientCallbackPlayerController controller, AutoBattleRspCrossData advice)
    {
        var worn = WornItems();
        var moved = 0;
        foreach (var entry in (advice.equip_list ?? []).Take(MostEntries))
        {
            if (entry is not { Length: >= 2 } || !IsOwn(entry[1]) || worn.GetValueOrDefault(entry[0]) == entry[1])
                continue;
            if (worn.ContainsKey(entry[0]))
                controller.req_transferItem((int)entry[0], (int)entry[1]);
            else
                controller.req_UseEquipment(entry[1], entry[0]);
            moved++;
        }
        return moved;
    }

    static bool IsOwn(uint piece) => ChessBridge.ValidHandle(piece) && new UIChessData(piece) is { IsNotNull: true, isShareSource: false, isShareTarget: false } known
        && known.playerIndex == BattleLogicHelper.LockPlayer?.ID;

    static bool IsEgg(uint piece) => new UIChessData(piece).Res?.SheetData.id is FirstEgg or SecondEgg;

    /// <summary>Who wears each item.</summary>
    static Dictionary<uint, uint> WornItems()
    {
        var worn = new Dictionary<uint, uint>();
        var player = BattleLogicHelper.LockPlayer!.playerCPPCore;
        foreach (var row in player.current_formation.Concat(player.current_bag))
            foreach (var piece in row)
                if (piece.handle != 0)
                    foreach (var item in piece.equips)
                        if (item.equip_handle != 0)
                            worn[item.equip_handle] = piece.handle;
        return worn;
    }
}

namespace Mirevo.Client.Battle;

/// <summary>Team mates can lend each other pieces: a copy is shown in a slot beside the board.</summary>
public sealed partial class ChessPlayerBridge
{
    const int ShareSlots = 8;

    /// <summary>Slots that are shown beside the board. The others are for the battle core.</summary>
    const int ShownSlots = 2;

    /// <summary>The shared piece in each slot; 0 for none.</summary>
    readonly nint[] _slots = new nint[ShareSlots];

    /// <summary>Slots that have changed: the player and the slot. They are looked at once the battle core has finished.</summary>
    public static List<(nint Player, int Slot)> s_ShareSlotsChangedEvents { get; } = [];

    static BattleChessVisibleSystem Shown => BattleWorld.instance!.chessVisibleSystem;

    public static void OnShareSlotChangedProcess((nint Player, int Slot) eventNode) =>
        BridgeOf(eventNode.Player)?.FreshSlot(eventNode.Slot);

    /// <summary>Shows what is shared already when the match is joined.</summary>
    public void CheckSlots()
    {
        if (playerCPPCore.is_dead)
            return;
        var shared = playerCPPCore.ShadowSlot;
        for (var slot = 0; slot < Math.Min(shared.Count, ShareSlots); slot++)
            if (ChessBridge.s_Handle2Chess.TryGetValue(shared[slot].SrcHandle, out var piece))
                Show(slot, piece);
    }

    static void OnShareSlotChanged(nint player, int slot) => s_ShareSlotsChangedEvents.Add((player, slot));

    void FreshSlot(int slot)
    {
        if (slot < 0 || slot >= Math.Min(playerCPPCore.ShadowSlot.Count, ShareSlots))
            return;
        if (_slots[slot] != 0)
            Shown.removeSharedNodes.Add(new SharedChessKey(_slots[slot], slot));
        _slots[slot] = 0;
        if (ChessBridge.s_Handle2Chess.TryGetValue(playerCPPCore.ShadowSlot[slot].SrcHandle, out var piece))
            Show(slot, piece);
        else
            Raise(playerCPPCore.swigCPtr, PlayerDataUpdateEvent.Type.Formation_Share, pointer: playerCPPCore.swigCPtr);
    }

    void Show(int slot, nint piece)
    {
        _slots[slot] = piece;
        Shown.sharedCreateNodes.Add(new SharedChessKey(piece, slot));
    }

    void HideSharedPieces()
    {
        for (var slot = 0; slot < ShownSlots; slot++)
            if (_slots[slot] != 0)
                Shown.removeSharedNodes.Add(new SharedChessKey(_slots[slot], slot));
    }
}

/*
 * Copies pieces, worn items and dropped items into the native records that clients read, with
 * piece records filled in place through a reference and item records returned by value.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>Pieces and items as clients know them. An empty place is a record of zeros.</summary>
static class PieceRecord
{
    public static void Write(Piece? piece, ref NativeChessCharacter to)
    {
        // An empty place writes nothing, so the record must come in zeroed or it would go on
        // showing its former piece.
        if (piece is null)
            return;
        to.id = (uint)piece.Id;
        to.handle = (uint)piece.Handle;
        to.isDuoShadow = piece.IsShadow ? 1 : 0;
        to.isTrusteeBuy = piece.BoughtByBot ? 1 : 0;
        Write(piece.Items, ref to.equips);
    }

    public static void Write(ReadOnlySpan<Item> worn, ref NativeCharacter_equips to)
    {
        // Slots past the last worn item are left as they were.
        for (var i = 0; i < worn.Length; i++)
            to[i] = From(worn[i]);
    }

    public static NativeEquip From(Item item) => new() { id = (uint)item.Id, equip_handle = (uint)item.Handle };

    public static NativeDropItem From(in GroundItem drop) => new()
    {
        id = (uint)drop.Item.Id,
        equip_handle = (uint)drop.Item.Handle,
        drop_round = (uint)drop.Round,
        drop_idx = (byte)drop.DropIndex,
        x = (byte)drop.X,
        y = (byte)drop.Y,
        drop_from_player = drop.IsFromPlayer ? 1 : 0,
        drop_type = (int)drop.Origin,
    };
}

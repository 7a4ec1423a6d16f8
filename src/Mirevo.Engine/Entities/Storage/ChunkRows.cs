using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>Rows of one archetype: a block of memory for plain data, and arrays beside it for everything else.</summary>
sealed unsafe class ChunkRows
{
    const int BlockAlignment = 64;

    // Never moved by the garbage collector, and freed by it with the last chunk that somebody still holds.
    readonly byte[] memory = GC.AllocateUninitializedArray<byte>(ChunkLayout.BlockSize + BlockAlignment, pinned: true);

    public readonly byte* Block;
    public readonly Archetype Archetype;
    public readonly SideColumn[] Sides;
    readonly ColumnPlace[] places;
    public int Count;

    /// <summary>When rows last came or changed places here, which counts as a write of every column.</summary>
    public uint RowVersion;

    public ChunkRows(Archetype archetype)
    {
        Archetype = archetype;
        var start = (nint)Unsafe.AsPointer(ref MemoryMarshal.GetArrayDataReference(memory));
        Block = (byte*)((start + BlockAlignment - 1) & -BlockAlignment);
        var layout = archetype.Layout;
        places = layout.Places;
        Unsafe.InitBlock(Block, 0, (uint)layout.EntityOffset);
        Sides = [.. layout.SideTypes.Select(type => type.Info.NewColumn(layout.Capacity))];
    }

    public Span<Entity> Entities => new(Block + Archetype.Layout.EntityOffset, Count);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public ColumnPlace Find(int type) => (uint)type < (uint)places.Length ? places[type] : ColumnPlace.Absent;

    /// <summary>The column of plain data, or an empty span.</summary>
    public Span<T> Column<T>(ColumnPlace place) => place.IsPresent && ComponentInfo<T>.Store == ComponentStore.Plain
        ? MemoryMarshal.CreateSpan(ref Unsafe.AsRef<T>(Block + place.Offset), Count)
        : [];

    /// <summary>When somebody could last have written the column.</summary>
    public uint WrittenAt(ColumnPlace place)
    {
        var written = ((uint*)Block)[place.Index];
        return (int)(RowVersion - written) > 0 ? RowVersion : written;
    }

    public void Stamp(ColumnPlace place, uint version) => ((uint*)Block)[place.Index] = version;

    /// <summary>Data of new rows begins with zeros. Columns beside the block are always left clean.</summary>
    public void Clear(int firstRow, int count)
    {
        foreach (var (offset, size) in Archetype.Layout.PlainColumns)
            Unsafe.InitBlockUnaligned(Block + offset + firstRow * size, 0, (uint)(count * size));
    }

    public void MoveRow(int row, ChunkRows to, int toRow)
    {
        var entities = Archetype.Layout.EntityOffset;
        ((Entity*)(to.Block + entities))[toRow] = ((Entity*)(Block + entities))[row];
        foreach (var (offset, size) in Archetype.Layout.PlainColumns)
            CopyCell(Block + offset + row * size, to.Block + offset + toRow * size, size);
        for (var i = 0; i < Sides.Length; i++) Sides[i].Move(row, to.Sides[i], toRow);
    }

    public void DropSides(int row)
    {
        foreach (var column in Sides) column.Drop(row);
    }

    /// <summary>Makes references into a vacated row show at once.</summary>
    [Conditional("DEBUG")]
    public void Spoil(int row)
    {
        foreach (var (offset, size) in Archetype.Layout.PlainColumns)
            Unsafe.InitBlockUnaligned(Block + offset + row * size, 0xCD, (uint)size);
    }

    /// <summary>Most values are a few words long: a call to copy them costs more than the copy.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static void CopyCell(byte* from, byte* to, int size)
    {
        if (size > 64)
        {
            Unsafe.CopyBlockUnaligned(to, from, (uint)size);
            return;
        }
        for (; size >= 8; size -= 8, from += 8, to += 8) *(ulong*)to = *(ulong*)from;
        for (; size >= 4; size -= 4, from += 4, to += 4) *(uint*)to = *(uint*)from;
        for (; size > 0; size--, from++, to++) *to = *from;
    }
}

using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>Rows of one archetype: a block of memory for plain data, and arrays beside it for everything else.</summary>
sealed unsafe class ChunkRows
{
    const int BlockAlignment = 64;

    // Never moved by the garbage collector, and freed by it with the last chunk that somebody still holds.
    byte[] _memory;
    uint* _versions;
    byte* _block;
    ColumnPlace[] _places;

    public readonly int Capacity;
    public int Count;

    /// <summary>When rows last came or changed places here, which counts as a write of every column.</summary>
    public uint RowVersion;

    public ChunkRows(Archetype archetype, int capacity)
    {
        Archetype = archetype;
        Capacity = capacity;
        var layout = archetype.Layout;
        _places = layout.Places;
        var headSize = HeadSizeFor(archetype.Types.Length);
        _memory = GC.AllocateUninitializedArray<byte>(headSize + capacity * layout.RowSize + BlockAlignment, pinned: true);
        _versions = (uint*)Align((nint)Unsafe.AsPointer(ref MemoryMarshal.GetArrayDataReference(_memory)));
        _block = (byte*)_versions + headSize;
        Unsafe.InitBlock(_versions, 0, (uint)headSize);
        Sides = [.. layout.SideTypes.Select(type => type.Info.NewColumn(capacity))];
    }

    public Archetype Archetype { get; private set; }

    public SideColumn[] Sides { get; private set; }

    public Span<Entity> Entities => new(_block, Count);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public ColumnPlace Find(int type) => (uint)type < (uint)_places.Length ? _places[type] : ColumnPlace.Absent;

    /// <summary>Room for a version of each type.</summary>
    public static int HeadSizeFor(int types) => (int)Align(types * sizeof(uint));

    /// <summary>To an archetype whose chunks look the same.</summary>
    public void GiveTo(Archetype archetype) => (Archetype, _places) = (archetype, archetype.Layout.Places);

    /// <summary>
    /// Exchanges its form with an empty chunk of the same capacity. The rows stay with this one, so nobody has to look for their entities
    /// anew.
    /// </summary>
    public void TakeForm(ChunkRows other, ArchetypeStep step)
    {
        Unsafe.CopyBlock(other._block, _block, (uint)(Count * sizeof(Entity)));
        step.MoveAll(this, other);
        (_memory, other._memory) = (other._memory, _memory);
        var (oldVersions, oldBlock) = ((nint)_versions, (nint)_block);
        _versions = other._versions;
        _block = other._block;
        other._versions = (uint*)oldVersions;
        other._block = (byte*)oldBlock;
        (_places, other._places) = (other._places, _places);
        (Sides, other.Sides) = (other.Sides, Sides);
        (Archetype, other.Archetype) = (other.Archetype, Archetype);
    }

    /// <summary>The column of plain data, or an empty span.</summary>
    public Span<T> Column<T>(ColumnPlace place) => place.IsPresent && ComponentInfo<T>.Store == ComponentStore.Plain
        ? MemoryMarshal.CreateSpan(ref Unsafe.AsRef<T>(Column(place.Offset)), Count)
        : [];

    /// <summary>Where a column of plain data begins.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public byte* Column(int offset) => _block + (nint)offset * Capacity;

    /// <summary>When somebody could last have written the column.</summary>
    public uint WrittenAt(ColumnPlace place)
    {
        var written = _versions[place.Index];
        return (int)(RowVersion - written) > 0 ? RowVersion : written;
    }

    public void Stamp(ColumnPlace place, uint version) => _versions[place.Index] = version;

    /// <summary>Data of new rows begins with zeros. Columns beside the block are always left clean.</summary>
    public void Clear(int firstRow, int count)
    {
        foreach (var (offset, size) in Archetype.Layout.PlainColumns)
            Unsafe.InitBlockUnaligned(Column(offset) + firstRow * size, 0, (uint)(count * size));
    }

    public void MoveRow(int row, ChunkRows to, int toRow)
    {
        ((Entity*)to._block)[toRow] = ((Entity*)_block)[row];
        foreach (var (offset, size) in Archetype.Layout.PlainColumns)
            CopyCell(Column(offset) + row * size, to.Column(offset) + toRow * size, size);
        for (var i = 0; i < Sides.Length; i++)
            Sides[i].Move(row, to.Sides[i], toRow);
    }

    public void DropSides(int row)
    {
        foreach (var column in Sides)
            column.Drop(row);
    }

    /// <summary>Makes references into a vacated row show at once.</summary>
    [Conditional("DEBUG")]
    public void Spoil(int row)
    {
        foreach (var (offset, size) in Archetype.Layout.PlainColumns)
            Unsafe.InitBlockUnaligned(Column(offset) + row * size, 0xCD, (uint)size);
    }

    static nint Align(nint place) => (place + BlockAlignment - 1) & -BlockAlignment;

    /// <summary>Most values are a few words long: a call to copy them costs more than the copy.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static void CopyCell(byte* from, byte* to, int size)
    {
        if (size > 64)
        {
            Unsafe.CopyBlockUnaligned(to, from, (uint)size);
            return;
        }
        for (; size >= 8; size -= 8, from += 8, to += 8)
            *(ulong*)to = *(ulong*)from;
        for (; size >= 4; size -= 4, from += 4, to += 4)
            *(uint*)to = *(uint*)from;
        for (; size > 0; size--, from++, to++)
            *to = *from;
    }
}

using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>How a row goes from one archetype to another one: which columns it takes along, which begin and which end.</summary>
sealed class ArchetypeStep
{
    readonly (int From, int To, int Size)[] _plain;
    readonly (int Offset, int Size)[] _begun;
    readonly (int From, int To)[] _side;
    readonly int[] _ended;

    public ArchetypeStep(Archetype from, Archetype to)
    {
        Target = to;
        List<(int, int, int)> plain = [];
        List<(int, int)> begun = [], side = [];
        List<int> ended = [];
        foreach (var type in from.Types)
        {
            var (old, now, size) = (from.Layout.Find(type.Id), to.Layout.Find(type.Id), type.Info.Size);
            if (old.Side >= 0 && now.Side >= 0)
                side.Add((old.Side, now.Side));
            else if (old.Side >= 0)
                ended.Add(old.Side);
            else if (size > 0 && now.IsPresent)
                plain.Add((old.Offset, now.Offset, size));
        }
        foreach (var type in to.Types)
            if (type.Info.Size > 0 && !from.Set.Has(type.Id))
                begun.Add((to.Layout.Find(type.Id).Offset, type.Info.Size));
        KeepsChunks = from.Layout.RowSize == to.Layout.RowSize && from.Layout.SideTypes.SequenceEqual(to.Layout.SideTypes)
            && begun.Count == 0 && ChunkRows.HeadSizeFor(from.Types.Length) == ChunkRows.HeadSizeFor(to.Types.Length);
        TakesChunks = KeepsChunks || to.Layout.RowSize <= 2 * from.Layout.RowSize;
        (_plain, _begun, _side, _ended) = ([.. plain], [.. begun], [.. side], [.. ended]);
    }

    public Archetype Target { get; }

    /// <summary>Only types without data come or go, so a chunk of the one can serve the other as it is.</summary>
    public bool KeepsChunks { get; }

    /// <summary>
    /// A chunk of the one can take the other's form and keep its rows. Where they grow by much they are copied: a few of them would hold
    /// a lot of memory.
    /// </summary>
    public bool TakesChunks { get; }

    public unsafe void Move(ChunkRows from, int row, ChunkRows to, int toRow)
    {
        foreach (var (fromOffset, toOffset, size) in _plain)
            ChunkRows.CopyCell(from.Column(fromOffset) + row * size, to.Column(toOffset) + toRow * size, size);
        foreach (var (offset, size) in _begun)
            Unsafe.InitBlockUnaligned(to.Column(offset) + toRow * size, 0, (uint)size);
        foreach (var (fromSide, toSide) in _side)
            from.Sides[fromSide].Move(row, to.Sides[toSide], toRow);
        foreach (var column in _ended)
            from.Sides[column].Drop(row);
    }

    public unsafe void Move(ChunkRows from, int row, ChunkRows to, int toRow, int count)
    {
        foreach (var (fromOffset, toOffset, size) in _plain)
            Unsafe.CopyBlockUnaligned(to.Column(toOffset) + toRow * size, from.Column(fromOffset) + row * size, (uint)(count * size));
        foreach (var (offset, size) in _begun)
            Unsafe.InitBlockUnaligned(to.Column(offset) + toRow * size, 0, (uint)(count * size));
        foreach (var (fromSide, toSide) in _side)
            for (var i = 0; i < count; i++)
                from.Sides[fromSide].Move(row + i, to.Sides[toSide], toRow + i);
        foreach (var column in _ended)
            for (var i = 0; i < count; i++)
                from.Sides[column].Drop(row + i);
    }

    /// <summary>All rows, into an empty chunk of the same capacity: what can't live in plain memory changes hands as a whole.</summary>
    public unsafe void MoveAll(ChunkRows from, ChunkRows to)
    {
        foreach (var (fromOffset, toOffset, size) in _plain)
            Unsafe.CopyBlockUnaligned(to.Column(toOffset), from.Column(fromOffset), (uint)(from.Count * size));
        foreach (var (offset, size) in _begun)
            Unsafe.InitBlockUnaligned(to.Column(offset), 0, (uint)(from.Count * size));
        foreach (var (fromSide, toSide) in _side)
            (from.Sides[fromSide], to.Sides[toSide]) = (to.Sides[toSide], from.Sides[fromSide]);
        foreach (var column in _ended)
            for (var row = 0; row < from.Count; row++)
                from.Sides[column].Drop(row);
    }
}

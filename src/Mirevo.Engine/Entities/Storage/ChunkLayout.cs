namespace Mirevo.Engine;

/// <summary>
/// Where the columns of an archetype lie in its chunks: first the entities, then the plain types. Chunks differ in size, so the
/// place of a column counts the bytes before it for each row that the chunk has room for.
/// </summary>
sealed class ChunkLayout
{
    /// <summary>
    /// Most archetypes have few entities and should take little memory. Where there are many, each chunk is twice as large as the
    /// one before it, up to the largest: at the begin of each column a loop has to wait for memory.
    /// </summary>
    const int FirstSize = 16 * 1024, LargestSize = 128 * 1024;

    /// <summary>Rows come in such groups, so that every column begins at a multiple of 16 bytes.</summary>
    const int RowGroup = 16;

    public ChunkLayout(ComponentType[] types)
    {
        Places = new ColumnPlace[types.Length == 0 ? 0 : types[^1].Id + 1];
        Array.Fill(Places, ColumnPlace.Absent);
        SideTypes = [.. types.Where(type => type.Info.Store is ComponentStore.Side or ComponentStore.Buffer)];

        RowSize = sizeof(int) * 2;
        var columns = new List<(int, int)>();
        for (var i = 0; i < types.Length; i++)
        {
            var size = types[i].Info.Size;
            Places[types[i].Id] = new ColumnPlace(RowSize, (short)i, (short)Array.IndexOf(SideTypes, types[i]));
            if (size == 0)
                continue;
            columns.Add((RowSize, size));
            RowSize += size;
        }
        PlainColumns = [.. columns];
    }

    /// <summary>Bytes of an entity with all its plain types.</summary>
    public int RowSize { get; }

    public (int Offset, int Size)[] PlainColumns { get; }

    public ComponentType[] SideTypes { get; }

    /// <summary>By type id, as far as the archetype's types go.</summary>
    public ColumnPlace[] Places { get; }

    public ColumnPlace Find(int type) => (uint)type < (uint)Places.Length ? Places[type] : ColumnPlace.Absent;

    /// <summary>The room of an archetype's first, second, ... chunk.</summary>
    public int RowsOf(int chunk)
    {
        var size = FirstSize;
        for (; chunk > 0 && size < LargestSize; chunk--)
            size *= 2;
        return Math.Max(RowGroup, size / (RowSize + SideTypes.Length * nint.Size) & -RowGroup);
    }
}

/// <param name="Offset">Bytes before the column, for each row of a chunk; without meaning for types that are not plain.</param>
/// <param name="Index">Among the archetype's types; -1 when it lacks the type.</param>
/// <param name="Side">Among the columns beside the block; -1 for types that are not there.</param>
readonly record struct ColumnPlace(int Offset, short Index, short Side)
{
    public static readonly ColumnPlace Absent = new(0, -1, -1);

    public bool IsPresent => Index >= 0;
}

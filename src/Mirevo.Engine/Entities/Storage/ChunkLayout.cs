namespace Mirevo.Engine;

/// <summary>
/// Where the columns of an archetype lie in its chunks. A block begins with one write version for each type,
/// then come the entities, then the plain types.
/// </summary>
sealed class ChunkLayout
{
    /// <summary>Half of it costs a loop over many entities a tenth more, twice of it gains nothing.</summary>
    public const int BlockSize = 32 * 1024;

    const int Alignment = 16;

    public ChunkLayout(ComponentType[] types)
    {
        Places = new ColumnPlace[types.Length == 0 ? 0 : types[^1].Id + 1];
        Array.Fill(Places, ColumnPlace.Absent);
        SideTypes = [.. types.Where(type => type.Info.Store is ComponentStore.Side or ComponentStore.Buffer)];

        EntityOffset = Align(types.Length * sizeof(uint));
        var rowSize = sizeof(int) * 2 + types.Sum(type => type.Info.Size);
        var columns = 1 + types.Count(type => type.Info.Size > 0);
        Capacity = (BlockSize - EntityOffset - columns * (Alignment - 1)) / rowSize;
        if (Capacity < 1)
            throw new InvalidOperationException(
                $"An entity of {rowSize} bytes does not fit into a chunk of {BlockSize}: move large data into an object or a buffer.");

        var offset = Align(EntityOffset + Capacity * sizeof(int) * 2);
        PlainColumns = new (int, int)[columns - 1];
        var plain = 0;
        for (var i = 0; i < types.Length; i++)
        {
            var size = types[i].Info.Size;
            Places[types[i].Id] = new ColumnPlace(offset, (short)i, (short)Array.IndexOf(SideTypes, types[i]));
            if (size == 0) continue;
            PlainColumns[plain++] = (offset, size);
            offset = Align(offset + Capacity * size);
        }
    }

    /// <summary>Rows of one chunk.</summary>
    public int Capacity { get; }

    public int EntityOffset { get; }

    public (int Offset, int Size)[] PlainColumns { get; }

    public ComponentType[] SideTypes { get; }

    /// <summary>By type id, as far as the archetype's types go.</summary>
    public ColumnPlace[] Places { get; }

    public ColumnPlace Find(int type) => (uint)type < (uint)Places.Length ? Places[type] : ColumnPlace.Absent;

    static int Align(int offset) => (offset + Alignment - 1) & -Alignment;
}

/// <param name="Offset">In the block, for plain types.</param>
/// <param name="Index">Among the archetype's types; -1 when it lacks the type.</param>
/// <param name="Side">Among the columns beside the block; -1 for types that are not there.</param>
readonly record struct ColumnPlace(int Offset, short Index, short Side)
{
    public static readonly ColumnPlace Absent = new(0, -1, -1);

    public bool IsPresent => Index >= 0;
}

using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>The list of one entity. Valid until entities are created, destroyed or changed in their components.</summary>
public readonly struct EntityBuffer<T>
{
    readonly BufferColumn<T> column;
    readonly int row;

    internal EntityBuffer(BufferColumn<T> column, int row)
    {
        this.column = column;
        this.row = row;
    }

    public int Count => column.Items[row]?.Count ?? 0;

    public ref T this[int index] => ref Items[index];

    public Span<T> Items => CollectionsMarshal.AsSpan(column.Items[row]);

    public void Add(in T item) => column.ListAt(row).Add(item);

    public void RemoveAt(int index) => column.ListAt(row).RemoveAt(index);

    public void Clear() => column.Items[row]?.Clear();

    public Span<T>.Enumerator GetEnumerator() => Items.GetEnumerator();
}

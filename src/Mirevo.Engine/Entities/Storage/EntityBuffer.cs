using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>The list of one entity. Valid until entities are created, destroyed or changed in their components.</summary>
public readonly struct EntityBuffer<T>
{
    readonly BufferColumn<T> _column;
    readonly int _row;

    internal EntityBuffer(BufferColumn<T> column, int row)
    {
        _column = column;
        _row = row;
    }

    public int Count => _column.Items[_row]?.Count ?? 0;

    public ref T this[int index] => ref Items[index];

    public Span<T> Items => CollectionsMarshal.AsSpan(_column.Items[_row]);

    public void Add(in T item) => _column.ListAt(_row).Add(item);

    public void RemoveAt(int index) => _column.ListAt(_row).RemoveAt(index);

    public void Clear() => _column.Items[_row]?.Clear();

    public Span<T>.Enumerator GetEnumerator() => Items.GetEnumerator();
}

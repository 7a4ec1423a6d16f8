using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>A list without garbage. Copies of it are the same list.</summary>
public readonly struct RawList<T> : IDisposable
{
    readonly Rented<Items> _items;

    public RawList(Lifetime life, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => _items = new(life, file, line);

    public bool IsCreated => _items.IsLive;

    public int Count => _items.Content.Count;

    public ref T this[int index] => ref AsSpan()[index];

    /// <summary>Valid until the list grows.</summary>
    public Span<T> AsSpan() => CollectionsMarshal.AsSpan(_items.Content);

    public void Add(T item) => _items.Content.Add(item);

    public void AddRange(ReadOnlySpan<T> more) => _items.Content.AddRange(more);

    /// <summary>The last element takes the place of the removed one.</summary>
    public void RemoveAtSwapBack(int index)
    {
        var list = _items.Content;
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    public void Clear() => _items.Content.Clear();

    public void Dispose() => _items.Return();

    public Span<T>.Enumerator GetEnumerator() => AsSpan().GetEnumerator();

    public static implicit operator ReadOnlySpan<T>(RawList<T> list) => list.AsSpan();

    sealed class Items : List<T>, IRentable;
}

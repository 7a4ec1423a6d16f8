using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>An array without garbage, zeroed at first. Copies of it are the same array.</summary>
public readonly struct RawArray<T> : IDisposable
{
    readonly Rented<Items> _items;

    public RawArray(int length, Lifetime life, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        _items = new(life, file, line);
        _items.Content.SetLength(length);
    }

    public bool IsCreated => _items.IsLive;

    public int Length => _items.Content.Length;

    public ref T this[int index] => ref AsSpan()[index];

    public Span<T> AsSpan() => _items.Content.AsSpan();

    public void Dispose() => _items.Return();

    public Span<T>.Enumerator GetEnumerator() => AsSpan().GetEnumerator();

    public static implicit operator ReadOnlySpan<T>(RawArray<T> array) => array.AsSpan();

    sealed class Items : IRentable
    {
        T[] _items = [];

        public int Length { get; private set; }

        public Span<T> AsSpan() => _items.AsSpan(0, Length);

        public void SetLength(int length)
        {
            if (_items.Length < length)
                _items = new T[Math.Max(length, _items.Length * 2)];
            Length = length;
        }

        public void Clear()
        {
            AsSpan().Clear();
            Length = 0;
        }
    }
}

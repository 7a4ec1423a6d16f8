using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>An array without garbage, zeroed at first. Copies of it are the same array.</summary>
public readonly struct RawArray<T> : IDisposable
{
    readonly Rented<Items> items;

    public RawArray(int length, Lifetime life, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        items = new(life, file, line);
        items.Content.SetLength(length);
    }

    public bool IsCreated => items.IsLive;

    public int Length => items.Content.Length;

    public ref T this[int index] => ref AsSpan()[index];

    public Span<T> AsSpan() => items.Content.AsSpan();

    public void Dispose() => items.Return();

    public Span<T>.Enumerator GetEnumerator() => AsSpan().GetEnumerator();

    public static implicit operator ReadOnlySpan<T>(RawArray<T> array) => array.AsSpan();

    sealed class Items : IRentable
    {
        T[] items = [];

        public int Length { get; private set; }

        public Span<T> AsSpan() => items.AsSpan(0, Length);

        public void SetLength(int length)
        {
            if (items.Length < length)
                items = new T[Math.Max(length, items.Length * 2)];
            Length = length;
        }

        public void Clear()
        {
            AsSpan().Clear();
            Length = 0;
        }
    }
}

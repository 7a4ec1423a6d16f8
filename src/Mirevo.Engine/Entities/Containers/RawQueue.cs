using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>First in, first out, without garbage. Copies of it are the same queue.</summary>
public readonly struct RawQueue<T> : IDisposable
{
    readonly Rented<Items> _items;

    public RawQueue(Lifetime life, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => _items = new(life, file, line);

    public bool IsCreated => _items.IsLive;

    public int Count => _items.Content.Count;

    public void Enqueue(T item) => _items.Content.Enqueue(item);

    public bool TryDequeue([MaybeNullWhen(false)] out T item) => _items.Content.TryDequeue(out item);

    public void Clear() => _items.Content.Clear();

    public void Dispose() => _items.Return();

    /// <summary>For any number of jobs at the same time. What one of them writes stays in its order.</summary>
    public ParallelWriter AsParallelWriter() => new(_items);

    public readonly struct ParallelWriter
    {
        readonly Rented<Items> _items;

        internal ParallelWriter(Rented<Items> items) => _items = items;

        public void Enqueue(T item)
        {
            var queue = _items.Content;
            lock (queue.Gate)
                queue.Enqueue(item);
        }
    }

    internal sealed class Items : Queue<T>, IRentable
    {
        public readonly Lock Gate = new();
    }
}

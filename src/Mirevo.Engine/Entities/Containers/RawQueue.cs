using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>First in, first out, without garbage. Copies of it are the same queue.</summary>
public readonly struct RawQueue<T> : IDisposable
{
    readonly Rented<Items> items;

    public RawQueue(Lifetime life, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => items = new(life, file, line);

    public bool IsCreated => items.IsLive;

    public int Count => items.Content.Count;

    public void Enqueue(T item) => items.Content.Enqueue(item);

    public bool TryDequeue([MaybeNullWhen(false)] out T item) => items.Content.TryDequeue(out item);

    public void Clear() => items.Content.Clear();

    public void Dispose() => items.Return();

    /// <summary>For any number of jobs at the same time. What one of them writes stays in its order.</summary>
    public ParallelWriter AsParallelWriter() => new(items);

    public readonly struct ParallelWriter
    {
        readonly Rented<Items> items;

        internal ParallelWriter(Rented<Items> items) => this.items = items;

        public void Enqueue(T item)
        {
            var queue = items.Content;
            lock (queue.Gate)
                queue.Enqueue(item);
        }
    }

    internal sealed class Items : Queue<T>, IRentable
    {
        public readonly Lock Gate = new();
    }
}

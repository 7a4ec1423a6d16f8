namespace Mirevo.Client.Framework;

/// <summary>First in, first out, in a ring of slots. A popped slot keeps its content.</summary>
public class FastQueue<T>(int capacity = FastQueue<T>.DefaultCapacity)
{
    const int DefaultCapacity = 8;

    T[] innerArray = new T[capacity];
    int head;
    int tail;

    public int Count { get; private set; }

    public int Capacity => innerArray.Length;

    public void Add(T item)
    {
        if (Count == innerArray.Length)
            SetCapacity(Count + 1);
        innerArray[tail] = item;
        tail = Next(tail);
        Count++;
    }

    public T Pop()
    {
        var item = Peek();
        head = Next(head);
        Count--;
        return item;
    }

    public T Peek()
    {
        ThrowIfEmpty();
        return innerArray[head];
    }

    /// <summary>The item added last.</summary>
    public T PeekTail()
    {
        ThrowIfEmpty();
        return innerArray[(tail == 0 ? innerArray.Length : tail) - 1];
    }

    public void SetCapacity(int minimum)
    {
        if (innerArray.Length >= minimum)
            return;
        var grown = new T[Math.Max(innerArray.Length * 2, minimum)];
        CopyTo(grown);
        innerArray = grown;
        head = 0;
        tail = Count;
    }

    public void FastClear() => Count = head = tail = 0;

    public T[] ToArray()
    {
        var items = new T[Count];
        CopyTo(items);
        return items;
    }

    int Next(int slot) => ++slot == innerArray.Length ? 0 : slot;

    void CopyTo(T[] target)
    {
        var straight = Math.Min(Count, innerArray.Length - head);
        Array.Copy(innerArray, head, target, 0, straight);
        Array.Copy(innerArray, 0, target, straight, Count - straight);
    }

    void ThrowIfEmpty()
    {
        if (Count == 0)
            throw new InvalidOperationException("The queue is empty.");
    }
}

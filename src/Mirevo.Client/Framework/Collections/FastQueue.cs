namespace Mirevo.Client.Framework;

/// <summary>First in, first out, in a ring of slots. A popped slot keeps its content.</summary>
public class FastQueue<T>(int capacity = FastQueue<T>.DefaultCapacity)
{
    const int DefaultCapacity = 8;

    T[] _innerArray = new T[capacity];
    int _head;
    int _tail;

    public int Count { get; private set; }

    public int Capacity => _innerArray.Length;

    public void Add(T item)
    {
        if (Count == _innerArray.Length)
            SetCapacity(Count + 1);
        _innerArray[_tail] = item;
        _tail = Next(_tail);
        Count++;
    }

    public T Pop()
    {
        var item = Peek();
        _head = Next(_head);
        Count--;
        return item;
    }

    public T Peek()
    {
        ThrowIfEmpty();
        return _innerArray[_head];
    }

    /// <summary>The item added last.</summary>
    public T PeekTail()
    {
        ThrowIfEmpty();
        return _innerArray[(_tail == 0 ? _innerArray.Length : _tail) - 1];
    }

    public void SetCapacity(int minimum)
    {
        if (_innerArray.Length >= minimum)
            return;
        var grown = new T[Math.Max(_innerArray.Length * 2, minimum)];
        CopyTo(grown);
        _innerArray = grown;
        _head = 0;
        _tail = Count;
    }

    public void FastClear() => Count = _head = _tail = 0;

    public T[] ToArray()
    {
        var items = new T[Count];
        CopyTo(items);
        return items;
    }

    int Next(int slot) => ++slot == _innerArray.Length ? 0 : slot;

    void CopyTo(T[] target)
    {
        var straight = Math.Min(Count, _innerArray.Length - _head);
        Array.Copy(_innerArray, _head, target, 0, straight);
        Array.Copy(_innerArray, 0, target, straight, Count - straight);
    }

    void ThrowIfEmpty()
    {
        if (Count == 0)
            throw new InvalidOperationException("The queue is empty.");
    }
}

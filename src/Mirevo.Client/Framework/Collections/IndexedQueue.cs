namespace Mirevo.Client.Framework;

/// <summary>
/// A queue with access to any position. 0 is the head. Removing near the head is fast.
/// </summary>
public class IndexedQueue<T>(int capacity = IndexedQueue<T>.DefaultCapacity)
{
    const int DefaultCapacity = 8;

    T[] _innerArray = new T[capacity];
    int _head;
    int _count;

    public int Count => _count;

    public int Capacity => _innerArray.Length;

    /// <summary>Positions from the count up to the capacity are spare slots.</summary>
    public T this[int position]
    {
        get => _innerArray[Slot(position)];
        set => _innerArray[Slot(position)] = value;
    }

    public void Push(T item)
    {
        if (_count == _innerArray.Length)
            SetCapacity(_count + 1);
        this[_count++] = item;
    }

    /// <returns>The default value when the queue is empty.</returns>
    public T? Pop()
    {
        if (_count == 0)
            return default;
        var item = _innerArray[_head];
        _innerArray[_head] = default!;
        _head = Slot(1);
        _count--;
        return item;
    }

    /// <summary>For an empty queue, returns whatever is in the slot.</summary>
    public T Peek() => _innerArray[_head];

    public T PeekTail() => this[_count - 1];

    /// <param name="position">Values outside the queue insert at its nearer end.</param>
    public void Insert(int position, T value)
    {
        if (_count == _innerArray.Length)
            SetCapacity(_count + 1);
        if (position <= 0)
        {
            _head = (_head == 0 ? _innerArray.Length : _head) - 1;
            position = 0;
        }
        else
        {
            position = Math.Min(position, _count);
            for (var i = _count; i > position; i--)
                this[i] = this[i - 1];
        }
        _count++;
        this[position] = value;
    }

    public bool RemoveAt(int position)
    {
        if ((uint)position >= (uint)_count)
            return false;
        for (var i = position; i > 0; i--)
            this[i] = this[i - 1];
        Pop();
        return true;
    }

    public bool Remove(T value)
    {
        for (var i = 0; i < _count; i++)
            if (this[i]!.Equals(value))
                return RemoveAt(i);
        return false;
    }

    /// <returns>How many were removed. The slots left behind keep their contents.</returns>
    public int RemoveAll(Predicate<T> predicate)
    {
        var removed = 0;
        for (var i = 0; i < _count; i++)
        {
            var item = this[i];
            if (predicate(item))
                removed++;
            else if (removed > 0)
                this[i - removed] = item;
        }
        _count -= removed;
        return removed;
    }

    public T? FindFirst(Predicate<T> predicate)
    {
        for (var i = 0; i < _count; i++)
            if (this[i] is var item && predicate(item))
                return item;
        return default;
    }

    public T[] FindAll(Predicate<T> predicate)
    {
        List<T>? found = null;
        for (var i = 0; i < _count; i++)
            if (this[i] is var item && predicate(item))
                (found ??= []).Add(item);
        return found?.ToArray() ?? EmptyArray<T>.Get;
    }

    public void SetCapacity(int minimum)
    {
        if (_innerArray.Length >= minimum)
            return;
        var grown = new T[Math.Max(_innerArray.Length * 2, minimum)];
        CopyTo(grown);
        _innerArray = grown;
        _head = 0;
    }

    /// <summary>Keeps the contents of the slots.</summary>
    public void FastClear() => _head = _count = 0;

    public void Clear()
    {
        FastClear();
        Array.Clear(_innerArray);
    }

    public T[] ToArray()
    {
        if (_count == 0)
            return EmptyArray<T>.Get;
        var items = new T[_count];
        CopyTo(items);
        return items;
    }

    int Slot(int position)
    {
        var slot = _head + position;
        return slot < _innerArray.Length ? slot : slot - _innerArray.Length;
    }

    void CopyTo(T[] target)
    {
        var straight = Math.Min(_count, _innerArray.Length - _head);
        Array.Copy(_innerArray, _head, target, 0, straight);
        Array.Copy(_innerArray, 0, target, straight, _count - straight);
    }
}

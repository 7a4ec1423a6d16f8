namespace Mirevo.Client.Framework;

/// <summary>
/// A queue that can also be read, searched and changed at any position; 0 is the head. Removing near the head is cheap.
/// </summary>
public class IndexedQueue<T>(int capacity = IndexedQueue<T>.DefaultCapacity)
{
    const int DefaultCapacity = 8;

    T[] innerArray = new T[capacity];
    int head;
    int count;

    public int Count => count;

    public int Capacity => innerArray.Length;

    /// <summary>Positions from the count up to the capacity are spare slots.</summary>
    public T this[int position]
    {
        get => innerArray[Slot(position)];
        set => innerArray[Slot(position)] = value;
    }

    public void Push(T item)
    {
        if (count == innerArray.Length)
            SetCapacity(count + 1);
        this[count++] = item;
    }

    /// <returns>The default value when the queue is empty.</returns>
    public T? Pop()
    {
        if (count == 0)
            return default;
        var item = innerArray[head];
        innerArray[head] = default!;
        head = Slot(1);
        count--;
        return item;
    }

    /// <summary>For an empty queue, returns whatever is in the slot.</summary>
    public T Peek() => innerArray[head];

    public T PeekTail() => this[count - 1];

    /// <param name="position">Values outside the queue insert at its nearer end.</param>
    public void Insert(int position, T value)
    {
        if (count == innerArray.Length)
            SetCapacity(count + 1);
        if (position <= 0)
        {
            head = (head == 0 ? innerArray.Length : head) - 1;
            position = 0;
        }
        else
        {
            position = Math.Min(position, count);
            for (var i = count; i > position; i--)
                this[i] = this[i - 1];
        }
        count++;
        this[position] = value;
    }

    public bool RemoveAt(int position)
    {
        if ((uint)position >= (uint)count)
            return false;
        for (var i = position; i > 0; i--)
            this[i] = this[i - 1];
        Pop();
        return true;
    }

    public bool Remove(T value)
    {
        for (var i = 0; i < count; i++)
            if (this[i]!.Equals(value))
                return RemoveAt(i);
        return false;
    }

    /// <returns>How many were removed. The slots left behind keep their contents.</returns>
    public int RemoveAll(Predicate<T> predicate)
    {
        var removed = 0;
        for (var i = 0; i < count; i++)
        {
            var item = this[i];
            if (predicate(item))
                removed++;
            else if (removed > 0)
                this[i - removed] = item;
        }
        count -= removed;
        return removed;
    }

    public T? FindFirst(Predicate<T> predicate)
    {
        for (var i = 0; i < count; i++)
            if (this[i] is var item && predicate(item))
                return item;
        return default;
    }

    public T[] FindAll(Predicate<T> predicate)
    {
        List<T>? found = null;
        for (var i = 0; i < count; i++)
            if (this[i] is var item && predicate(item))
                (found ??= []).Add(item);
        return found?.ToArray() ?? EmptyArray<T>.Get;
    }

    public void SetCapacity(int minimum)
    {
        if (innerArray.Length >= minimum)
            return;
        var grown = new T[Math.Max(innerArray.Length * 2, minimum)];
        CopyTo(grown);
        innerArray = grown;
        head = 0;
    }

    /// <summary>Keeps the contents of the slots.</summary>
    public void FastClear() => head = count = 0;

    public void Clear()
    {
        FastClear();
        Array.Clear(innerArray);
    }

    public T[] ToArray()
    {
        if (count == 0)
            return EmptyArray<T>.Get;
        var items = new T[count];
        CopyTo(items);
        return items;
    }

    int Slot(int position)
    {
        var slot = head + position;
        return slot < innerArray.Length ? slot : slot - innerArray.Length;
    }

    void CopyTo(T[] target)
    {
        var straight = Math.Min(count, innerArray.Length - head);
        Array.Copy(innerArray, head, target, 0, straight);
        Array.Copy(innerArray, 0, target, straight, count - straight);
    }
}

using System.Collections;

namespace Mirevo.Client.Framework;

/// <summary>A list of handles. Entries whose object has returned to its pool are null until <see cref="Trim"/>.</summary>
public class PoolObjectHandleList<T> : IList<T?> where T : class, IVersionObject
{
    const int DefaultCapacity = 8;

    PoolObjectHandle<T>[] _innerArray;

    public PoolObjectHandleList() => _innerArray = EmptyArray<PoolObjectHandle<T>>.Get;

    public PoolObjectHandleList(int capacity)
    {
        _innerArray = new PoolObjectHandle<T>[capacity];
        Capacity = capacity;
    }

    public int Count { get; private set; }

    public int Capacity { get; private set; }

    public bool IsReadOnly => false;

    public T? this[int index]
    {
        get => _innerArray[index].Value;
        set => _innerArray[index] = value;
    }

    public void Add(T? item)
    {
        EnsureCapacity(Count + 1);
        _innerArray[Count++] = item;
    }

    public void Insert(int index, T? item)
    {
        EnsureCapacity(Count + 1);
        Array.Copy(_innerArray, index, _innerArray, index + 1, Count - index);
        _innerArray[index] = item;
        Count++;
    }

    public void RemoveAt(int index) => RemoveRange(index, 1);

    public void RemoveRange(int index, int count)
    {
        Array.Copy(_innerArray, index + count, _innerArray, index, Count - index - count);
        Count -= count;
    }

    public bool Remove(T? item)
    {
        var index = IndexOf(item);
        if (index < 0)
            return false;
        RemoveAt(index);
        return true;
    }

    public bool Contains(T? item) => IndexOf(item) >= 0;

    public int IndexOf(T? item)
    {
        for (var i = 0; i < Count; i++)
            if (ReferenceEquals(_innerArray[i].Value, item))
                return i;
        return -1;
    }

    public void Clear()
    {
        Array.Clear(_innerArray, 0, Capacity);
        Count = 0;
    }

    /// <summary>Keeps the handles in memory.</summary>
    public void FastClear() => Count = 0;

    /// <summary>Copies as many objects as fit into the array.</summary>
    public void CopyTo(T?[] array, int arrayIndex)
    {
        for (var i = 0; i < Math.Min(Count, array.Length - arrayIndex); i++)
            array[arrayIndex + i] = _innerArray[i].Value;
    }

    public void EnsureCapacity(int min)
    {
        if (Capacity >= min)
            return;
        Capacity *= 2;
        if (Capacity < min)
            Capacity = Math.Max(DefaultCapacity, min);
        Array.Resize(ref _innerArray, Capacity);
    }

    /// <summary>Removes the gaps left by recycled objects.</summary>
    public void Trim()
    {
        var kept = 0;
        for (var i = 0; i < Count; i++)
            if (_innerArray[i].HasValue)
                _innerArray[kept++] = _innerArray[i];
        Count = kept;
    }

    public IEnumerator<T?> GetEnumerator()
    {
        for (var i = 0; i < Count; i++)
            yield return _innerArray[i].Value;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

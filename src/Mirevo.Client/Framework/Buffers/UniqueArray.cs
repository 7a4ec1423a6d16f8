namespace Mirevo.Client.Framework;

/// <summary>Gives each item an index that stays the same until it is removed. Reuses the index that has been free longest.</summary>
public class UniqueArray<T> where T : class, IDisposable
{
    const int RESIZE_COUNT = 5;

    readonly Queue<int> _freeIndexPool = new();
    T?[] _array = [];

    public UniqueArray(int length) => Resize(length);

    /// <summary>Number of slots, not items.</summary>
    public int Length => _array.Length;

    public T? this[int index]
    {
        get => _array[index];
        set => _array[index] = value;
    }

    /// <returns>The item's number.</returns>
    public int Add(T t)
    {
        if (_freeIndexPool.Count == 0)
            Resize(RESIZE_COUNT);
        var index = _freeIndexPool.Dequeue();
        _array[index] = t;
        return index;
    }

    /// <param name="size">Slots to add.</param>
    public void Resize(int size)
    {
        for (var i = 0; i < size; i++)
            _freeIndexPool.Enqueue(_array.Length + i);
        Array.Resize(ref _array, _array.Length + size);
    }

    /// <summary>Disposes the item.</summary>
    public void Remove(int index)
    {
        if ((uint)index >= (uint)_array.Length)
            return;
        _freeIndexPool.Enqueue(index);
        var item = _array[index];
        _array[index] = null;
        item?.Dispose();
    }

    public void RemoveAll()
    {
        _freeIndexPool.Clear();
        for (var i = 0; i < _array.Length; i++)
            Remove(i);
    }
}

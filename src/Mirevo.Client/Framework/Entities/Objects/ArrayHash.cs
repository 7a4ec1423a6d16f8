namespace Mirevo.Client.Framework;

/// <summary>
/// Stores items under handles that fit into plain entity data: the slot's index in the upper half, its version in the lower half.
/// Handles of removed items are detected even if their slot is in use again. The first handle is 0.
/// </summary>
public sealed class ArrayHash<T>(int size)
{
    const uint LargestLength = int.MaxValue;

    readonly Stack<uint> _freeItems = new();
    Chunk[] _items = NewItems(size);
    uint _count;

    /// <summary>Number of items that fit before the table has to grow.</summary>
    public int size => _items.Length;

    /// <summary>Removed items can still be read until their slot is reused.</summary>
    public ref T this[ulong handle]
    {
        get
        {
            ref var slot = ref _items[handle >> 32];
            if (slot.version != (uint)handle)
                throw new InvalidOperationException($"Arrayhash check error!{handle >> 32} {slot.version}");
            return ref slot.item;
        }
    }

    /// <summary>Returns what is in the slot, even if the slot isn't in use.</summary>
    public T GetItemByIndex(int index) => _items[index].item;

    public bool Exists(ulong handle)
    {
        ref var slot = ref _items[handle >> 32];
        return slot.version == (uint)handle && slot.removedState == 0;
    }

    public ulong AddItem(T item)
    {
        if (_freeItems.TryPop(out var index))
            _items[index].version++;
        else
            index = TakeFresh();
        ref var slot = ref _items[index];
        slot.item = item;
        slot.removedState = 0;
        return (ulong)index << 32 | slot.version;
    }

    /// <param name="isCheckRemoveState">Throws if the item was already removed, instead of returning false.</param>
    public bool RemoveItem(ulong handle, bool isCheckRemoveState)
    {
        ref var slot = ref _items[handle >> 32];
        if (slot.version != (uint)handle)
            throw new InvalidOperationException("Arrayhash check error!");
        if (slot.removedState != 0)
            return isCheckRemoveState ? throw new InvalidOperationException("Arrayhash repeat remove error!") : false;
        slot.removedState = 1;
        _freeItems.Push((uint)(handle >> 32));
        return true;
    }

    /// <summary>Makes all existing handles invalid.</summary>
    public void Clear()
    {
        for (var i = 0; i < _count; i++)
            _items[i] = new Chunk { version = _items[i].version + 1, removedState = 1 };
        _freeItems.Clear();
        _count = 0;
    }

    uint TakeFresh()
    {
        if (_count == _items.Length)
        {
            var length = Math.Max(4, _count * 2);
            if (length >= LargestLength)
                throw new InvalidOperationException("Arrayhash arrayLength too large! error!");
            Array.Resize(ref _items, (int)length);
        }
        return _count++;
    }

    static Chunk[] NewItems(int size)
    {
        var items = new Chunk[size];
        Array.Fill(items, new Chunk { removedState = 1 });
        return items;
    }

    struct Chunk
    {
        public T item;
        public uint version;

        /// <summary>0 while the item exists.</summary>
        public int removedState;
    }
}

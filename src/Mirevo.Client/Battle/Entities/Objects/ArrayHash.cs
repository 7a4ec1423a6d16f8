namespace Mirevo.Client.Battle;

/// <summary>
/// Stores items under handles that fit into plain entity data: the slot's index in the upper half, its version in the lower half.
/// Handles of removed items are detected even if their slot is in use again. The first handle is 0.
/// </summary>
public sealed class ArrayHash<T>(int size)
{
    const uint LargestLength = int.MaxValue;

    readonly Stack<uint> __freeItems = new();
    Chunk[] __items = NewItems(size);
    uint __count;

    /// <summary>Number of items that fit before the table has to grow.</summary>
    public int size => __items.Length;

    /// <summary>Removed items can still be read until their slot is reused.</summary>
    public ref T this[ulong handle]
    {
        get
        {
            ref var slot = ref __items[handle >> 32];
            if (slot.version != (uint)handle) throw new InvalidOperationException($"Arrayhash check error!{handle >> 32} {slot.version}");
            return ref slot.item;
        }
    }

    /// <summary>Returns what is in the slot, even if the slot isn't in use.</summary>
    public T GetItemByIndex(int index) => __items[index].item;

    public bool Exists(ulong handle)
    {
        ref var slot = ref __items[handle >> 32];
        return slot.version == (uint)handle && slot.removedState == 0;
    }

    public ulong AddItem(T item)
    {
        if (__freeItems.TryPop(out var index)) __items[index].version++;
        else index = TakeFresh();
        ref var slot = ref __items[index];
        slot.item = item;
        slot.removedState = 0;
        return (ulong)index << 32 | slot.version;
    }

    /// <param name="isCheckRemoveState">Throws if the item was already removed, instead of returning false.</param>
    public bool RemoveItem(ulong handle, bool isCheckRemoveState)
    {
        ref var slot = ref __items[handle >> 32];
        if (slot.version != (uint)handle) throw new InvalidOperationException("Arrayhash check error!");
        if (slot.removedState != 0)
            return isCheckRemoveState ? throw new InvalidOperationException("Arrayhash repeat remove error!") : false;
        slot.removedState = 1;
        __freeItems.Push((uint)(handle >> 32));
        return true;
    }

    /// <summary>Makes all existing handles invalid.</summary>
    public void Clear()
    {
        for (var i = 0; i < __count; i++) __items[i] = new Chunk { version = __items[i].version + 1, removedState = 1 };
        __freeItems.Clear();
        __count = 0;
    }

    uint TakeFresh()
    {
        if (__count == __items.Length)
        {
            var length = Math.Max(4, __count * 2);
            if (length >= LargestLength) throw new InvalidOperationException("Arrayhash arrayLength too large! error!");
            Array.Resize(ref __items, (int)length);
        }
        return __count++;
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

using System.Runtime.CompilerServices;

namespace Mirevo.BattleCore.Native;

/// <summary>A vector as it lies in memory, whatever its elements are. Byte vectors of all modules are this one type.</summary>
unsafe struct NativeList
{
    public byte* Items;
    public int Count;
    public int Capacity;

    public void Reserve(int count, int size)
    {
        if (count <= Capacity)
            return;
        Items = (byte*)NativeHeap.Resize(Items, count, size);
        Capacity = count;
    }

    /// <summary>Makes room for one more in amortised constant time.</summary>
    public void Grow(int count, int size)
    {
        if (count > Capacity)
            Reserve(Math.Max(count, Math.Max(4, (int)Math.Min(Capacity * 2L, Array.MaxLength))), size);
    }
}

/// <summary>The same vector for code that knows its elements. They are moved in, not copied: what they hold is then the vector's.</summary>
public unsafe struct NativeList<T> where T : unmanaged
{
    NativeList _list;

    public readonly int Count => _list.Count;

    public readonly ref T this[int index] => ref Items[index];

    public readonly Span<T> Items => new(_list.Items, _list.Count);

    /// <summary>Appends an element of zeros, to be filled in place.</summary>
    public ref T Add()
    {
        _list.Grow(_list.Count + 1, sizeof(T));
        ref var item = ref ((T*)_list.Items)[_list.Count++];
        Unsafe.InitBlock(ref Unsafe.As<T, byte>(ref item), 0, (uint)sizeof(T));
        return ref item;
    }

    public void Add(in T item)
    {
        var copy = item;
        Add() = copy;
    }

    public void AddRange(ReadOnlySpan<T> items)
    {
        _list.Grow(_list.Count + items.Length, sizeof(T));
        items.CopyTo(new Span<T>((T*)_list.Items + _list.Count, items.Length));
        _list.Count += items.Length;
    }
}

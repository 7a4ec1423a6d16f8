using System.Collections;
using System.Runtime.CompilerServices;

namespace Mirevo.Client.Framework;

/// <summary>
/// A list for hot paths. Its array is public, indexes are checked against the array instead of the count, enumerators
/// don't detect changes, and slots after the last item can keep old contents.
/// </summary>
public class FastList<T> : FastEnumerable<T>, IList<T>
{
    public const int DefaultCapacity = 8;

    /// <summary>Its length is the capacity.</summary>
    public T[] InnerArray;

    public FastList() : this(DefaultCapacity) { }

    public FastList(int startCapacity) => InnerArray = new T[startCapacity];

    /// <summary>Uses the array itself, which stays shared until the list grows.</summary>
    public FastList(T[] startArray)
    {
        InnerArray = startArray;
        Count = startArray.Length;
    }

    public FastList(FastList<T> copyList)
    {
        InnerArray = (T[])copyList.InnerArray.Clone();
        Count = copyList.Count;
    }

    public int Count { get; private set; }

    public bool IsReadOnly => false;

    public T[] TrimmedArray => ToArray();

    public T this[int index]
    {
        get => InnerArray[index];
        set => InnerArray[index] = value;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Add(T item)
    {
        var array = InnerArray;
        var count = Count;
        if ((uint)count >= (uint)array.Length)
            array = Grow();
        array[count] = item;
        Count = count + 1;
    }

    public void AddRange(FastList<T> items) => AddRange(items.InnerArray, 0, items.Count);

    public void AddRange(T[] items) => AddRange(items, 0, items.Length);

    public void AddRange(T[] items, int startIndex, int count)
    {
        EnsureCapacity(Count + count + 1);
        Array.Copy(items, startIndex, InnerArray, Count, count);
        Count += count;
    }

    public void Insert(int index, T item)
    {
        EnsureCapacity(Count + 1);
        Array.Copy(InnerArray, index, InnerArray, index + 1, Count - index);
        InnerArray[index] = item;
        Count++;
    }

    public int IndexOf(T item) => Array.IndexOf(InnerArray, item, 0, Count);

    public bool Contains(T item) => IndexOf(item) >= 0;

    public bool Remove(T item)
    {
        var index = IndexOf(item);
        if (index < 0)
            return false;
        RemoveAt(index);
        return true;
    }

    /// <summary>Keeps the order.</summary>
    public void RemoveAt(int index)
    {
        CheckIndex(index);
        Count--;
        InnerArray[index] = default!;
        Array.Copy(InnerArray, index + 1, InnerArray, index, Count - index);
    }

    public void RemoveRange(int index, int count)
    {
        Array.Copy(InnerArray, index + count, InnerArray, index, Count - index - count);
        Count -= count;
    }

    public bool FastRemove(T item)
    {
        var index = IndexOf(item);
        if (index < 0)
            return false;
        FastRemoveAt(index);
        return true;
    }

    /// <summary>Moves the last item into the gap.</summary>
    public void FastRemoveAt(int index)
    {
        CheckIndex(index);
        Count--;
        InnerArray[index] = InnerArray[Count];
        InnerArray[Count] = default!;
    }

    public T PopLast()
    {
        var last = InnerArray[Count - 1];
        InnerArray[--Count] = default!;
        return last;
    }

    public void Reverse() => Array.Reverse(InnerArray, 0, Count);

    public void EnsureCapacity(int minimum)
    {
        if (InnerArray.Length < minimum)
            Array.Resize(ref InnerArray, Math.Max(InnerArray.Length * 2, minimum));
    }

    /// <summary>Only resets the count; slots keep their old contents.</summary>
    public void Clear() => Count = 0;

    public void DeepClear()
    {
        Array.Clear(InnerArray);
        Count = 0;
    }

    public T[] ToArray() => InnerArray.AsSpan(0, Count).ToArray();

    public void CopyTo(T[] array, int arrayIndex) => Array.Copy(InnerArray, 0, array, arrayIndex, Count);

    public void CopyTo(FastList<T> target)
    {
        target.EnsureCapacity(InnerArray.Length);
        CopyTo(target.InnerArray, 0);
        target.Count = Count;
    }

    public void Enumerate(FastList<T> output)
    {
        output.Clear();
        output.AddRange(this);
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() =>
        Count == 0 ? $"{GetType()}" : $"{GetType()}: {string.Join(", ", new ArraySegment<T>(InnerArray, 0, Count))}";

    /// <summary>Separate from <see cref="Add"/>, so that Add is small enough to be inlined.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    T[] Grow()
    {
        EnsureCapacity(Count + 1);
        return InnerArray;
    }

    void CheckIndex(int index) => ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)Count, nameof(index));

    /// <summary>Includes items added during enumeration.</summary>
    public struct Enumerator(FastList<T> list) : IEnumerator<T>
    {
        int _index = -1;

        public readonly T Current => list.InnerArray[_index];

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext() => ++_index < list.Count;

        public readonly void Reset() => throw new NotSupportedException();

        public readonly void Dispose() { }
    }
}

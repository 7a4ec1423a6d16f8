using System.Collections;

namespace Mirevo.Client.Framework;

/// <summary>A container whose items keep their slot until removed. Reuses the slot that was freed last.</summary>
public class FastBucket<T> : FastEnumerable<T>
{
    T[] _innerArray = new T[8];

    /// <summary>Which slots hold an item.</summary>
    public BitArray arrayAllocation { get; } = new(8);

    public int Count { get; private set; }

    /// <summary>Slots from here on haven't been used since the last clear.</summary>
    public int PeakCount { get; private set; }

    /// <summary>All free slots below the peak. The next one to use is on top.</summary>
    public FastStack<int> OpenSlots { get; } = new();

    internal int Capacity => _innerArray.Length;

    public T this[int index]
    {
        get => arrayAllocation[index] ? _innerArray[index] : throw new IndexOutOfRangeException($"Slot {index} is empty.");
        set => _innerArray[index] = value;
    }

    /// <returns>The item's slot.</returns>
    public int Add(T item)
    {
        var index = OpenSlots.Count > 0 ? OpenSlots.Pop() : PeakCount++;
        _AddAt(item, index);
        return index;
    }

    /// <summary>Fills a slot. The caller must make sure that it is free and not in <see cref="OpenSlots"/>.</summary>
    public void _AddAt(T item, int index)
    {
        CheckCapacity(index + 1);
        arrayAllocation[index] = true;
        _innerArray[index] = item;
        Count++;
    }

    /// <summary>Replaces the item of an occupied slot.</summary>
    public void InsertAt(T item, int index)
    {
        if (index < arrayAllocation.Length && arrayAllocation[index])
        {
            _innerArray[index] = item;
            return;
        }
        if (index < PeakCount)
        {
            TakeOpenSlot(index);
        }
        else
        {
            for (; PeakCount < index; PeakCount++)
                OpenSlots.Push(PeakCount);
            PeakCount++;
        }
        _AddAt(item, index);
    }

    /// <summary>Only checks the first slot with equal content, even if that slot is free.</summary>
    public bool Remove(T item)
    {
        var index = Array.IndexOf(_innerArray, item);
        if (index < 0 || !arrayAllocation[index])
            return false;
        RemoveAt(index);
        return true;
    }

    /// <param name="index">An occupied slot.</param>
    public void RemoveAt(int index)
    {
        OpenSlots.Push(index);
        arrayAllocation[index] = false;
        _innerArray[index] = default!;
        Count--;
    }

    public bool SafeRemoveAt(int index, T item)
    {
        if (!ContainsAt(index, item))
            return false;
        RemoveAt(index);
        return true;
    }

    public bool ContainsAt(int index, T item) =>
        (uint)index < (uint)PeakCount && arrayAllocation[index] && EqualityComparer<T>.Default.Equals(_innerArray[index], item);

    public void Clear()
    {
        Array.Clear(_innerArray);
        FastClear();
    }

    /// <summary>Keeps the contents of the slots.</summary>
    public void FastClear()
    {
        arrayAllocation.SetAll(false);
        OpenSlots.FastClear();
        PeakCount = Count = 0;
    }

    public void Enumerate(FastList<T> output)
    {
        output.Clear();
        for (var i = 0; i < PeakCount; i++)
            if (arrayAllocation[i])
                output.Add(_innerArray[i]);
    }

    /// <summary>Grows before the last slot is used, so there is always a spare one.</summary>
    void CheckCapacity(int minimum)
    {
        if (_innerArray.Length > minimum)
            return;
        Array.Resize(ref _innerArray, Math.Max(_innerArray.Length * 2, minimum));
        arrayAllocation.Length = _innerArray.Length;
    }

    void TakeOpenSlot(int index)
    {
        var at = Array.IndexOf(OpenSlots.innerArray, index, 0, OpenSlots.Count);
        Array.Copy(OpenSlots.innerArray, at + 1, OpenSlots.innerArray, at, OpenSlots.Count - at - 1);
        OpenSlots.Count--;
    }
}

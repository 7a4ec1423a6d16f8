namespace Mirevo.Client.Framework;

/// <summary>
/// Keeps its items sorted, with fast access to the smallest and largest. Space freed at the front is reused
/// before the array grows.
/// </summary>
public class FastSorter<T>
{
    const int defaultCapacity = 4;

    T[] _innerArray = new T[defaultCapacity];

    /// <summary>Slot of the smallest item.</summary>
    int _offset;

    public FastSorter() : this(CompareWithIComparable) { }

    public FastSorter(SortCompare<T> comparer) => Comparer = comparer;

    /// <summary>Returns a negative number if the source comes first.</summary>
    public delegate int SortCompare<CompareT>(CompareT source, CompareT other);

    /// <summary>The items' own comparison.</summary>
    public static readonly SortCompare<T> CompareWithIComparable =
        (source, other) => source is IComparable<T> own ? own.CompareTo(other) : ((IComparable)source!).CompareTo(other);

    public SortCompare<T> Comparer;

    public int Count { get; private set; }

    internal int Capacity => _innerArray.Length;

    /// <summary>An item equal to others is added after one of them, not necessarily the last.</summary>
    public void Add(T item)
    {
        var place = FindPlace(item);
        Insert(item, place);
        Count++;
    }

    public T PopMin()
    {
        var item = PeekMin();
        _innerArray[_offset++] = default!;
        Shrink();
        return item;
    }

    public T PeekMin()
    {
        ThrowIfEmpty();
        return _innerArray[_offset];
    }

    public T PopMax()
    {
        var item = PeekMax();
        _innerArray[_offset + Count - 1] = default!;
        Shrink();
        return item;
    }

    public T PeekMax()
    {
        ThrowIfEmpty();
        return _innerArray[_offset + Count - 1];
    }

    /// <param name="fast">Keeps the contents of the slots.</param>
    public void Clear(bool fast = false)
    {
        if (!fast)
            Array.Clear(_innerArray, _offset, Count);
        Count = _offset = 0;
    }

    int FindPlace(T item)
    {
        var (min, max) = (0, Count);
        while (min < max)
        {
            var split = min + (max - min) / 2;
            var order = Comparer(item, _innerArray[_offset + split]);
            if (order == 0)
                return split + 1;
            if (order < 0)
                max = split;
            else
                min = split + 1;
        }
        return min;
    }

    void Insert(T item, int place)
    {
        var isFullBehind = _offset + Count >= _innerArray.Length;
        if (isFullBehind && _offset == 0)
            Array.Resize(ref _innerArray, _innerArray.Length * 2);

        if (_offset > 0 && (isFullBehind || place + 1 <= Count - place))
        {
            Array.Copy(_innerArray, _offset, _innerArray, _offset - 1, place);
            _offset--;
        }
        else
        {
            Array.Copy(_innerArray, _offset + place, _innerArray, _offset + place + 1, Count - place);
        }
        _innerArray[_offset + place] = item;
    }

    void Shrink()
    {
        if (--Count == 0)
            _offset = 0;
    }

    void ThrowIfEmpty()
    {
        if (Count == 0)
            throw new InvalidOperationException("The sorter is empty.");
    }
}

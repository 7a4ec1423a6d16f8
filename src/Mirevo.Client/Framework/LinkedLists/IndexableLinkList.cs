using System.Collections;

namespace Mirevo.Client.Framework;

/// <summary>
/// An array whose items know their slot: they are found and removed at once and walked in the order in which they came. All slots form
/// one ring: the live ones from the start up to the end, the free ones from the end on.
/// </summary>
public class IndexableLinkList<T> : IEnumerable<T> where T : class, IIndexable
{
    const int DefaultCapicity = 8;

    LinkedData[] _dataAry;
    int _startIndex;

    /// <summary>Always a free slot.</summary>
    int _endIndex;

    /// <summary>Number of running loops.</summary>
    int _lockDepth;

    public IndexableLinkList(int capicity = DefaultCapicity)
    {
        _dataAry = new LinkedData[Math.Max(capicity, DefaultCapicity)];
        LinkInOrder(0);
    }

    public bool Empty => _startIndex == _endIndex;

    public bool CanRemove => _lockDepth == 0;

    /// <summary>The oldest item in the list.</summary>
    public T? First => _dataAry[_startIndex].Data;

    public T? this[int index] => (uint)index < (uint)_dataAry.Length ? _dataAry[index].Data : null;

    internal int Capicity => _dataAry.Length;

    /// <param name="index">The slot to use, or -1 for the next free one. In both cases it comes last in a loop.</param>
    public bool Add(T? data, int index = -1)
    {
        if (data == null)
            return Fail("Add Fail!");
        if (index == -1 || index == _endIndex)
            return Append(data);
        if (index < 0)
            return Fail("Add Fail!");
        if (index >= _dataAry.Length)
            EnsureCapicity(Math.Max(index + 1, _dataAry.Length * 2));
        if (_dataAry[index].Data != null)
            return Fail("Add Fail!");

        Store(data, index);
        var wasEmpty = Empty;
        MoveBeforeEnd(index);
        if (wasEmpty)
            _startIndex = index;
        return true;
    }

    /// <param name="t">An item of this list.</param>
    public bool Remove(T? t) => t == null || t.Index == -1 ? Fail("Remove Fail!") : RemoveAt(t.Index);

    /// <param name="resetLink">Also restores the original order of the slots.</param>
    public bool Clear(bool resetLink = false)
    {
        if (!CanRemove)
            return false;
        for (var i = _startIndex; i != _endIndex; i = _dataAry[i].NextIndex)
            Vacate(i);
        _startIndex = _endIndex = 0;
        if (resetLink)
            LinkInOrder(0);
        return true;
    }

    /// <summary>Checks each item that was in the list at the start exactly once.</summary>
    public bool RemoveWhere(Predicate<T> predicate)
    {
        if (!CanRemove)
            return Fail("Can't Remove !");
        if (Empty)
            return true;
        var last = _dataAry[_endIndex].PrevIndex; // the end moves with each removal
        for (int i = _startIndex, next; ; i = next)
        {
            next = _dataAry[i].NextIndex;
            if (predicate(_dataAry[i].Data!))
                RemoveAt(i);
            if (i == last)
                return true;
        }
    }

    public T? GetLast(T? node) => node == null || node.Index == _startIndex ? null : _dataAry[_dataAry[node.Index].PrevIndex].Data;

    public T? GetNext(T? node) => node == null ? null : _dataAry[_dataAry[node.Index].NextIndex].Data;

    /// <summary>Includes items that are added during the loop. Items can't be removed during it.</summary>
    public void Foreach(Action<T> action)
    {
        _lockDepth++;
        try
        {
            for (var i = _startIndex; i != _endIndex; i = _dataAry[i].NextIndex)
                action(_dataAry[i].Data!);
        }
        finally { _lockDepth--; }
    }

    public T? FindFirst(Predicate<T> predicate)
    {
        _lockDepth++;
        try
        {
            for (var i = _startIndex; i != _endIndex; i = _dataAry[i].NextIndex)
                if (predicate(_dataAry[i].Data!))
                    return _dataAry[i].Data;
            return null;
        }
        finally { _lockDepth--; }
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static bool Fail(string warning)
    {
        DebugLogger.LogWarning(warning);
        return false;
    }

    bool Append(T data)
    {
        if (_dataAry[_endIndex].NextIndex == _startIndex)
            EnsureCapicity(_dataAry.Length * 2);
        Store(data, _endIndex);
        _endIndex = _dataAry[_endIndex].NextIndex;
        return true;
    }

    bool RemoveAt(int index)
    {
        if (!CanRemove || this[index] == null)
            return Fail("Remove Fail!");
        Vacate(index);
        if (index == _startIndex)
        {
            _startIndex = _dataAry[index].NextIndex;
        }
        else
        {
            MoveBeforeEnd(index);
            _endIndex = index;
        }
        return true;
    }

    void Store(T data, int index)
    {
        data.Index = index;
        _dataAry[index].Data = data;
    }

    void Vacate(int index)
    {
        _dataAry[index].Data!.Index = -1;
        _dataAry[index].Data = null;
    }

    void MoveBeforeEnd(int index)
    {
        Join(_dataAry[index].PrevIndex, _dataAry[index].NextIndex);
        Join(_dataAry[_endIndex].PrevIndex, index);
        Join(index, _endIndex);
    }

    void Join(int index, int next)
    {
        _dataAry[index].NextIndex = next;
        _dataAry[next].PrevIndex = index;
    }

    void EnsureCapicity(int cap)
    {
        var first = _dataAry.Length;
        var next = _dataAry[_endIndex].NextIndex;
        Array.Resize(ref _dataAry, cap);
        LinkInOrder(first);
        Join(_endIndex, first);
        Join(cap - 1, next);
    }

    /// <summary>Links the slots from this one to the last into a ring.</summary>
    void LinkInOrder(int first)
    {
        for (var i = first; i < _dataAry.Length; i++)
            Join(i, i + 1 < _dataAry.Length ? i + 1 : first);
    }

    struct LinkedData
    {
        public T? Data;
        public int PrevIndex;
        public int NextIndex;
    }

    public struct Enumerator(IndexableLinkList<T> list) : IEnumerator<T>
    {
        int _index = -1;

        public T Current { get; private set; } = null!;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            if (_index == -1)
                _index = list._startIndex;
            else if (_index != list._endIndex)
                _index = list._dataAry[_index].NextIndex;
            Current = _index == list._endIndex ? null! : list._dataAry[_index].Data!;
            return _index != list._endIndex;
        }

        public void Reset() => this = new(list);

        public readonly void Dispose() { }
    }
}

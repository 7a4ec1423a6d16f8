namespace Mirevo.Client.Framework;

/// <summary>A list with cheap inserts and removals at both ends. Freed slots keep their old contents.</summary>
public class RingBuffer<T>
{
    T[] _buffer = new T[64];

    /// <summary>Slot of the first element.</summary>
    int _startOffset;

    public int Count { get; private set; }

    internal int Capacity => _buffer.Length;

    /// <summary>The index isn't checked against the count.</summary>
    public T this[int idx]
    {
        get => _buffer[Slot(idx)];
        set => _buffer[Slot(idx)] = value;
    }

    public void Clear() => Count = _startOffset = 0;

    public void Push(T val) => Insert(Count, val);

    /// <returns>The first element, or the default value.</returns>
    public T? Peek() => Count == 0 ? default : _buffer[_startOffset];

    /// <summary>Drops the first element.</summary>
    public bool Pop()
    {
        if (Count == 0)
            return false;
        RemoveAt(0);
        return true;
    }

    /// <summary>Moves the elements on the shorter side.</summary>
    public void Insert(int idx, T val)
    {
        if (Count == _buffer.Length)
            Grow();
        idx = Math.Clamp(idx, 0, Count);
        Count++;
        if (idx < Count / 2)
        {
            _startOffset = Slot(_buffer.Length - 1);
            for (var i = 0; i < idx; i++)
                this[i] = this[i + 1];
        }
        else
        {
            for (var i = Count - 1; i > idx; i--)
                this[i] = this[i - 1];
        }
        this[idx] = val;
    }

    public void RemoveAt(int idx)
    {
        if ((uint)idx >= (uint)Count)
            return;
        if (idx < Count / 2 || idx == 0)
        {
            for (var i = idx; i > 0; i--)
                this[i] = this[i - 1];
            _startOffset = Slot(1);
        }
        else
        {
            for (var i = idx; i < Count - 1; i++)
                this[i] = this[i + 1];
        }
        Count--;
    }

    int Slot(int idx)
    {
        var slot = _startOffset + idx;
        return slot < _buffer.Length ? slot : slot - _buffer.Length;
    }

    void Grow()
    {
        var grown = new T[_buffer.Length * 2];
        var straight = _buffer.Length - _startOffset;
        Array.Copy(_buffer, _startOffset, grown, 0, straight);
        Array.Copy(_buffer, 0, grown, straight, _startOffset);
        _buffer = grown;
        _startOffset = 0;
    }
}

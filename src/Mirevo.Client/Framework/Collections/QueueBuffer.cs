namespace Mirevo.Client.Framework;

/// <summary>A byte queue in a single array, which only grows on request.</summary>
public class QueueBuffer(int bufferLen)
{
    byte[] _bytes = new byte[bufferLen];
    int _startOffset;
    int _endOffset;

    /// <summary>The storage is being read, so unread bytes must not be moved or dropped.</summary>
    public bool LockRead { get; set; }

    public byte[] Bytes => _bytes;

    /// <summary>First unread byte.</summary>
    public int StartOffset => _startOffset;

    /// <summary>Just behind the last written byte.</summary>
    public int EndOffset => _endOffset;

    public int Length => _endOffset - _startOffset;

    /// <summary>Room behind the written bytes.</summary>
    public int LeftLength => _bytes.Length - _endOffset;

    public bool Empty => _startOffset == _endOffset;

    public int Capicity
    {
        get => _bytes.Length;
        set => Array.Resize(ref _bytes, value);
    }

    public byte this[int index] => _bytes[_startOffset + index];

    public void EnsureCapicity(int capacity)
    {
        if (_bytes.Length < capacity)
            Capicity = capacity;
    }

    /// <summary>Moves unread bytes to the front. Returns false while locked.</summary>
    public bool AdjustOffset()
    {
        if (_startOffset == 0)
            return true;
        if (LockRead)
            return false;
        Buffer.BlockCopy(_bytes, _startOffset, _bytes, 0, Length);
        (_startOffset, _endOffset) = (0, Length);
        return true;
    }

    public void Clear() => _startOffset = _endOffset = 0;

    public bool Enqueue(byte[] bytes) => Enqueue(bytes, 0, bytes.Length);

    public bool Enqueue(byte[] bytes, int offset, int length)
    {
        if (LeftLength < length)
            AdjustOffset();
        if (LeftLength < length)
            return false;
        Buffer.BlockCopy(bytes, offset, _bytes, _endOffset, length);
        _endOffset += length;
        return true;
    }

    /// <summary>Adds bytes that the caller has already written at <see cref="EndOffset"/>.</summary>
    public bool Enqueue(int length)
    {
        if (LeftLength < length)
            return false;
        _endOffset += length;
        return true;
    }

    /// <summary>Drops unread bytes.</summary>
    public bool Dequeue(int length)
    {
        if (LockRead || Length < length)
            return false;
        _startOffset += length;
        return true;
    }

    public bool Dequeue(byte[]? bytes, int offset, int length)
    {
        if (bytes == null || bytes.Length < offset + length || Length < length)
            return false;
        Buffer.BlockCopy(_bytes, _startOffset, bytes, offset, length);
        _startOffset += length;
        return true;
    }
}

using System.Buffers.Binary;

namespace Mirevo.BattleCore;

/// <summary>Builds one message between a match and its clients: a format number, the content, and a check sum over both.</summary>
sealed class WireWriter
{
    internal const byte Format = 1;
    internal const int CheckLength = 4;

    byte[] _buffer = new byte[1024];

    public WireWriter() => Clear();

    public int Length { get; private set; }

    public void Clear()
    {
        Length = 0;
        Put(Format);
    }

    /// <summary>Takes back what was written after a length.</summary>
    public void CutTo(int length) => Length = length;

    public void Put(byte value) => Room(1)[0] = value;

    public void Put(bool value) => Put((byte)(value ? 1 : 0));

    /// <summary>Small numbers of either sign take one byte: the sign moves to the lowest bit, then seven bits per byte.</summary>
    public void Put(int value)
    {
        var rest = (uint)(value << 1 ^ value >> 31);
        for (; rest >= 0x80; rest >>= 7)
            Put((byte)(rest | 0x80));
        Put((byte)rest);
    }

    public void Put(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Room(bytes.Length));

    /// <summary>The complete message. The writer can take the next one afterwards.</summary>
    public byte[] Finish()
    {
        var check = WireReader.Check(_buffer.AsSpan(0, Length));
        BinaryPrimitives.WriteUInt32LittleEndian(Room(CheckLength), check);
        var message = _buffer.AsSpan(0, Length).ToArray();
        Clear();
        return message;
    }

    Span<byte> Room(int count)
    {
        if (_buffer.Length - Length < count)
            Array.Resize(ref _buffer, Math.Max(_buffer.Length * 2, Length + count));
        var room = _buffer.AsSpan(Length, count);
        Length += count;
        return room;
    }
}

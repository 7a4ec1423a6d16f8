/*
 * Checks a whole message in the constructor, then hands out its content piece by piece from a
 * position that moves forward only. Each Take call must match the Put call that wrote the value,
 * in the same order, as the bytes carry no types. Pass the reader by ref: a copy would advance a
 * position of its own.
 */
using System.Buffers.Binary;

namespace Mirevo.BattleCore;

/// <summary>Reads what <see cref="WireWriter"/> wrote. Whatever is wrong with it ends in an <see cref="InvalidDataException"/>.</summary>
ref struct WireReader
{
    readonly ReadOnlySpan<byte> _content;
    int _position;

    public WireReader(ReadOnlySpan<byte> message)
    {
        // Leaves at least the format byte, so message[0] exists. Five bytes are a valid message
        // without content.
        if (message.Length <= WireWriter.CheckLength)
            throw Fault("too short");
        if (message[0] != WireWriter.Format)
            throw Fault($"format {message[0]} where this program reads {WireWriter.Format}");
        _content = message[..^WireWriter.CheckLength];
        var check = BinaryPrimitives.ReadUInt32LittleEndian(message[^WireWriter.CheckLength..]);
        if (check != Check(_content))
            throw Fault("check sum does not match");
        _position = 1;
    }

    public readonly bool AtEnd => _position == _content.Length;

    public static uint Check(ReadOnlySpan<byte> bytes)
    {
        var hash = FightLog.Hash(bytes);
        // Folds the upper half of the hash into the lower, so that both count in the 32 bits kept.
        return (uint)(hash ^ hash >> 32);
    }

    public static InvalidDataException Fault(string what) => new($"Battle message is damaged: {what}.");

    public byte TakeByte() => _position < _content.Length ? _content[_position++] : throw Fault("cut off");

    public bool TakeFlag() => TakeByte() switch { 0 => false, 1 => true, var value => throw Fault($"flag {value}") };

    public int Take()
    {
        uint value = 0;
        // At most five bytes of seven bits, lowest first. Bytes D8 04 give 600, whose lowest bit
        // is clear, hence 300; 5 gives -3.
        for (var shift = 0; shift < 35; shift += 7)
        {
            var part = TakeByte();
            value |= (uint)(part & 0x7F) << shift;
            if (part < 0x80)
                return (int)(value >> 1) ^ -(int)(value & 1);
        }
        throw Fault("number too long");
    }

    /// <summary>A number that says how many or which, from 0 to the given one.</summary>
    public int Take(int most) =>
        Take() is var value && value >= 0 && value <= most ? value : throw Fault($"{value} where {most} is the most");

    public ReadOnlySpan<byte> TakeBytes(int count)
    {
        // Compared with what is left, because adding count to the position could overflow.
        if (count < 0 || count > _content.Length - _position)
            throw Fault("cut off");
        _position += count;
        return _content.Slice(_position - count, count);
    }

    public ReadOnlySpan<byte> TakeRest() => TakeBytes(_content.Length - _position);
}

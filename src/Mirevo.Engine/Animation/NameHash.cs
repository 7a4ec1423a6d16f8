namespace Mirevo.Engine;

/// <summary>
/// A state or parameter of an animator by the number of its name. A text becomes one by itself, and so does a number that was
/// kept. 0 stands for the first state, −1 for none; no name has either.
/// </summary>
public readonly record struct NameHash(int Value)
{
    const uint Polynomial = 0xEDB88320;

    public static readonly NameHash First = new(0), None = new(-1);

    public static implicit operator NameHash(string name) => new(Crc(name));
    public static implicit operator NameHash(int value) => new(value);
    public static implicit operator int(NameHash hash) => hash.Value;

    static int Crc(string name)
    {
        var crc = uint.MaxValue;
        foreach (var letter in name)
        {
            crc ^= letter;
            for (var bit = 0; bit < 8; bit++)
                crc = (crc & 1) != 0 ? crc >> 1 ^ Polynomial : crc >> 1;
        }
        return (int)~crc is var value and not (0 or -1) ? value : 1;
    }
}

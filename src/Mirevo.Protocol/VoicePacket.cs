namespace Mirevo.Protocol;

/// <summary>
/// Up to 20 ms of speech on the way through the server: who speaks, one bit for each room, the samples. Speakers show their ticket,
/// which nobody else gets to see: the server passes on their number. Without samples it only asks whether the ticket is known.
/// </summary>
public static class VoicePacket
{
    /// <summary>Samples a second, 16 bits each.</summary>
    public const int Rate = 16000;
    public const int MostSamples = Rate / 50;

    /// <summary>Where the rooms stand, behind who speaks.</summary>
    public const int RoomsAt = 16;
    public const int HeadLength = RoomsAt + 1;
    public const int Longest = HeadLength + MostSamples * sizeof(short);

    public static bool IsWhole(int length) => length is >= HeadLength and <= Longest && (length - HeadLength) % sizeof(short) == 0;
}

using System.Net;

namespace Mirevo.LocalServer.Voices;

/// <summary>Somebody who can talk and listen.</summary>
/// <param name="number">By which the others know who speaks.</param>
sealed class VoiceMember(string id, uint number, Guid ticket)
{
    /// <summary>Twenty milliseconds each, and some that were held up.</summary>
    const int MostPackets = 60;

    readonly string?[] rooms = new string?[4];
    long second;
    int packets;

    public string Id => id;
    public uint Number => number;

    /// <summary>Opens the way for what the player says. Only the player knows it.</summary>
    public Guid Ticket => ticket;

    /// <summary>Null until the player has said something, if only that somebody is there.</summary>
    public IPEndPoint? Address { get; set; }

    /// <summary>The room of each kind.</summary>
    public string? this[VoiceKind kind] { get => rooms[(int)kind]; set => rooms[(int)kind] = value; }

    /// <summary>One bit for each kind of which both are in the same room.</summary>
    public int Shares(VoiceMember other)
    {
        var shared = 0;
        for (var kind = 0; kind < rooms.Length; kind++)
            if (rooms[kind] is { } room && room == other.rooms[kind])
                shared |= 1 << kind;
        return shared;
    }

    /// <param name="now">In seconds.</param>
    public bool MaySend(long now)
    {
        if (now != second)
            (second, packets) = (now, 0);
        return ++packets <= MostPackets;
    }
}

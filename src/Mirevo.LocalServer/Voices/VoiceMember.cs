using System.Net;

namespace Mirevo.LocalServer.Voices;

/// <summary>Somebody who can talk and listen.</summary>
/// <param name="number">By which the others know who speaks.</param>
sealed class VoiceMember(string id, uint number, Guid ticket)
{
    /// <summary>Twenty milliseconds each, and some that were held up.</summary>
    const int MostPackets = 60;

    readonly string?[] _rooms = new string?[4];
    long _second;
    int _packets;

    public string Id => id;
    public uint Number => number;

    /// <summary>Opens the way for what the player says. Only the player knows it.</summary>
    public Guid Ticket => ticket;

    /// <summary>Null until the player has said something, if only that somebody is there.</summary>
    public IPEndPoint? Address { get; set; }

    /// <summary>The room of each kind.</summary>
    public string? this[VoiceKind kind] { get => _rooms[(int)kind]; set => _rooms[(int)kind] = value; }

    /// <summary>One bit for each kind of which both are in the same room.</summary>
    public int Shares(VoiceMember other)
    {
        var shared = 0;
        for (var kind = 0; kind < _rooms.Length; kind++)
            if (_rooms[kind] is { } room && room == other._rooms[kind])
                shared |= 1 << kind;
        return shared;
    }

    /// <param name="now">In seconds.</param>
    public bool MaySend(long now)
    {
        if (now != _second)
            (_second, _packets) = (now, 0);
        return ++_packets <= MostPackets;
    }
}

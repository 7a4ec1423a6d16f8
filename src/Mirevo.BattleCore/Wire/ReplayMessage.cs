namespace Mirevo.BattleCore;

/// <summary>The log of one fight on its way to a client, and from its core to its replay engine.</summary>
public static class ReplayMessage
{
    public static byte[] Write(int round, int player, ReadOnlySpan<byte> log)
    {
        var writer = new WireWriter();
        writer.Put((byte)ServerMessageKind.Replay);
        writer.Put(round);
        writer.Put(player);
        writer.Put(log);
        return writer.Finish();
    }

    /// <exception cref="InvalidDataException">The message or the log in it is damaged.</exception>
    public static FightLogReader ReadLog(ReadOnlySpan<byte> message)
    {
        var reader = new WireReader(message);
        if (reader.TakeByte() != (byte)ServerMessageKind.Replay)
            throw WireReader.Fault("no fight log");
        reader.Take();
        reader.Take(ClientRequest.MostPlayers);
        return new(reader.TakeRest());
    }
}

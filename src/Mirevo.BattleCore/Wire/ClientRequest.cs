namespace Mirevo.BattleCore;

enum RequestKind : byte
{
    /// <summary>A client is there and needs the whole match.</summary>
    Join = 1,

    /// <summary>The client has loaded the match.</summary>
    Ready = 2,

    /// <summary>Wants the log of a player's fight in the round that the command's A names.</summary>
    Replay = 3,

    Command = 4,
}

/// <summary>One wish of a client. Which player it is for counts only where one client plays several.</summary>
readonly record struct ClientRequest(RequestKind Kind, int Player = 0, Command Command = default)
{
    public const int MostPlayers = 255;
    const int MostInList = 64;
    public const int MostInMessage = 256;

    public void Write(WireWriter to)
    {
        to.Put((byte)Kind);
        to.Put(Player);
        if (Kind == RequestKind.Replay)
            to.Put(Command.A);
        if (Kind != RequestKind.Command)
            return;

        to.Put((byte)Command.Kind);
        to.Put(Command.A);
        to.Put(Command.B);
        to.Put(Command.C);
        to.Put(Command.D);
        to.Put(Command.List?.Length ?? 0);
        foreach (var item in Command.List ?? [])
            to.Put(item);
    }

    public static ClientRequest Read(ref WireReader from)
    {
        var kind = (RequestKind)from.TakeByte();
        var player = from.Take(MostPlayers);
        switch (kind)
        {
            case RequestKind.Join or RequestKind.Ready:
                return new(kind, player);
            case RequestKind.Replay:
                return new(kind, player, new Command(CommandKind.None, from.Take()));
            case RequestKind.Command:
                var command = new Command((CommandKind)from.TakeByte(), from.Take(), from.Take(), from.Take(), from.Take());
                var list = new int[from.Take(MostInList)];
                for (var i = 0; i < list.Length; i++)
                    list[i] = from.Take();
                return new(kind, player, list.Length == 0 ? command : command with { List = list });
            default:
                throw WireReader.Fault($"request {(int)kind}");
        }
    }

    /// <summary>All requests of one message, read before any is carried out.</summary>
    public static List<ClientRequest> ReadAll(ReadOnlySpan<byte> message)
    {
        var reader = new WireReader(message);
        var requests = new List<ClientRequest>();
        while (!reader.AtEnd)
        {
            requests.Add(Read(ref reader));
            if (requests.Count > MostInMessage)
                throw WireReader.Fault("more requests than a person has");
        }
        return requests;
    }
}

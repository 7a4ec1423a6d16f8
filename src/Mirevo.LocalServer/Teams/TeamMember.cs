namespace Mirevo.LocalServer.Teams;

/// <summary>Somebody in a team, and the seat when the team is a custom room.</summary>
/// <param name="id">Computer players of a room have ids that begin with "AI"; friends of the cast have their own.</param>
sealed class TeamMember(string id, Account? account, CastMember? cast)
{
    const int MostLines = 50;

    readonly Queue<CSNtfTeamMsg> _heard = [];
    long _lastLine;

    public string Id => id;

    /// <summary>Null for computer players.</summary>
    public Account? Account => account;

    public CastMember? Cast => cast;

    /// <summary>Empty for the nameless computer players of a room.</summary>
    public string Name => cast?.Name ?? account?.Save.UsrName ?? "";

    public bool IsAi => id.StartsWith("AI", StringComparison.Ordinal);

    public bool IsReady { get; set; }

    /// <summary>Has had time to look around in a full room, and to leave it.</summary>
    public bool HasSettled { get; set; }

    public TEAMGROUP Group { get; set; }

    /// <summary>Only players have numbered seats.</summary>
    public uint Slot { get; set; }

    /// <summary>Clients tell the lines of one person apart by their seconds.</summary>
    public long TimeOfLine(long now) => _lastLine = Math.Max(now, _lastLine + 1);

    public void Hear(CSNtfTeamMsg line)
    {
        _heard.Enqueue(line);
        if (_heard.Count > MostLines)
            _heard.Dequeue();
        account?.NotifyChat(CSMsgID.NtfTeamMsg, line);
    }

    /// <summary>For whoever has started the program again. Others know these lines, and their programs drop them.</summary>
    public void HearAgain()
    {
        foreach (var line in _heard)
            account?.NotifyChat(CSMsgID.NtfTeamMsg, line);
    }

    public bool IsAt(TEAMGROUP group, uint slot) => Group == group && Slot == slot;

    public CSDTTeamSlotPlayer Describe() => new()
    {
        Id = id,
        IsAI = IsAi,
        Group = Group,
        Slot = Slot,
        UsrName = cast?.Name ?? "",
        Lvl = cast?.Level ?? 0,
        Country = cast?.Country ?? "",
        Province = cast?.Province ?? 0,
    };
}

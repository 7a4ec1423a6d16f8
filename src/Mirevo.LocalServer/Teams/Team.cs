namespace Mirevo.LocalServer.Teams;

/// <summary>Players who start matches together. In the custom mode it is a room with seats and settings.</summary>
sealed class Team(uint id, PVPMODE mode, TeamOPSetting? setting)
{
    public uint Id => id;

    /// <summary>Name of the room in which its members talk.</summary>
    public string VoiceId { get; } = $"team{id}";

    public PVPMODE Mode { get; private set; } = mode;

    public TeamOPSetting Setting { get; set; } = setting ?? new();

    public List<TeamMember> Members { get; } = [];

    public string Captain { get; set; } = "";

    /// <summary>Who may come in without the password.</summary>
    public HashSet<string> Invited { get; } = [];

    /// <summary>Whom the captain has put out, and hasn't invited since.</summary>
    readonly HashSet<string> _putOut = [];

    /// <summary>How clients call a new room in which nobody has written a name.</summary>
    const string EnglishName = "{0}'s room", ChineseName = "{0}的房间";

    /// <summary>What each member has staked on the next match of a room with a bounty.</summary>
    public Dictionary<string, int> Stakes { get; } = [];

    /// <summary>Whether the players stake something.</summary>
    public bool HasStakes => Setting.Bounty is { CurrencyId: not 0, CurrencyMax: > 0 };

    /// <summary>How much was said in the team's chat.</summary>
    public int Lines { get; set; }

    public bool IsRoom => Mode == PVPMODE.Custom;

    /// <summary>Players' maps are for people: they give prizes.</summary>
    public bool HasComputerPlayers => IsRoom && Setting.Workshop is not { MapId: not 0 };

    /// <summary>A room of the cast. It stays when the last player leaves.</summary>
    public bool IsHosted => IsRoom && Find(Captain)?.Cast != null;

    /// <summary>Who plays when the captain starts a match, by seat.</summary>
    public IEnumerable<TeamMember> Players =>
        Members.Where(member => member.Group == TEAMGROUP.TypeCompetotpr).OrderBy(member => member.Slot);

    /// <summary>Referees and observers.</summary>
    public IEnumerable<TeamMember> Onlookers => Members.Where(member => member.Group != TEAMGROUP.TypeCompetotpr);

    public bool IsReady => Players.All(member => member.IsReady || member.Id == Captain);

    public IEnumerable<Account> People => Members.Select(member => member.Account).OfType<Account>();

    /// <summary>Whoever is put out, or blocked by the captain, can't simply come back.</summary>
    public bool Refuses(Account account) =>
        _putOut.Contains(account.Id) || Find(Captain)?.Account?.Save.Blocked.ContainsKey(account.Id) == true;

    /// <summary>In a room the captain can keep that right.</summary>
    public bool MayInvite(Account member) => !IsRoom || Setting.InviteAuthority != 0 || member.Id == Captain;

    /// <param name="host">Only the captain can forgive somebody who was put out.</param>
    public void Invite(Account guest, Account host)
    {
        Invited.Add(guest.Id);
        if (host.Id == Captain)
            _putOut.Remove(guest.Id);
    }

    public TeamMember? Find(string id) => Members.FirstOrDefault(member => member.Id == id);

    public uint FirstFreeSlot()
    {
        var slot = 0u;
        while (Members.Any(member => member.IsAt(TEAMGROUP.TypeCompetotpr, slot)))
            slot++;
        return slot;
    }

    /// <summary>Only a room has computer players and people who don't play.</summary>
    public void Switch(PVPMODE mode, TeamOPSetting setting)
    {
        (Mode, Setting) = (mode, setting);
        Stakes.Clear();
        if (!HasComputerPlayers)
            Members.RemoveAll(member => member.IsAi);
        if (IsRoom)
            return;
        foreach (var member in Onlookers.ToList())
            (member.Slot, member.Group) = (FirstFreeSlot(), TEAMGROUP.TypeCompetotpr);
    }

    /// <summary>Somebody else is captain now, and a room that bears the captain's name gets the new one.</summary>
    public void HandOver(TeamMember captain, TeamMember next)
    {
        Captain = next.Id;
        if (!IsRoom || Setting.Name != EnglishName.Replace("{0}", captain.Name) && Setting.Name != ChineseName.Replace("{0}", captain.Name))
            return;
        Setting.Name = (next.Account is { ReadsChinese: true } ? ChineseName : EnglishName).Replace("{0}", next.Name);
        Notify(CSMsgID.NtfTeamOp,
            new CSNtfTeamOP { OP = new TeamOP { Type = TEAMOP.ChangeName, PID = next.Id, ChangeName = new() { Name = Setting.Name } } });
    }

    public void KickOff(TeamMember member)
    {
        Notify(CSMsgID.NtfKickoffTeamPlayer,
            new CSNtfKickOffTeamPlayer { TeamId = Id, KickId = member.Id, IsAI = member.IsAi, Slot = member.Slot });
        Members.Remove(member);
        Stakes.Remove(member.Id);
        Invited.Remove(member.Id);
        if (!member.IsAi)
            _putOut.Add(member.Id);
    }

    public void SetReady(string id, bool isReady)
    {
        if (Find(id) is not { } member)
            return;
        member.IsReady = isReady;
        Notify(CSMsgID.NtfTeamReady, new CSNtfTeamReady { Id = id, IsReady = isReady });
    }

    /// <summary>
    /// Something else is to be played, or a match has begun: who was ready for the last isn't for the next, and clients have forgotten it.
    /// The cast never has to think, unless it still plays, and stakes at once.
    /// </summary>
    public void AskAgain()
    {
        foreach (var member in Members.Where(member => !member.IsAi).ToList())
            SetReady(member.Id, member is { Cast: not null, IsReady: true } || member.Id == Captain);
        this.StakeForCast();
    }

    /// <summary>Clients open or leave the room.</summary>
    public void TellMode() =>
        Notify(CSMsgID.NtfSetTeamMode,
            new CSNtfSetTeamMode { Mode = Mode, Setting = Setting, SlotPlayers = { Members.Select(member => member.Describe()) } });

    public void Notify(CSMsgID id, IMessage message)
    {
        foreach (var account in People)
            account.Notify(id, message);
    }
}

namespace Mirevo.LocalServer.Teams;

/// <summary>Invitations from player to player. Nobody's screen is filled with them, and each can be refused once.</summary>
sealed class Invitations(TimeProvider clock)
{
    const int SecondsBetween = 5;

    /// <summary>By place and guest.</summary>
    readonly Pauses pauses = new(clock, SecondsBetween);

    readonly HashSet<(string Host, string Guest)> open = [];

    /// <param name="place">Where it leads: whoever else invites there has to wait, too.</param>
    public void Send(Account host, Account guest, string place, CSMsgID id, IMessage invitation)
    {
        if (guest.Lobby == null || guest.Save.Blocked.ContainsKey(host.Id)
            || !pauses.TryBegin($"{place}>{guest.Id}", CHATTYPE.Invite, out _))
            return;
        open.Add((host.Id, guest.Id));
        guest.Notify(id, invitation);
    }

    /// <summary>Tells the host, who must have invited this guest.</summary>
    public void Refuse(Account guest, Account? host, CSMsgID id, bool notReceive)
    {
        if (host != null && open.Remove((host.Id, guest.Id)) && !host.Save.Blocked.ContainsKey(guest.Id))
            host.Notify(id, new CSNtfRejectJoinTeam { Id = guest.Id, NotReceive = notReceive });
    }
}

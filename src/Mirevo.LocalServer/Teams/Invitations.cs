namespace Mirevo.LocalServer.Teams;

/// <summary>Invitations from player to player. Nobody's screen is filled with them, and each can be refused once.</summary>
/// <remarks>
/// The program of somebody who has refused drops the next invitations of the same host, to whatever it may be, until the player logs in
/// again.
/// </remarks>
sealed class Invitations(Tables tables, TimeProvider clock)
{
    const int SecondsBetween = 5;

    /// <summary>The guest's program counts from the answer to the refusal, which can be late.</summary>
    const int SecondsOnTheWay = 1;

    /// <summary>By place and guest.</summary>
    readonly Pauses _pauses = new(clock, SecondsBetween);

    readonly HashSet<(string Host, string Guest)> _open = [];
    readonly Dictionary<(string Host, string Guest), (Link? Login, long Time)> _refusals = [];

    /// <summary>What the host is told in place of an invitation that couldn't arrive.</summary>
    public RESULT Check(Account host, Account guest) => guest.Lobby == null ? RESULT.PvpCancelByOffline
        : _refusals.TryGetValue((host.Id, guest.Id), out var refusal) && refusal.Login == guest.Lobby && Counts(refusal.Time)
            ? RESULT.RealationStarInvited
        : RESULT.Success;

    /// <summary>Of a host whom the guest has blocked it doesn't arrive, and nobody hears so.</summary>
    /// <param name="place">Where it leads: whoever else invites there has to wait, too.</param>
    public void Send(Account host, Account guest, string place, CSMsgID id, IMessage invitation)
    {
        if (guest.Lobby == null || guest.Save.Blocked.ContainsKey(host.Id)
            || !_pauses.TryBegin($"{place}>{guest.Id}", CHATTYPE.Invite, out _))
            return;
        _open.Add((host.Id, guest.Id));
        guest.Notify(id, invitation);
    }

    /// <summary>Tells the host, who must have invited this guest.</summary>
    public void Refuse(Account guest, Account? host, CSMsgID id, bool notReceive)
    {
        if (host == null || !_open.Remove((host.Id, guest.Id)) || host.Save.Blocked.ContainsKey(guest.Id))
            return;
        foreach (var (pair, (_, time)) in _refusals)
            if (!Counts(time))
                _refusals.Remove(pair);
        _refusals[(host.Id, guest.Id)] = (guest.Lobby, clock.GetTimestamp());
        host.Notify(id, new CSNtfRejectJoinTeam { Id = guest.Id, NotReceive = notReceive });
    }

    bool Counts(long refusal) =>
        clock.GetElapsedTime(refusal).TotalSeconds < tables.Common.NotReceiveInviteInterval + SecondsOnTheWay;
}

namespace Mirevo.LocalServer.Teams;

/// <summary>Invitations from player to player. Nobody's screen is filled with them, and each can be refused once.</summary>
/// <remarks>
/// The program of somebody who has refused drops the next invitations of the same host without a word, until the player logs in again.
/// So the host hears the refusal again, and doesn't wait for an answer that can't come.
/// </remarks>
sealed class Invitations(Tables tables, ServerThread thread, TimeProvider clock)
{
    const int SecondsBetween = 5;

    /// <summary>Until then the host reads that the invitation was sent.</summary>
    static readonly TimeSpan _timeToRead = TimeSpan.FromSeconds(1);

    /// <summary>By place and guest.</summary>
    readonly Pauses _pauses = new(clock, SecondsBetween);

    readonly HashSet<(string Host, string Guest)> _open = [];
    readonly Dictionary<(string Host, string Guest), Refusal> _refusals = [];

    /// <param name="place">Where it leads: whoever else invites there has to wait, too.</param>
    public void Send(Account host, Account guest, string place, CSMsgID id, IMessage invitation)
    {
        if (guest.Lobby == null || guest.Save.Blocked.ContainsKey(host.Id)
            || !_pauses.TryBegin($"{place}>{guest.Id}", CHATTYPE.Invite, out _))
            return;
        if (_refusals.TryGetValue((host.Id, guest.Id), out var refusal) && refusal.Login == guest.Lobby && Counts(refusal))
        {
            TellLater(host, refusal.Id, refusal.Message);
            return;
        }
        _open.Add((host.Id, guest.Id));
        guest.Notify(id, invitation);
    }

    /// <summary>In place of an invitation to a team that the guest couldn't see.</summary>
    public void TellBusy(Account host, Account guest) =>
        TellLater(host, CSMsgID.NtfRejectJoinTeam, new CSNtfRejectJoinTeam { Id = guest.Id });

    /// <summary>Tells the host, who must have invited this guest.</summary>
    public void Refuse(Account guest, Account? host, CSMsgID id, bool notReceive)
    {
        if (host == null || !_open.Remove((host.Id, guest.Id)) || host.Save.Blocked.ContainsKey(guest.Id))
            return;
        foreach (var (pair, refusal) in _refusals)
            if (!Counts(refusal))
                _refusals.Remove(pair);
        var message = new CSNtfRejectJoinTeam { Id = guest.Id, NotReceive = notReceive };
        _refusals[(host.Id, guest.Id)] = new(guest.Lobby, clock.GetTimestamp(), id, message);
        host.Notify(id, message);
    }

    void TellLater(Account host, CSMsgID id, CSNtfRejectJoinTeam message) =>
        thread.PostLater(() => host.Notify(id, message), _timeToRead, clock);

    bool Counts(Refusal refusal) => clock.GetElapsedTime(refusal.Time).TotalSeconds < tables.Common.NotReceiveInviteInterval;

    readonly record struct Refusal(Link? Login, long Time, CSMsgID Id, CSNtfRejectJoinTeam Message);
}

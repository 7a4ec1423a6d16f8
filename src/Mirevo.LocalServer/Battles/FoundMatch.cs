namespace Mirevo.LocalServer.Battles;

/// <summary>A match that begins as soon as everybody in it has said to be there.</summary>
/// <param name="captain">Whose search has found it.</param>
/// <param name="begin">Called once, by the last confirmation.</param>
sealed class FoundMatch(Account captain, IReadOnlyList<Participant> participants, People people, Action begin)
{
    readonly HashSet<int> _confirmed = [];

    public Account Captain => captain;

    public IEnumerable<int> ComputerPlayers => Enumerable.Range(0, participants.Count).Where(seat => participants[seat].Account == null);

    public IEnumerable<string> Cast => participants.Select(participant => participant.Cast?.Id).OfType<string>();

    /// <summary>Who hasn't said to be there.</summary>
    public IEnumerable<Account> Missing =>
        participants.Where((participant, seat) => !_confirmed.Contains(seat)).Select(participant => participant.Account).OfType<Account>();

    /// <summary>Negative for who is not in it.</summary>
    public int SeatOf(Account account) => participants.ToList().FindIndex(participant => participant.Account == account);

    public void Announce(PVPMODE mode)
    {
        var news = new CSNtfMatchSuccess { Mode = mode };
        foreach (var player in Lineup.Describe(participants, people, captain.Save))
            news.Players.Add(player.Index, new PlayerConfirmInfo
            {
                PlayerId = player.Id,
                UserName = player.UsrName,
                HeadPic = player.HeadPic,
                HeadPicFrame = player.CurShowItems.GetValueOrDefault((uint)ITEMTYPE.HeadPicFrame),
                IsRobot = player.IsRobot,
            });
        Notify(CSMsgID.NtfMatchSuccess, news);
    }

    public void Confirm(int seat)
    {
        if (!_confirmed.Add(seat))
            return;
        Notify(CSMsgID.NtfPvpConfirm, new CSNtfPvpConfirm { Index = (uint)seat, Confirm = true });
        if (_confirmed.Count == participants.Count)
            begin();
    }

    /// <summary>Somebody didn't answer, or said no.</summary>
    public void GiveUp() => Notify(CSMsgID.NtfPvp, new CSNtfPvp { Result = RESULT.PvpCancelBySelfUnconfirmed });

    void Notify(CSMsgID id, IMessage message)
    {
        foreach (var participant in participants)
            participant.Account?.Notify(id, message);
    }
}

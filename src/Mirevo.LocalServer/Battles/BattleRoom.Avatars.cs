namespace Mirevo.LocalServer.Battles;

sealed partial class BattleRoom
{
    /// <summary>From the middle of a board to its frame. Before a fight, avatars leave it for their usual place.</summary>
    const float BoardReach = 4.4f;

    /// <summary>Whose boards avatars visit and where they stand, by seat, for those who come later. Belong to the room's thread.</summary>
    readonly Dictionary<int, CSNtfVisitPlayer> _visits = [];
    readonly Dictionary<int, CSNtfPvpUpdateMessengerPos> _walks = [];

    public void Visit(CSNtfVisitPlayer visit)
    {
        _thread.Post(() =>
        {
            GoHome(visit.SrcPlayerIndex);
            if (visit.DestPlayerIndex != visit.SrcPlayerIndex)
                _visits[visit.SrcPlayerIndex] = visit;
        });
        Notify(CSMsgID.NtfVisitPlayer, visit);
    }

    public void Walk(CSNtfPvpUpdateMessengerPos walk)
    {
        _thread.Post(() =>
        {
            if (walk.Pos is { } place && MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Y)) < BoardReach)
                _walks.Remove(walk.PlayerIndex);
            else
                _walks[walk.PlayerIndex] = walk;
        });
        Notify(CSMsgID.NtfPvpUpdateMsgrPos, walk);
    }

    void GoHome(int seat)
    {
        _visits.Remove(seat);
        _walks.Remove(seat);
    }

    void ShowAvatars(Link link)
    {
        foreach (var visit in _visits.Values)
            link.Notify(CSMsgID.NtfVisitPlayer, visit);
        foreach (var walk in _walks.Values)
            link.Notify(CSMsgID.NtfPvpUpdateMsgrPos, walk);
    }
}

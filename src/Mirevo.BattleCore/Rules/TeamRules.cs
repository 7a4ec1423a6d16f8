namespace Mirevo.BattleCore;

/// <summary>What teammates may do for each other: share pieces, pass items, ask for pieces, give up together.</summary>
sealed class TeamRules(MatchRules match)
{
    // Cards count heroes from 1; pieces have ten numbers for each hero.
    const int FirstCard = 1000;
    const int FirstHero = 110000;

    // Round from which each player's team may vote on giving up again.
    readonly int[] _nextVotes = new int[match.Setup.Seats.Count];

    MatchState State => match.State;

    public PlayerState? MateOf(PlayerState player) =>
        Array.Find(State.Players, other => other != player && other.Team == player.Team && !other.IsDead);

    /// <summary>The player has left, and so has a teammate who isn't a computer player.</summary>
    public bool IsAbandoned(PlayerState player) => player.HasLeft
        && State.Players.All(other => other.Team != player.Team || other.HasLeft || match.Setup.Seats[other.Index].IsBot);

    /// <summary>Shows a piece in a share slot, in place of what is there; its copy fights for the teammate.</summary>
    /// <param name="holder">Whose slot it is: the owner's, or the teammate's who takes what is shown.</param>
    public bool Share(PlayerState owner, int handle, PlayerState holder, int slot)
    {
        if (!match.Mode.CanSharePieces || !match.CanTouchBoard || MateOf(owner) is not { } mate)
            return false;
        if (slot < 0 || slot >= holder.ShareSlots.Length || IsShared(handle))
            return false;

        var piece = owner.Find(handle, out var from);
        if (piece is null or { IsShadow: true })
            return false;
        if (from.Area == Area.Shop && holder != owner)
            return false; // nobody spends a teammate's gold
        var cell = match.Pieces.FreeBoardCell(mate, piece.Id);
        if (cell == Cell.None)
            return false;
        if (from.Area == Area.Shop)
        {
            if (!match.Shops.Buy(owner, handle, Cell.None, byComputer: false) || owner.Find(handle, out _) is null)
                return false;
        }

        if (holder.ShareSlots[slot].SourceHandle != 0)
            Free(holder, slot);
        var shadow = new Piece(piece.Id, match.NextHandle()) { IsShadow = true };
        match.Pieces.Put(mate, shadow, cell);
        holder.ShareSlots[slot] = new ShareSlot(handle, shadow.Handle);
        return true;
    }

    /// <summary>Ends a share.</summary>
    /// <param name="handle">The piece or its copy.</param>
    public bool Unshare(PlayerState player, int handle, int slot = -1)
    {
        if (!match.CanTouchBoard || handle == 0)
            return false;
        foreach (var holder in State.Players)
        {
            if (holder.Team != player.Team)
                continue;
            for (var i = 0; i < holder.ShareSlots.Length; i++)
            {
                var share = holder.ShareSlots[i];
                if (share.SourceHandle != handle && share.ShadowHandle != handle || slot >= 0 && slot != i)
                    continue;
                Free(holder, i);
                return true;
            }
        }
        return false;
    }

    /// <param name="id">A piece, or a hero's card in the picture book.</param>
    public bool Request(PlayerState player, int id)
    {
        if (id is > FirstCard and < FirstHero)
            id = FirstHero + (id - FirstCard) * 10 + 1;
        if (!match.Mode.CanSharePieces || MateOf(player) is not { } mate || !match.Content.Characters.ContainsKey(id))
            return false;
        if (!mate.ShareRequests.Contains(id))
            mate.ShareRequests.Add(id);
        match.Tell(HappeningKind.TeammateRequest, mate, id);
        return true;
    }

    public bool GiveItem(PlayerState player, int handle) =>
        match.Mode.CanSendItems && MateOf(player) is { } mate && match.Items.Give(player, handle, mate);

    /// <summary>Copies follow the stars of their pieces, and vanish with them.</summary>
    public void Follow()
    {
        foreach (var holder in State.Players)
        {
            for (var i = 0; i < holder.ShareSlots.Length; i++)
            {
                var share = holder.ShareSlots[i];
                if (share.SourceHandle == 0)
                    continue;
                var source = Find(holder.Team, share.SourceHandle);
                var shadow = Find(holder.Team, share.ShadowHandle);
                if (source is null || shadow is null)
                    Free(holder, i);
                else
                    shadow.Id = source.Id;
            }
        }
    }

    /// <summary>Copies fight with the items of their pieces.</summary>
    public void CopyItems(PlayerState player)
    {
        foreach (var piece in player.Board)
        {
            if (piece is not { IsShadow: true })
                continue;
            var share = State.Players.SelectMany(holder => holder.ShareSlots).FirstOrDefault(share => share.ShadowHandle == piece.Handle);
            Find(player.Team, share.SourceHandle)?.Items.CopyTo(piece.Items, 0);
        }
    }

    /// <summary>Round from which a player may give up.</summary>
    public int SurrenderRound => match.Setup.CustomRoom ? match.Mode.CustomSurrenderRound : match.Mode.SurrenderRound;

    /// <summary>Gives up, or votes on it: a teammate who can answer must agree within a time limit.</summary>
    /// <param name="agrees">False refuses a proposal or takes the own one back.</param>
    public bool Surrender(PlayerState player, bool agrees)
    {
        var mate = MateOf(player);
        var isAsked = player.SurrenderSteps > 0;
        if (!agrees)
        {
            if (!isAsked && mate is not { SurrenderSteps: > 0 })
                return false;
            EndVote(player);
            return true;
        }
        if (State.Round < SurrenderRound)
            return false;
        if (mate is null || isAsked || match.IsPlayedByComputer(mate.Index) && mate is not { Trusteeship: true, IsOnline: true })
        {
            match.Standings.GiveUp(player);
            return true;
        }

        if (player.Surrendered || State.Round < _nextVotes[player.Index])
            return false;
        player.Surrendered = true;
        (mate.TeamSurrendering, mate.SurrenderSteps) = (true, match.Mode.TeamSurrenderTime);
        _nextVotes[player.Index] = _nextVotes[mate.Index] = State.Round + match.Mode.RoundsBetweenVotes;
        return true;
    }

    public void Step()
    {
        foreach (var player in State.Players)
            if (player.SurrenderSteps > 0 && --player.SurrenderSteps == 0)
                if (player.Trusteeship)
                    match.Standings.GiveUp(player); // has left everything to the computer, and may not even be there
                else
                    EndVote(player);
    }

    /// <summary>Drops the team's open proposal, if there is one.</summary>
    public void EndVote(PlayerState player)
    {
        foreach (var member in State.Players)
            if (member.Team == player.Team)
                (member.Surrendered, member.TeamSurrendering, member.SurrenderSteps) = (false, false, 0);
    }

    void Free(PlayerState holder, int slot)
    {
        var shadow = holder.ShareSlots[slot].ShadowHandle;
        holder.ShareSlots[slot] = default;
        foreach (var player in State.Players)
            if (player.Find(shadow, out _) is { } piece)
                match.Pieces.Remove(player, piece);
    }

    bool IsShared(int handle) => State.Players.Any(player => player.ShareSlots.Any(share => share.SourceHandle == handle));

    Piece? Find(int team, int handle)
    {
        foreach (var player in State.Players)
            if (player.Team == team && player.Find(handle, out var cell) is { } piece && cell.Area != Area.Shop)
                return piece;
        return null;
    }
}

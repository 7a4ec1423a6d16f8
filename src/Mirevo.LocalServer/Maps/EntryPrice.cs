namespace Mirevo.LocalServer.Maps;

/// <summary>What the players of a room pay before its match: the tickets of its map, and what they have staked.</summary>
sealed class EntryPrice(MapCatalogue maps, Mailbox mailbox)
{
    /// <summary>If somebody lacks something, everybody hears who, and that player has to get ready again.</summary>
    public bool IsThere(Team team)
    {
        var tickets = maps.VariantOf(team.Setting)?.Tickets ?? 0;
        var players = team.Players.Where(member => member.Account != null).ToList();
        var withoutTicket = players.Where(member => member.Account!.Save.CountOf(PlayerMap.Ticket) < tickets).ToList();
        var withoutStake =
            players.Where(member => team.HasStakes && !team.TryStake(member.Account!, team.Stakes.GetValueOrDefault(member.Id))).ToList();
        foreach (var member in withoutTicket.Union(withoutStake))
        {
            member.IsReady = false;
            team.Notify(CSMsgID.NtfTeamReady, new CSNtfTeamReady { Id = member.Id });
        }
        if (withoutTicket.Count + withoutStake.Count == 0)
            return true;
        team.Notify(CSMsgID.NtfPlayerLackResource, new CSNtfPlayerLackResourceInTeam
        {
            LackTicketPlayers = { withoutTicket.Select(member => member.Id) },
            LackBountyPlayers = { withoutStake.Select(member => member.Id) },
        });
        return false;
    }

    /// <summary>Takes it from everybody. For the next match the cast stakes the same again; players decide anew.</summary>
    public Dictionary<Account, CostEnterPvP> Take(Team team, out Prizes prizes)
    {
        var variant = maps.VariantOf(team.Setting);
        var staked = team.Players.Where(member => team.HasStakes && team.Stakes.ContainsKey(member.Id)) // onlookers keep theirs
            .ToDictionary(member => member.Id, member => (uint)team.Stakes[member.Id]);
        var paid = new Dictionary<Account, CostEnterPvP>();
        foreach (var member in team.Players.Where(member => member.Account != null))
        {
            var cost = new CostEnterPvP { TicketId = (int)PlayerMap.Ticket, CostTicketNum = variant?.Tickets ?? 0 };
            if (team.HasStakes && team.Stakes.Remove(member.Id, out var stake))
                (cost.CurrencyId, cost.CostBountyNum) = (team.Setting.Bounty.CurrencyId, stake);
            if (cost.CostTicketNum + cost.CostBountyNum > 0
                && member.Account!.Change(() => member.Account.Save.TryTake(PartsOf(cost)) ? RESULT.Success : RESULT.Fail)
                == RESULT.Success)
                paid.Add(member.Account, cost);
        }
        prizes = new(variant?.Prizes ?? [], staked);
        return paid;
    }

    /// <summary>The player's match is lost.</summary>
    public void GiveBack(Account account) => account.Change(() =>
    {
        var paid = PartsOf(account.Save.Entry).Select(static part => new Award { Id = part.Id, Count = part.Count }).ToList();
        if (paid.Count > 0)
            mailbox.Send(account, "Mail_MatchLost", paid);
        account.Save.Entry = null;
        return RESULT.Success;
    });

    static IEnumerable<Consume> PartsOf(CostEnterPvP cost)
    {
        if (cost.CostTicketNum > 0)
            yield return new Consume { Id = (uint)cost.TicketId, Count = (uint)cost.CostTicketNum };
        if (cost.CostBountyNum > 0)
            yield return new Consume { Id = (uint)cost.CurrencyId, Count = (uint)cost.CostBountyNum };
    }
}

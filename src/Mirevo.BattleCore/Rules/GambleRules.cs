/*
 * Keeps the token side of a match: tickets, token-paid shop refreshes, the jackpot and each
 * player's expected share of it. Start sets the balances once, StartRound renews the allowances of
 * a player, and each refresh paid in tokens feeds the jackpot and renews the forecast. When the
 * script is off, these steps do nothing.
 */
namespace Mirevo.BattleCore;

/// <summary>Tokens and the jackpot. Without these rules it only lets gold refresh the shop.</summary>
sealed class GambleRules(MatchRules match)
{
    readonly GambleScript _script = new(match.Setup.GambleScript);

    MatchState State => match.State;

    public bool AllowsGoldRefresh => !_script.IsOn || _script.AllowsGoldRefresh;

    public GambleScript? Script => _script.IsOn ? _script : null;

    public void Start()
    {
        if (!_script.IsOn)
            return;
        State.InitialJackpot = match.Setup.InitialJackpot;
        State.Jackpot = State.InitialJackpot;
        foreach (var player in State.Players)
        {
            var seat = match.Setup.Seats[player.Index];
            // A seat pays no more than it has: a ticket of 50 with 30 tokens costs 30 and leaves
            // 0.
            player.TicketPaid = Math.Min(seat.Ticket, seat.Tokens);
            player.InitialTokens = seat.Tokens;
            player.Tokens = seat.Tokens - player.TicketPaid;
            if (_script.TicketsToJackpot)
                State.Jackpot += player.TicketPaid;
        }
        Forecast();
    }

    public void StartRound(PlayerState player)
    {
        if (!_script.IsOn)
            return;
        // Allowances are set, not added, so unused refreshes lapse, and the grown token price
        // falls back to its base.
        player.FreeRefreshes = _script.FreeRefreshes.At(State.Round);
        player.PaidRefreshes = _script.PaidRefreshes.At(State.Round);
        player.TokenRefreshCost = _script.PaysRefreshes ? _script.RefreshCost : 0;
    }

    public bool TakeFreeRefresh(PlayerState player)
    {
        // Only lowers the count; it does not fill the shop.
        if (player.FreeRefreshes <= 0)
            return false;
        player.FreeRefreshes--;
        return true;
    }

    /// <summary>For free, for gold, or for tokens, whichever is possible first.</summary>
    public bool Refresh(PlayerState player) => _script.IsOn && (match.Shops.Refresh(player) || RefreshWithTokens(player));

    bool RefreshWithTokens(PlayerState player)
    {
        if (!_script.PaysRefreshes || player.PaidRefreshes <= 0 || player.Tokens < player.TokenRefreshCost)
            return false;
        player.PaidRefreshes--;
        player.Tokens -= player.TokenRefreshCost;
        // The jackpot gets the price just paid, so this comes before the price grows for the next
        // refresh. With growth 2, a price of 10 becomes 20, then 40, capped at the largest int.
        State.Jackpot += player.TokenRefreshCost;
        player.TokenRefreshCost = (int)Math.Min(int.MaxValue, (long)player.TokenRefreshCost * _script.RefreshCostGrowth);
        match.Shops.Fill(player, automatic: false);
        Forecast();
        return true;
    }

    /// <summary>What each player would win at the present ranks.</summary>
    public void Forecast()
    {
        if (!_script.IsOn)
            return;
        // Shares are percentages indexed by rank from 0; ranks beyond them win nothing. A jackpot
        // of 250 with a share of 33 gives 82, rounded down. The product is taken as long because
        // it can exceed an int.
        foreach (var player in State.Players)
            player.TokensToWin = player.Rank < _script.Shares.Length ? (int)((long)State.Jackpot * _script.Shares[player.Rank] / 100) : 0;
    }
}

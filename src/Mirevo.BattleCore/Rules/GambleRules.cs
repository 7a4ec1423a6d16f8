namespace Mirevo.BattleCore;

/// <summary>Tokens and the jackpot. Without these rules it only lets gold refresh the shop.</summary>
sealed class GambleRules(MatchRules match)
{
    readonly GambleScript script = new(match.Setup.GambleScript);

    MatchState State => match.State;

    public bool AllowsGoldRefresh => !script.IsOn || script.AllowsGoldRefresh;

    public GambleScript? Script => script.IsOn ? script : null;

    public void Start()
    {
        if (!script.IsOn)
            return;
        State.InitialJackpot = match.Setup.InitialJackpot;
        State.Jackpot = State.InitialJackpot;
        foreach (var player in State.Players)
        {
            var seat = match.Setup.Seats[player.Index];
            player.TicketPaid = Math.Min(seat.Ticket, seat.Tokens);
            player.InitialTokens = seat.Tokens;
            player.Tokens = seat.Tokens - player.TicketPaid;
            if (script.TicketsToJackpot)
                State.Jackpot += player.TicketPaid;
        }
        Forecast();
    }

    public void StartRound(PlayerState player)
    {
        if (!script.IsOn)
            return;
        player.FreeRefreshes = script.FreeRefreshes.At(State.Round);
        player.PaidRefreshes = script.PaidRefreshes.At(State.Round);
        player.TokenRefreshCost = script.PaysRefreshes ? script.RefreshCost : 0;
    }

    public bool TakeFreeRefresh(PlayerState player)
    {
        if (player.FreeRefreshes <= 0)
            return false;
        player.FreeRefreshes--;
        return true;
    }

    /// <summary>For free, for gold, or for tokens, whichever is possible first.</summary>
    public bool Refresh(PlayerState player) => script.IsOn && (match.Shops.Refresh(player) || RefreshWithTokens(player));

    bool RefreshWithTokens(PlayerState player)
    {
        if (!script.PaysRefreshes || player.PaidRefreshes <= 0 || player.Tokens < player.TokenRefreshCost)
            return false;
        player.PaidRefreshes--;
        player.Tokens -= player.TokenRefreshCost;
        State.Jackpot += player.TokenRefreshCost;
        player.TokenRefreshCost = (int)Math.Min(int.MaxValue, (long)player.TokenRefreshCost * script.RefreshCostGrowth);
        match.Shops.Fill(player, automatic: false);
        Forecast();
        return true;
    }

    /// <summary>What each player would win at the present ranks.</summary>
    public void Forecast()
    {
        if (!script.IsOn)
            return;
        foreach (var player in State.Players)
            player.TokensToWin = player.Rank < script.Shares.Length ? (int)((long)State.Jackpot * script.Shares[player.Rank] / 100) : 0;
    }
}

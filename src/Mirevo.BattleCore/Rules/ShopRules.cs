namespace Mirevo.BattleCore;

/// <summary>What the shops offer, and buying and selling.</summary>
sealed class ShopRules(MatchRules match)
{
    readonly RandomStream[] _random = new RandomStream[match.Setup.Seats.Count];

    /// <summary>
    /// What selling a piece returns beyond its price, by piece id; 0 for most. Nobody gets more than the copies have cost.
    /// </summary>
    public SortedDictionary<int, int> SellAddends { get; } = AddendsOf(match);

    MatchState State => match.State;

    /// <summary>The new line-up of a round, unless the player locked the old one.</summary>
    public void StartRound(PlayerState player)
    {
        _random[player.Index] = new RandomStream(State.Seed, RandomUse.Pool, State.Round, player.Index);
        if (player.ShopLocked)
        {
            player.ShopLocked = false;
            return;
        }
        Fill(player, automatic: true);
    }

    /// <param name="betterBy">Levels by which the odds are better than the player's own.</param>
    public void Fill(PlayerState player, bool automatic, int betterBy = 0)
    {
        Empty(player);
        var odds = match.Mode.Odds[Math.Min(player.Level + betterBy, match.Mode.Odds.Length) - 1];
        player.Shop = new Piece?[match.Mode.ShopSlots];
        var ids = new int[player.Shop.Length];
        for (var slot = 0; slot < ids.Length; slot++)
        {
            ids[slot] = State.Pool.Draw(odds, ref _random[player.Index]);
            if (ids[slot] != 0)
                player.Shop[slot] = new Piece(ids[slot], match.NextHandle());
        }
        player.ShopHistory.Add(new ShopOffer(State.Round, ids, automatic));
        match.Recorder.Offered(player, ids, automatic);
        match.Tell(automatic ? HappeningKind.ShopRefreshed : HappeningKind.ShopRefreshedByPlayer, player);
    }

    /// <summary>Gives what was not sold back to the pool.</summary>
    public void Empty(PlayerState player)
    {
        foreach (var piece in player.Shop)
            if (piece is not null)
                State.Pool.Return(piece.Id, match.CopiesOf(piece.Id));
        Array.Clear(player.Shop);
    }

    public bool Refresh(PlayerState player)
    {
        if (match.Gamble.TakeFreeRefresh(player))
        {
            Fill(player, automatic: false);
            return true;
        }
        if (!match.Gamble.AllowsGoldRefresh || player.Gold < match.Mode.RefreshCost)
            return false;
        match.Purse.Change(player, -match.Mode.RefreshCost, GoldReason.RefreshShop);
        Fill(player, automatic: false);
        return true;
    }

    /// <param name="wish">Where the piece shall go; <see cref="Cell.None"/> leaves it to the rules.</param>
    public bool Buy(PlayerState player, int handle, Cell wish, bool byComputer)
    {
        var piece = player.Find(handle, out var offer);
        if (piece is null || offer.Area != Area.Shop || player.Gold < PriceOf(piece))
            return false;
        if (wish.Area == Area.Board && !match.CanTouchBoard)
            return false;

        var cell = match.Pieces.IsFree(player, wish) ? wish : match.Pieces.FreeBenchSlot(player);
        var completes = cell == Cell.None;
        if (completes && !match.StarUps.CanComplete(player, piece.Id))
            return false;

        Pay(player, piece, offer, byComputer);
        if (completes)
        {
            match.StarUps.Combine(player, piece.Id, [piece]);
            return true;
        }
        match.Pieces.Put(player, piece, cell);
        if (player.AutoUpgrade)
            match.StarUps.Combine(player, piece.Id);
        return true;
    }

    /// <summary>Takes a piece out of the shop for its price. The caller finds it a place.</summary>
    public void Pay(PlayerState player, Piece piece, Cell offer, bool byComputer)
    {
        match.Purse.Change(player, -PriceOf(piece), GoldReason.BuyPiece);
        player.Shop[offer.X] = null;
        piece.BoughtByBot = byComputer;
        match.Recorder.Record(player).Bought.Add(piece.Id);
        match.Tell(HappeningKind.PieceBought, player, piece.Handle, piece.Id);
    }

    public bool Sell(PlayerState player, int handle)
    {
        var piece = player.Find(handle, out var cell);
        if (piece is null || piece.IsShadow || cell.Area is not (Area.Bench or Area.Board))
            return false;
        if (cell.Area == Area.Board && !match.CanTouchBoard)
            return false;
        if (match.Items.Room(player) < piece.ItemCount)
            return false;
        Sell(player, piece);
        return true;
    }

    /// <summary>Sells without asking: also for pieces that find no place after the build phase.</summary>
    public void Sell(PlayerState player, Piece piece)
    {
        match.Items.Strip(player, piece);
        match.Pieces.Remove(player, piece);
        State.Pool.Return(piece.Id, match.CopiesOf(piece.Id));
        match.Purse.Change(player, PriceOf(piece) + SellAddends.GetValueOrDefault(piece.Id), GoldReason.SellPiece);
        player.Sold.Add(new SoldPiece(piece.Handle, piece.Id, State.Round));
        match.Recorder.Record(player).Sold.Add(piece.Id);
        match.Tell(HappeningKind.PieceSold, player, piece.Handle, piece.Id);
    }

    int PriceOf(Piece piece) => match.Content.Characters[piece.Id].Price;

    static SortedDictionary<int, int> AddendsOf(MatchRules match)
    {
        var addends = new SortedDictionary<int, int>();
        foreach (var hero in match.Mode.Heroes.Select(id => match.Content.Characters[id]))
        {
            for (var id = hero.Id; id < hero.Id + hero.MaxStar; id++)
            {
                var addend = hero.Price * match.CopiesOf(id) - match.Content.Characters[id].Price;
                if (addend < 0)
                    addends.Add(id, addend);
            }
        }
        return addends;
    }
}

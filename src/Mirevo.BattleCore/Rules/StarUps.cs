namespace Mirevo.BattleCore;

/// <summary>Equal pieces become one with another star.</summary>
sealed class StarUps(MatchRules match)
{
    int Copies => match.Mode.CopiesToUpgrade;

    /// <summary>One more copy would make a star-up.</summary>
    public bool CanComplete(PlayerState player, int id)
    {
        var parts = Parts(player, id);
        return CanGrow(id) && parts.Count >= Copies - 1 && HasRoom(player, parts, bought: 1);
    }

    /// <summary>Combines whatever is complete; copies on the board have waited for the build phase.</summary>
    public void CombineAll(PlayerState player)
    {
        var pieces = player.Board.Concat(player.Bench).OfType<Piece>().Where(piece => !piece.IsShadow);
        foreach (var group in RuleFunctions.Upgrades(match.Content, pieces.Select(piece => (piece.Id, piece.Handle)), Copies))
            if (group.CanUpgrade)
                Combine(player, group.Id);
    }

    /// <summary>
    /// Makes a star-up if there are enough copies, and the next one if that completes it. The board piece with the lowest handle
    /// grows, else the leftmost one of the bench.
    /// </summary>
    /// <param name="fromShop">Bought copies that have no place of their own; they are used up first.</param>
    public bool Combine(PlayerState player, int id, IReadOnlyList<Piece>? fromShop = null)
    {
        fromShop ??= [];
        var parts = Parts(player, id);
        if (!CanGrow(id) || parts.Count == 0 || parts.Count + fromShop.Count < Copies || !HasRoom(player, parts, fromShop.Count))
            return false;

        var (target, place) = parts[0];
        var bought = fromShop.Select(piece => (Piece: piece, Cell: new Cell(Area.Shop, 0)));
        var consumed = parts.Skip(1).Take(Copies - 1 - fromShop.Count).Concat(bought).ToArray();
        var upgrade = new Upgrade(match.State.Round, Part((target, place)), [.. consumed.Select(Part)]);
        foreach (var (piece, _) in consumed)
        {
            match.Items.MoveAll(player, piece, target);
            match.Pieces.Remove(player, piece);
            target.Training = Math.Max(target.Training, piece.Training);
        }
        target.Id = id + 1;

        player.Upgrades.Add(upgrade);
        match.Recorder.Record(player).Upgraded.Add(target.Id);
        match.Tell(HappeningKind.PieceUpgraded, player, player.Upgrades.Count - 1);
        foreach (var (piece, _) in consumed)
            match.Tell(HappeningKind.PieceConsumed, player, piece.Handle, piece.Id);
        Combine(player, target.Id);
        return true;
    }

    /// <summary>A star-up on the player's word. Copies that are missing are bought if the shop has them and the gold suffices.</summary>
    public bool Upgrade(PlayerState player, int handle, bool byComputer)
    {
        var piece = player.Find(handle, out var cell);
        if (piece is null || piece.IsShadow || !CanGrow(piece.Id))
            return false;
        if (cell.Area == Area.Board && !match.CanTouchBoard)
            return false;

        var parts = Parts(player, piece.Id);
        var missing = Copies - parts.Count;
        if (missing <= 0)
            return Combine(player, piece.Id);
        if (!HasRoom(player, parts, missing))
            return false;
        // Without a copy of its own the player needs a place for the first one.
        var place = missing < Copies ? Cell.None : match.Pieces.FreeBenchSlot(player);
        if (missing == Copies && place == Cell.None)
            return false;

        var offers = new List<(Piece Piece, Cell Cell)>();
        for (var slot = 0; slot < player.Shop.Length; slot++)
            if (player.Shop[slot] is { } offered && offered.Id == piece.Id)
                offers.Add((offered, new Cell(Area.Shop, slot)));
        var price = match.Content.Characters[piece.Id].Price;
        if (offers.Count < missing || player.Gold < price * missing)
            return false;

        var bought = offers.Take(missing).ToArray();
        foreach (var (offered, slot) in bought)
            match.Shops.Pay(player, offered, slot, byComputer);
        if (place != Cell.None)
            match.Pieces.Put(player, bought[0].Piece, place);
        return Combine(player, piece.Id, [.. bought.Skip(place == Cell.None ? 0 : 1).Select(offer => offer.Piece)]);
    }

    static UpgradePart Part((Piece Piece, Cell Cell) part) => new(part.Piece.Handle, part.Piece.Id, part.Cell);

    bool CanGrow(int id)
    {
        var row = match.Content.Characters[id];
        return row.Kind == CharacterKind.Hero && row.Star < row.MaxStar;
    }

    /// <summary>Items of the pieces that are used up must lie somewhere. New pieces have none.</summary>
    bool HasRoom(PlayerState player, List<(Piece Piece, Cell Cell)> parts, int bought) =>
        match.Items.Room(player) >= parts.Skip(1).Take(Copies - 1 - bought).Sum(part => part.Piece.ItemCount);

    List<(Piece Piece, Cell Cell)> Parts(PlayerState player, int id)
    {
        var parts = new List<(Piece Piece, Cell Cell)>();
        if (match.CanTouchBoard)
        {
            for (var i = 0; i < player.Board.Length; i++)
                if (player.Board[i] is { IsShadow: false } piece && piece.Id == id)
                    parts.Add((piece, Cell.Board(i % PlayerState.BoardColumns, i / PlayerState.BoardColumns)));
            parts.Sort((a, b) => a.Piece.Handle.CompareTo(b.Piece.Handle));
        }
        for (var i = 0; i < player.Bench.Length; i++)
            if (player.Bench[i] is { } piece && piece.Id == id)
                parts.Add((piece, Cell.Bench(i)));
        return parts;
    }
}

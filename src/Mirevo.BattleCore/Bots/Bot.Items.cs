namespace Mirevo.BattleCore;

public sealed partial class Bot
{
    /// <summary>Crafts what it can and gives each item to the piece on which it is worth most.</summary>
    public IEnumerable<Command> Equip()
    {
        foreach (var command in Craft())
            yield return command;
        if (_grade == BotGrade.Gentle)
            foreach (var (item, piece) in Outfit())
                yield return Command.Equip(piece, item);
        else
            foreach (var command in HandOut())
                yield return command;
    }

    /// <summary>Which loose item should go on which board piece, while worn ones stay.</summary>
    public IReadOnlyList<(int Item, int Piece)> Outfit() =>
        [.. Assign(Loose(), piece => _mode.ItemsPerPiece - piece.ItemCount).Select(place => (place.Item.Handle, place.Piece.Handle))];

    IEnumerable<Command> Craft()
    {
        while (BestRecipe() is { Handles: [var first, ..] parts } recipe)
        {
            // Parts may lie in the warehouse and on one piece, but not on two.
            var wearer = parts.Select(WearerOf).FirstOrDefault(piece => piece is not null);
            foreach (var part in parts)
                if (WearerOf(part) is { } other && other != wearer)
                    yield return new Command(CommandKind.TakeOffItem, part);
            yield return Command.Craft(recipe.Id, parts);
            if (Items().Any(item => item.Handle == first))
                yield break; // refused, and would be again
        }
    }

    /// <summary>Moves what has a better place, and what stands in its way.</summary>
    IEnumerable<Command> HandOut()
    {
        var places = Assign(Items(), _ => _mode.ItemsPerPiece);
        foreach (var item in Fighters().SelectMany(piece => piece.Items).Except(places.Select(place => place.Item)).ToArray())
            if (!item.IsEmpty)
                yield return new Command(CommandKind.TakeOffItem, item.Handle);

        // Each item moves once, or twice if all wait for each other.
        for (var patience = places.Count * 2; patience > 0; patience--)
        {
            var moves = places.Where(place => WearerOf(place.Item.Handle) != place.Piece).ToArray();
            var (item, piece) = moves.FirstOrDefault(move => move.Piece.ItemCount < _mode.ItemsPerPiece);
            if (piece is null)
                item = moves.FirstOrDefault(move => WearerOf(move.Item.Handle) is not null).Item;
            if (item.IsEmpty)
                yield break;
            yield return piece is null ? new Command(CommandKind.TakeOffItem, item.Handle)
                : WearerOf(item.Handle) is null ? Command.Equip(piece.Handle, item.Handle)
                : new Command(CommandKind.TransferItem, item.Handle, piece.Handle);
        }
    }

    /// <summary>Gives items to the board pieces, greatest first.</summary>
    List<(Item Item, Piece Piece)> Assign(IEnumerable<Item> items, Func<Piece, int> slots)
    {
        var free = Fighters().ToDictionary(piece => piece, slots);
        var places = new List<(Item, Piece)>();
        foreach (var equal in items.GroupBy(item => item.Id).OrderByDescending(group => _content.Equipment[group.Key].Quality)
            .ThenByDescending(group => BestWorth(group.Key)).ThenBy(group => group.Key))
        {
            var wearers = new List<Piece>();
            foreach (var _ in equal)
            {
                var open = free.Keys.Where(piece => free[piece] > 0);
                if (open.OrderByDescending(piece => WorthOn(piece, equal.Key)).ThenBy(piece => piece.Handle)
                    .FirstOrDefault() is not { } best)
                    break;
                free[best]--;
                wearers.Add(best);
            }
            // Of equal items those stay that are in place already.
            var staying = equal.Select(item => (Item: item, Piece: WearerOf(item.Handle)!))
                .Where(place => wearers.Remove(place.Piece)).ToArray();
            places.AddRange([.. staying, .. equal.Except(staying.Select(place => place.Item)).Zip(wearers)]);
        }
        return places;
    }

    long WorthOn(Piece piece, int item) => (long)_judge.PieceValue(piece.Id) * _taste.Worth(item, piece.Id);

    long BestWorth(int item) => Fighters().Select(piece => WorthOn(piece, item)).DefaultIfEmpty().Max();

    Recipe BestRecipe() =>
        RuleFunctions.Recipes(_content, [.. Items()]).OrderByDescending(recipe => _content.Equipment[recipe.Id].Quality)
            .ThenByDescending(recipe => BestWorth(recipe.Id)).FirstOrDefault();

    IEnumerable<Piece> Fighters(PlayerState? player = null) => (player ?? _self).Board.OfType<Piece>().Where(piece => !piece.IsShadow);

    /// <summary>All that can be worn, wherever it is.</summary>
    IEnumerable<Item> Items() => Loose().Concat(Pieces().SelectMany(piece => piece.Items).Where(item => !item.IsEmpty));

    IEnumerable<Item> Loose() => _self.Warehouse.Where(item => !item.IsEmpty && !_content.Equipment[item.Id].IsConsumable);

    Piece? WearerOf(int item) => Pieces().FirstOrDefault(piece => Array.Exists(piece.Items, worn => worn.Handle == item));
}

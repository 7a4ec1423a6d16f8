namespace Mirevo.BattleCore;

/// <summary>Items that come from creeps and from offers to pick.</summary>
sealed class DropRules(MatchRules match)
{
    const int AnniversaryPicks = 5;
    const int MostKillDrops = 3;
    const int KillDropChance = 2500;

    readonly List<int>[] _bags = [.. match.Setup.Seats.Select(_ => new List<int>())];

    /// <summary>
    /// Lays the drops of a creep fight where its creeps will fall. They wait there from the start of the fight, since clients show
    /// each one when its creep goes down.
    /// </summary>
    public List<GroundItem> FromCreeps(PlayerState player, FightResult fight)
    {
        var drops = new List<GroundItem>();
        if (match.Lesson is { HasDrops: false })
            return drops;
        var (items, consumables) = CountOf(match.State.Round);
        if (fight.Winner != 0)
            (items, consumables) = (Math.Max(1, items / 2), 0);
        if (match.State.Mode == GameMode.VolatileMonster)
            (items, consumables) = (items * 2, consumables * 2);

        var random = new RandomStream(match.State.Seed, RandomUse.Drops, match.State.Round, player.Index);
        var fallen = fight.Units.Where(unit => unit is { Side: 1, Survived: false }).ToArray();
        for (var i = 0; i < items + consumables && fallen.Length > 0; i++)
        {
            var id = i < items ? BasicItem(player, ref random) : match.Content.Consumables[random.Next(match.Content.Consumables.Length)];
            Drop(player, id, fallen[i % fallen.Length], DropOrigin.Battle, drops);
        }
        return drops;
    }

    /// <summary>
    /// In the legend mode the first pieces that fall on a side may leave an item. Each gets a number that is no piece's handle;
    /// clients find the item by it when the piece falls.
    /// </summary>
    public IReadOnlyDictionary<int, int> NumberKills(PlayerState home, FightResult fight)
    {
        var random = new RandomStream(match.State.Seed, RandomUse.Drops, match.State.Round, home.Index);
        var pieces = match.State.Players.SelectMany(player => player.Board.Concat(player.Bench)).OfType<Piece>();
        var free = new Queue<int>(Enumerable.Range(1, byte.MaxValue).Except(pieces.Select(piece => piece.Handle)));
        var numbers = new Dictionary<int, int>();
        foreach (var side in fight.Units.Where(unit => !unit.Survived).GroupBy(unit => unit.Side))
            foreach (var unit in side.OrderBy(unit => unit.FellAt).Take(MostKillDrops))
                if (random.Hits(KillDropChance))
                    numbers.Add(unit.Handle, free.Dequeue());
        return numbers;
    }

    /// <summary>Lays out what the enemy pieces with such a number will leave.</summary>
    public List<GroundItem> FromKills(PlayerState player, int side, RoundFight fight)
    {
        var drops = new List<GroundItem>();
        if (fight.Setup.DropNumbers is not { Count: > 0 } numbers)
            return drops;
        var random = new RandomStream(match.State.Seed, RandomUse.Drops, match.State.Round, player.Index);
        foreach (var unit in fight.Result.Units)
            if (unit.Side != side && numbers.TryGetValue(unit.Handle, out var number))
                Drop(player, BasicItem(player, ref random), unit with { Index = number }, DropOrigin.Battle, drops);
        return drops;
    }

    /// <summary>Offers items to everybody in the rounds that have a pick.</summary>
    public void Offer(PlayerState player)
    {
        var round = match.State.Round;
        var picks = match.Content.PickRounds;
        var pick = match.State.Mode == GameMode.HappyAnniversary
            ? round % AnniversaryPicks == 0 ? picks.LastOrDefault(pick => pick.Round <= round) : default
            : picks.FirstOrDefault(pick => pick.Round == round);
        if (pick.Count == 0)
            return;

        var items = match.Content.Equipment.Values.Where(item => item.Quality == pick.Quality && !item.IsConsumable);
        var choices = items.Select(item => item.Id).Order().ToArray();
        var random = new RandomStream(match.State.Seed, RandomUse.Drops, round, player.Index);
        random.Shuffle(choices.AsSpan());
        var offer = new PickOffer(round, choices[..Math.Min(pick.Count, choices.Length)]);
        player.Picks.Add(offer);
        match.Recorder.Record(player).PickOffers.AddRange(offer.Targets);
        match.Tell(HappeningKind.PickOffered, player, round);
    }

    public bool Pick(PlayerState player, int round, int index)
    {
        var offer = player.Picks.Find(offer => offer.Round == round);
        if (offer is null || offer.Picked >= 0 || index < 0 || index >= offer.Targets.Length)
            return false;
        if (offer.Forced >= 0 && offer.Forced != index || match.Items.Room(player) == 0)
            return false;
        offer.Picked = index;
        match.Items.Store(player, match.Items.Create(player, offer.Targets[index]));
        match.Recorder.Record(player).Picked.Add(offer.Targets[index]);
        return true;
    }

    // Creeps in a round of their own drop as much as the last regular ones.
    (int Items, int Consumables) CountOf(int round) => match.Content.Drops.Where(drop => drop.Key <= round).MaxBy(drop => drop.Key).Value;

    void Drop(PlayerState player, int id, in FightUnitReport from, DropOrigin origin, List<GroundItem> drops)
    {
        if (Array.TrueForAll(player.Ground, item => !item.IsEmpty))
            return;
        var dropped = new GroundItem(match.Items.Create(player, id), match.State.Round, from.Index, from.X, from.Y, origin);
        match.Items.Drop(player, dropped);
        drops.Add(dropped);
        match.Recorder.Record(player).Dropped.Add(id);
    }

    // Every basic item comes once before any comes again.
    int BasicItem(PlayerState player, ref RandomStream random)
    {
        var bag = _bags[player.Index];
        if (bag.Count == 0)
            bag.AddRange(match.Content.BasicItems);
        var index = random.Next(bag.Count);
        var id = bag[index];
        bag.RemoveAt(index);
        return id;
    }
}

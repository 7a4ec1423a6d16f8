using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>
/// Somebody new who has played such games before: presses the star button, buys what fits to the own pieces, keeps up in level, saves a
/// little, and lets the game arrange pieces and hand out items.
/// </summary>
sealed class Practised(MatchRules match, int seat) : IPerson
{
    const int RefreshFrom = 5, MostRefreshes = 4, FullBench = 6;

    static readonly Stages levels = new([(1, 1), (2, 2), (3, 3), (5, 4), (8, 5), (12, 6), (16, 7), (21, 8), (27, 9)]),
        savings = new([(5, 5), (7, 10), (11, 20), (16, 30)]);

    readonly PlayerState self = match.State.Players[seat];
    readonly Bot adviser = new(match, seat);

    int Savings => self.Hp * 3 < self.MaxHp ? 0 : savings.At(match.State.Round);

    public void Play()
    {
        if (match.State.Phase != RoundPhase.BuildFormation || self.IsDead)
            return;
        foreach (var item in self.Ground.ToArray())
            if (!item.IsEmpty)
                Do(new Command(CommandKind.PickItem, item.Item.Handle));
        foreach (var offer in self.Picks.ToArray())
            if (offer.Picked < 0)
                Do(Command.Pick(offer.Round, 0));
        Clear();
        Shop();
        while (self.Level < match.Mode.HighestLevel && self.Gold >= match.Mode.ExperienceCost
            && (self.Level < levels.At(match.State.Round) || self.Gold >= Savings + 20) && Do(new Command(CommandKind.BuyExperience)))
            Shop();
        foreach (var item in self.Warehouse.ToArray())
            if (!item.IsEmpty && match.Content.Equipment[item.Id].IsConsumable)
                Do(new Command(CommandKind.ConsumeItem, item.Handle));
        for (var i = 0; i < MostRefreshes && match.State.Round >= RefreshFrom && self.Gold > Savings; i++)
            if (Do(new Command(CommandKind.RefreshShop)))
                Shop();
        foreach (var command in adviser.Arrange().Concat(adviser.Equip()))
            Do(command);
    }

    /// <summary>Sells single pieces when the bench is nearly full.</summary>
    void Clear()
    {
        foreach (var piece in self.Bench.ToArray())
            if (piece is not null && self.Bench.Count(other => other is not null) >= FullBench && Copies(piece) == 1 && Star(piece) == 1)
                Do(Command.Sell(piece.Handle));
    }

    void Shop()
    {
        foreach (var offer in self.Shop.ToArray())
            if (offer is not null && Copies(offer) + self.Shop.Count(other => other?.Id == offer.Id) >= match.Mode.CopiesToUpgrade)
                Do(new Command(CommandKind.UpgradePiece, offer.Handle));
        foreach (var offer in self.Shop.ToArray())
            if (offer is not null && Wants(offer))
                Do(Command.Buy(offer.Handle));
    }

    bool Wants(Piece offer)
    {
        if (Pieces().Count() < self.Level)
            return true;
        var isAffordable = self.Gold - match.Content.Characters[offer.Id].Price >= Savings / 2;
        return isAffordable && (Copies(offer) > 0 || Pieces().Count() < self.Level + 3 && Relatives(offer) > 1);
    }

    /// <summary>Pieces on the board that share its race or class.</summary>
    int Relatives(Piece offer) =>
        self.Board.OfType<Piece>().Count(piece => HeroOf(piece) != HeroOf(offer) && Kin(piece).Intersect(Kin(offer)).Any());

    IEnumerable<int> Kin(Piece piece)
    {
        var kinship = RuleFunctions.KinshipOf(match.Content.Characters[piece.Id], match.State.Kinships);
        return new[] { kinship.Race1, kinship.Race2, kinship.Class }.Where(synergy => synergy > 0);
    }

    bool Do(in Command command) => match.Apply(seat, command);

    int Copies(Piece offer) => Pieces().Count(piece => piece.Id == offer.Id);

    int HeroOf(Piece piece) => match.Content.Characters[piece.Id].BaseId;

    int Star(Piece piece) => match.Content.Characters[piece.Id].Star;

    IEnumerable<Piece> Pieces() => self.Board.Concat(self.Bench).OfType<Piece>();
}

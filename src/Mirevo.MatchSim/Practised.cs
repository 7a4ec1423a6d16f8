using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>
/// Somebody new who has played such games before: presses the star button, buys what fits to the own pieces, keeps up in level and
/// saves a little.
/// </summary>
sealed class Practised(MatchRules match, int seat) : Shopper(match, seat, BotGrade.Normal)
{
    const int RefreshFrom = 5, MostRefreshes = 4, FullBench = 6, SpareForLevel = 20, MostWaiting = 3;

    static readonly Stages _levels = new([(1, 1), (2, 2), (3, 3), (5, 4), (8, 5), (12, 6), (16, 7), (21, 8), (27, 9)]),
        _savings = new([(5, 5), (7, 10), (11, 20), (16, 30)]);

    protected override int Savings => Self.Hp * 3 < Self.MaxHp ? 0 : _savings.At(Match.State.Round);

    bool WantsLevel => Self.Level < Match.Mode.HighestLevel && Self.Gold >= Match.Mode.ExperienceCost
        && (Self.Level < _levels.At(Match.State.Round) || Self.Gold >= Savings + SpareForLevel);

    protected override void Trade()
    {
        Clear();
        Shop();
        while (WantsLevel && Do(new Command(CommandKind.BuyExperience)))
            Shop();
        foreach (var item in Self.Warehouse.ToArray())
            if (!item.IsEmpty && Match.Content.Equipment[item.Id].IsConsumable)
                Do(new Command(CommandKind.ConsumeItem, item.Handle));
        for (var i = 0; i < MostRefreshes && Match.State.Round >= RefreshFrom && Self.Gold > Savings; i++)
            if (Do(new Command(CommandKind.RefreshShop)))
                Shop();
    }

    protected override bool Wants(Piece offer) => Pieces().Count() < Self.Level
        || IsAffordable(offer) && (Copies(offer) > 0 || Pieces().Count() < Self.Level + MostWaiting && Relatives(offer) > 1);

    /// <summary>Sells single pieces when the bench is nearly full.</summary>
    void Clear()
    {
        foreach (var piece in Self.Bench.ToArray())
            if (piece is not null && Self.Bench.Count(other => other is not null) >= FullBench && Copies(piece) == 1
                && Match.Content.Characters[piece.Id].Star == 1)
                Do(Command.Sell(piece.Handle));
    }

    void Shop()
    {
        foreach (var offer in Self.Shop.ToArray())
            if (offer is not null && Copies(offer) + Self.Shop.Count(other => other?.Id == offer.Id) >= Match.Mode.CopiesToUpgrade)
                Do(new Command(CommandKind.UpgradePiece, offer.Handle));
        Buy();
    }

    int Copies(Piece offer) => Pieces().Count(piece => piece.Id == offer.Id);

    /// <summary>Pieces on the board that share its race or class.</summary>
    int Relatives(Piece offer) =>
        Self.Board.OfType<Piece>().Count(piece => HeroOf(piece) != HeroOf(offer) && Kin(piece).Intersect(Kin(offer)).Any());

    IEnumerable<int> Kin(Piece piece)
    {
        var kinship = RuleFunctions.KinshipOf(Match.Content.Characters[piece.Id], Match.State.Kinships);
        return new[] { kinship.Race1, kinship.Race2, kinship.Class }.Where(synergy => synergy > 0);
    }
}

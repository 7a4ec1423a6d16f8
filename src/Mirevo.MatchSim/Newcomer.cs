using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>
/// Somebody's first match: buys what fits to the own pieces and fills the board, lets the game arrange it, and knows nothing of
/// interest, refreshes or synergies.
/// </summary>
sealed class Newcomer(MatchRules match, int seat)
{
    const int Comfort = 20;

    readonly PlayerState self = match.State.Players[seat];
    readonly Bot adviser = new(match, seat, BotGrade.Gentle);

    public void Play()
    {
        if (match.State.Phase != RoundPhase.BuildFormation || self.IsDead)
            return;
        foreach (var item in self.Ground.ToArray())
            if (!item.IsEmpty)
                Do(new Command(CommandKind.PickItem, item.Item.Handle));
        foreach (var offer in self.Picks)
            if (offer.Picked < 0)
                Do(Command.Pick(offer.Round, 0));
        foreach (var offer in self.Shop.ToArray())
            if (offer is not null && (Pieces().Count() < self.Level || Pieces().Any(piece => HeroOf(piece) == HeroOf(offer))))
                Do(Command.Buy(offer.Handle));
        while (self.Gold >= Comfort && Do(new Command(CommandKind.BuyExperience)))
        {
        }
        foreach (var command in adviser.Arrange().Concat(adviser.Equip()))
            Do(command);
    }

    bool Do(in Command command) => match.Apply(seat, command);

    int HeroOf(Piece piece) => match.Content.Characters[piece.Id].BaseId;

    IEnumerable<Piece> Pieces() => self.Board.Concat(self.Bench).OfType<Piece>();
}

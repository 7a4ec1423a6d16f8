using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>
/// Somebody who is new to the game: buys what fits to the own pieces and fills the board, lets the game arrange it, and knows nothing
/// of refreshes or synergies.
/// </summary>
sealed class Newcomer(MatchRules match, int seat, Care care = Care.Equips) : IPerson
{
    const int Comfort = 20, SavesFrom = 4, SavedPerRound = 5, MostSaved = 50;

    readonly PlayerState self = match.State.Players[seat];
    readonly Bot adviser = new(match, seat, BotGrade.Gentle);

    /// <summary>Gold that is kept for its interest.</summary>
    int Savings => care.HasFlag(Care.Saves) ? Math.Clamp((match.State.Round - SavesFrom) * SavedPerRound, 0, MostSaved) : 0;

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
            if (offer is not null && Wants(offer))
                Do(Command.Buy(offer.Handle));
        while (self.Gold >= Comfort + Savings && Do(new Command(CommandKind.BuyExperience)))
        {
        }
        foreach (var command in adviser.Arrange().Concat(care.HasFlag(Care.Equips) ? adviser.Equip() : []))
            Do(command);
    }

    bool Wants(Piece offer) => Pieces().Count() < self.Level
        || Pieces().Any(piece => HeroOf(piece) == HeroOf(offer)) && self.Gold - match.Content.Characters[offer.Id].Price >= Savings / 2;

    bool Do(in Command command) => match.Apply(seat, command);

    int HeroOf(Piece piece) => match.Content.Characters[piece.Id].BaseId;

    IEnumerable<Piece> Pieces() => self.Board.Concat(self.Bench).OfType<Piece>();
}

/*
 * Plays the shopping phase of one seat by rules that a derived class gives in Trade, Wants and
 * Savings. Play collects what is free, lets Trade spend the gold, and has an inner Bot arrange and
 * equip last, so that new pieces and items can be used. Every step is a command to the match.
 */
using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Somebody who shops without the computer's plans, takes all that is given, and lets the game arrange pieces and items.</summary>
abstract class Shopper(MatchRules match, int seat, BotGrade adviser) : IPerson
{
    readonly Bot _mind = new(match, seat, adviser);

    protected MatchRules Match => match;

    protected PlayerState Self { get; } = match.State.Players[seat];

    /// <summary>Gold that is kept for its interest.</summary>
    protected abstract int Savings { get; }

    protected virtual bool Equips => true;

    public void Play()
    {
        if (match.State.Phase != RoundPhase.BuildFormation || Self.IsDead)
            return;
        // Loops over a copy, because the commands may change the collection meanwhile.
        foreach (var item in Self.Ground.ToArray())
            if (!item.IsEmpty)
                Do(new Command(CommandKind.PickItem, item.Item.Handle));
        // A negative Picked marks a choice still open; the first option is taken unseen.
        foreach (var offer in Self.Picks.ToArray())
            if (offer.Picked < 0)
                Do(Command.Pick(offer.Round, 0));
        Trade();
        foreach (var command in _mind.Arrange().Concat(Equips ? _mind.Equip() : []))
            Do(command);
    }

    protected abstract void Trade();

    protected abstract bool Wants(Piece offer);

    protected void Buy()
    {
        foreach (var offer in Self.Shop.ToArray())
            if (offer is not null && Wants(offer))
                Do(Command.Buy(offer.Handle));
    }

    /// <summary>
    /// Buying may eat into the savings down to half: with Savings 50 and 30 gold, a price of 5
    /// leaves 25 and passes, 6 doesn't.
    /// </summary>
    protected bool IsAffordable(Piece offer) => Self.Gold - match.Content.Characters[offer.Id].Price >= Savings / 2;

    protected bool Do(in Command command) => match.Apply(seat, command);

    protected int HeroOf(Piece piece) => match.Content.Characters[piece.Id].BaseId;

    protected IEnumerable<Piece> Pieces() => Self.Board.Concat(Self.Bench).OfType<Piece>();
}

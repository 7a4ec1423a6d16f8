using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Somebody who is new to the game: buys copies and fills the board, and knows nothing of refreshes or synergies.</summary>
sealed class Newcomer(MatchRules match, int seat, Care care = Care.Equips) : Shopper(match, seat, BotGrade.Gentle)
{
    const int Comfort = 20, SavesFrom = 4, SavedPerRound = 5, MostSaved = 50;

    protected override int Savings =>
        care.HasFlag(Care.Saves) ? Math.Clamp((Match.State.Round - SavesFrom) * SavedPerRound, 0, MostSaved) : 0;

    protected override bool Equips => care.HasFlag(Care.Equips);

    protected override void Trade()
    {
        Buy();
        while (Self.Gold >= Comfort + Savings && Do(new Command(CommandKind.BuyExperience)))
        {
        }
    }

    protected override bool Wants(Piece offer) =>
        Pieces().Count() < Self.Level || Pieces().Any(piece => HeroOf(piece) == HeroOf(offer)) && IsAffordable(offer);
}

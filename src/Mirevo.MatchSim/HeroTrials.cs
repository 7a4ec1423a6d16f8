using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>
/// How many fights each hero wins in the place of others of its price. Fights of real matches are fought again with each.
/// </summary>
sealed class HeroTrials(MatchContent content, ModeRules mode, int matches, int seed)
{
    /// <summary>Points between the best and the worst of a price.</summary>
    const double MostApart = 2;

    // Enough for differences of half a point.
    const int Tried = 16000;

    readonly (FightSide Own, FightSide Other)[] _fights = FightTrials.Collect(content, mode, matches, seed);

    /// <returns>Whether heroes of one price are equally good.</returns>
    public bool Print()
    {
        Console.WriteLine("Fights that heroes win in the place of others of their price, in percent");
        var isFine = true;
        foreach (var price in mode.Heroes.Select(id => content.Characters[id]).GroupBy(hero => hero.Price).OrderBy(price => price.Key))
        {
            var places = PlacesFor(price.Key);
            var shares = price.Select(hero => (hero.Name, Share: ShareOf(hero, places))).OrderByDescending(hero => hero.Share).ToArray();
            var apart = shares[0].Share - shares[^1].Share;
            Console.WriteLine($"  {price.Key}  {string.Join(", ", shares.Select(hero => $"{hero.Name} {hero.Share:0.0}"))}");
            isFine &= Goal.Check(apart <= MostApart, $"{apart:0.0} points apart at price {price.Key}, {MostApart} at most");
        }
        return isFine;
    }

    /// <summary>One piece of this price on the boards that have some.</summary>
    (FightSide Own, FightSide Other, LineupPiece Piece)[] PlacesFor(int price)
    {
        var places = _fights.SelectMany(fight => fight.Own.Pieces.Where(piece => Hero(piece.Id).Price == price).Take(1)
            .Select(piece => (fight.Own, fight.Other, piece))).ToArray();
        var step = Math.Max(1, places.Length / Tried);
        return [.. places.Where((_, index) => index % step == 0)];
    }

    CharacterRow Hero(int id) => content.Characters[content.Characters[id].BaseId];

    double ShareOf(CharacterRow hero, (FightSide Own, FightSide Other, LineupPiece Piece)[] places) =>
        100 * places.AsParallel().Select((place, index) => Fight.Run(content, new FightSetup
        {
            Home = Replace(place.Own, place.Piece, hero),
            Visitor = place.Other,
            Seed = (ulong)index,
        }).Winner switch { 0 => 1, 1 => 0, _ => 0.5 }).Average();

    /// <summary>The newcomer has as many stars, and stands where it likes to.</summary>
    FightSide Replace(FightSide side, LineupPiece old, CharacterRow hero)
    {
        var others = side.Pieces.Where(piece => piece.Handle != old.Handle).ToArray();
        var (y, x) = (from row in Enumerable.Range(0, PlayerState.BoardRows)
                      from column in Enumerable.Range(0, PlayerState.BoardColumns)
                      orderby Math.Abs(row - hero.PreferredRow), Math.Abs(column - old.X)
                      select (row, column)).First(cell => others.All(piece => (piece.Y, piece.X) != cell));
        return side with { Pieces = [.. others, old with { Id = hero.Id + content.Characters[old.Id].Star - 1, X = x, Y = y }] };
    }
}

using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>What items and synergies add to the chance of winning: fights of real matches are fought again with and without them.</summary>
sealed class FightTrials(MatchContent content, ModeRules mode, int matches, int seed)
{
    const int FirstRound = 9;
    const int Crafted = 2;

    // Items are tried on the pieces that get the best ones.
    const int Wearers = 3;

    readonly (FightSide Own, FightSide Other)[] _fights = Collect(content, mode, matches, seed);

    public static (FightSide Own, FightSide Other)[] Collect(MatchContent content, ModeRules mode, int matches, int seed) =>
        [.. Enumerable.Range(seed, matches).AsParallel().AsOrdered().SelectMany(match => Collect(content, mode, match))];

    /// <returns>Whether everything is worth having, and nothing always the best.</returns>
    public bool Print()
    {
        var isFine = true;
        Console.WriteLine("Points that an item adds to the chance of winning a fight");
        foreach (var item in content.Equipment.Values.Where(item => item.Quality == Crafted).OrderBy(item => item.Id))
            Show(item.Name, WorthOf(item.Id), 4, 10);
        Console.WriteLine("Points that the first tier of a synergy adds");
        foreach (var synergy in content.SynergiesInOrder)
            Show(synergy.Name, WorthOf(synergy), 3, 15);
        return isFine;

        void Show(string name, double worth, int least, int most)
        {
            var holds = worth >= least && worth <= most;
            isFine &= holds;
            Console.WriteLine($"  {name,-18} {worth,5:0.0}{(holds ? "" : $"  Not fulfilled: {least} to {most}")}");
        }
    }

    /// <summary>All fights of a match between two players, seen from either side.</summary>
    static List<(FightSide Own, FightSide Other)> Collect(MatchContent content, ModeRules mode, int seed)
    {
        var fights = new List<(FightSide, FightSide)>();
        Game.Play(content, mode, seed, afterRound: match =>
        {
            if (match.State.IsCreepRound || match.State.Round < FirstRound)
                return;
            foreach (var player in match.State.Players)
            {
                if (!player.IsHome || player.IsMirrorEnemy || player.AliveRounds < match.State.Round)
                    continue;
                var (home, visitor) = (SideOf(player), SideOf(match.State.Players[player.Enemy]));
                fights.AddRange([(home, visitor), (visitor, home)]);
            }
        });
        return fights;
    }

    static FightSide SideOf(PlayerState player) => new(player.Index, [.. player.Lineup], [.. player.LineupBuffs]);

    double WorthOf(int item) => Gain(repeats: 1, (own, index) =>
    {
        if (index % 3 != 0)
            return null;
        var wearer = own.Pieces.OrderByDescending(piece => content.Characters[piece.Id].Price).ElementAtOrDefault(index / 3 % Wearers);
        return wearer.Id == 0 ? null : (Dress(own, wearer, []), Dress(own, wearer, [new Item(item, 1)]));
    });

    double WorthOf(SynergyRow synergy) => Gain(repeats: 4, (own, _) =>
        own.Synergies.Any(buff => buff.SynergyId == synergy.Id && buff.Tier == 1)
            ? (own with { Synergies = [.. own.Synergies.Where(buff => buff.SynergyId != synergy.Id)] }, own)
            : null);

    static FightSide Dress(FightSide side, LineupPiece wearer, Item[] items) =>
        side with { Pieces = [.. side.Pieces.Select(piece => piece.Handle == wearer.Handle ? piece with { Items = items } : piece)] };

    /// <param name="vary">A side without and with what is tried; null when it can't be tried there.</param>
    double Gain(int repeats, Func<FightSide, int, (FightSide Without, FightSide With)?> vary)
    {
        var gains = _fights.AsParallel().SelectMany((fight, index) => vary(fight.Own, index) is not { } sides ? []
            : Enumerable.Range(index * repeats, repeats)
            .Select(seed => Win(sides.With, fight.Other, seed) - Win(sides.Without, fight.Other, seed)));
        return 100 * gains.DefaultIfEmpty().Average();
    }

    double Win(FightSide own, FightSide other, int seed) =>
        Fight.Run(content, new FightSetup { Home = own, Visitor = other, Seed = (ulong)seed }).Winner switch { 0 => 1, 1 => 0, _ => 0.5 };
}

namespace Mirevo.BattleCore;

/// <summary>What chance decides about a match before it begins: which heroes take part, and in some modes what they are.</summary>
sealed class MatchDeal
{
    readonly MatchContent content;
    readonly CharacterRow[] heroes;
    RandomStream random;

    public MatchDeal(MatchContent content, MatchSetup setup)
    {
        this.content = content;
        random = new RandomStream(setup.Seed, RandomUse.Mode);
        var all = setup.Rules.Heroes.Select(id => content.Characters[id]).ToArray();
        var dearest = all.Where(row => row.Quality == HeroPool.Qualities - 1).Select(row => row.Id).ToArray();
        random.Shuffle(dearest.AsSpan());
        OrangeCards = [.. dearest.Take(content.OrangeCards).Order()];
        heroes = [.. all.Where(row => row.Quality < HeroPool.Qualities - 1 || OrangeCards.Contains(row.Id))];

        if (setup.Rules.GameMode == GameMode.RandomRaces)
            DealRaces();
        if (setup.Rules.GameMode == GameMode.OneForThree)
            DealTriples();
    }

    public int[] OrangeCards { get; }

    public SortedDictionary<int, Kinship> Kinships { get; } = [];

    public SortedDictionary<int, int[]> OneForThree { get; } = [];

    public HeroPool Pool() => new(content, heroes.Select(row => row.Id));

    // Heroes keep their number of races and their class; the races themselves change hands.
    void DealRaces()
    {
        var races = heroes.SelectMany(row => new[] { row.Kinship.Race1, row.Kinship.Race2 }).Where(race => race != 0).ToArray();
        random.Shuffle(races.AsSpan());
        var next = 0;
        foreach (var hero in heroes)
        {
            var first = races[next++];
            var second = 0;
            if (hero.Kinship.Race2 != 0)
            {
                var other = Array.FindIndex(races, next, race => race != first);
                if (other >= 0)
                {
                    (races[next], races[other]) = (races[other], races[next]);
                    second = races[next];
                }
                next++;
            }
            for (var star = 0; star < hero.MaxStar; star++)
                Kinships[hero.Id + star] = new Kinship(first, second, hero.Kinship.Class);
        }
    }

    void DealTriples()
    {
        foreach (var race in content.SynergiesInOrder.Where(synergy => synergy.IsRace))
        {
            var members = heroes.Where(hero => hero.Kinship.Has(race.Id)).ToArray();
            if (members.Length > 0)
                OneForThree[race.Id] = [members[random.Next(members.Length)].Id];
        }
    }
}

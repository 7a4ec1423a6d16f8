namespace Mirevo.BattleCore;

/// <summary>What chance decides about a match before it begins: which heroes take part, and in some modes what they are.</summary>
sealed class MatchDeal
{
    readonly MatchContent _content;
    readonly CharacterRow[] _heroes;
    RandomStream _random;

    public MatchDeal(MatchContent content, MatchSetup setup)
    {
        _content = content;
        _random = new RandomStream(setup.Seed, RandomUse.Mode);
        var all = setup.Rules.Heroes.Select(id => content.Characters[id]).ToArray();
        var dearest = all.Where(row => row.Quality == HeroPool.Qualities - 1).Select(row => row.Id).ToArray();
        _random.Shuffle(dearest.AsSpan());
        OrangeCards = [.. dearest.Take(content.OrangeCards).Order()];
        _heroes = [.. all.Where(row => row.Quality < HeroPool.Qualities - 1 || OrangeCards.Contains(row.Id))];

        if (setup.Rules.GameMode == GameMode.RandomRaces)
            DealRaces();
        if (setup.Rules.GameMode == GameMode.OneForThree)
            DealTriples();
    }

    public int[] OrangeCards { get; }

    public SortedDictionary<int, Kinship> Kinships { get; } = [];

    public SortedDictionary<int, int[]> OneForThree { get; } = [];

    public HeroPool Pool() => new(_content, _heroes.Select(row => row.Id));

    // Heroes keep their number of races and their class; the races themselves change hands.
    void DealRaces()
    {
        var races = _heroes.SelectMany(row => new[] { row.Kinship.Race1, row.Kinship.Race2 }).Where(race => race != 0).ToArray();
        _random.Shuffle(races.AsSpan());
        var next = 0;
        foreach (var hero in _heroes)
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
        foreach (var race in _content.SynergiesInOrder.Where(synergy => synergy.IsRace))
        {
            var members = _heroes.Where(hero => hero.Kinship.Has(race.Id)).ToArray();
            if (members.Length > 0)
                OneForThree[race.Id] = [members[_random.Next(members.Length)].Id];
        }
    }
}

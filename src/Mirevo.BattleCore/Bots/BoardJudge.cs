namespace Mirevo.BattleCore;

/// <summary>How good a computer player finds a set of pieces together. Each has its own taste for synergies.</summary>
sealed class BoardJudge
{
    const int MostMembers = 13;
    const int Commitment = 70;

    readonly MatchContent content;
    readonly IReadOnlyDictionary<int, Kinship> kinships;
    readonly Dictionary<int, Known> pieces = [];
    readonly int[] tastes;
    readonly bool[] committed;

    // Weight of each synergy with so many members: on its own members, and on the whole board. One row more for "no synergy".
    readonly int[] own;
    readonly int[] team;

    public BoardJudge(MatchContent content, IReadOnlyDictionary<int, Kinship> kinships, BotGrade grade, ref RandomStream random)
    {
        this.content = content;
        this.kinships = kinships;
        tastes = new int[content.SynergiesInOrder.Length];
        committed = new bool[tastes.Length + 1];
        for (var i = 0; i < tastes.Length; i++) tastes[i] = grade == BotGrade.Gentle ? 0 : 85 + random.Next(31);
        own = new int[(tastes.Length + 1) * MostMembers];
        team = new int[own.Length];
        Weigh();
    }

    public int PieceValue(int id) => Know(id).Value;

    /// <summary>Value of a line-up; copies of one hero count once for synergies.</summary>
    public long Value(ReadOnlySpan<int> ids)
    {
        Span<int> members = stackalloc int[tastes.Length + 1];
        Span<Known> known = stackalloc Known[ids.Length];
        for (var i = 0; i < ids.Length; i++)
        {
            known[i] = Know(ids[i]);
            if (IsCopy(known[..i], known[i].Hero)) continue;
            members[known[i].First]++;
            members[known[i].Second]++;
            members[known[i].Third]++;
        }
        members[^1] = 0;

        var common = 1000;
        for (var i = 0; i < tastes.Length; i++) common += team[Entry(i, members[i])];
        var sum = 0L;
        foreach (ref readonly var piece in known)
        {
            var share = common + own[Entry(piece.First, members[piece.First])] + own[Entry(piece.Second, members[piece.Second])]
                + own[Entry(piece.Third, members[piece.Third])];
            sum += (long)piece.Value * share;
        }
        return sum;
    }

    /// <summary>Sets its heart on the two synergies that are strongest among its pieces.</summary>
    public void Commit(IEnumerable<int> ids)
    {
        var strength = new long[tastes.Length + 1];
        foreach (var piece in ids.Select(Know).DistinctBy(piece => piece.Hero))
        {
            strength[piece.First] += piece.Value;
            strength[piece.Second] += piece.Value;
            strength[piece.Third] += piece.Value;
        }
        Array.Clear(committed);
        foreach (var best in Enumerable.Range(0, tastes.Length).OrderByDescending(i => strength[i]).Take(2)) committed[best] = true;
        Weigh();
    }

    /// <summary>The piece belongs to a synergy that it wants to complete.</summary>
    public bool IsCommitted(int id)
    {
        var piece = Know(id);
        return committed[piece.First] || committed[piece.Second] || committed[piece.Third];
    }

    static bool IsCopy(ReadOnlySpan<Known> before, int hero)
    {
        foreach (ref readonly var piece in before)
            if (piece.Hero == hero) return true;
        return false;
    }

    static int Entry(int synergy, int members) => synergy * MostMembers + Math.Min(members, MostMembers - 1);

    // A tier counts fully, every member beyond the first a quarter: half-finished synergies are worth keeping.
    void Weigh()
    {
        for (var i = 0; i < tastes.Length; i++)
        {
            var synergy = content.SynergiesInOrder[i];
            var taste = tastes[i] == 0 ? 0 : tastes[i] + (committed[i] ? Commitment : 0);
            for (var members = 1; members < MostMembers; members++)
            {
                var weight = (synergy.TierOf(members) * 100 + 25 * (members - 1)) * taste / 100;
                var isOwn = synergy.Tiers[0].Scope == SynergyScope.Self;
                own[Entry(i, members)] = isOwn ? weight * 260 / 100 : 0;
                team[Entry(i, members)] = isOwn ? 0 : weight * 90 / 100;
            }
        }
    }

    Known Know(int id)
    {
        if (pieces.TryGetValue(id, out var known)) return known;
        var row = content.Characters[id];
        var kinship = RuleFunctions.KinshipOf(row, kinships);
        known = new Known(row.BaseId, BattleCore.PieceValue.Of(row), Index(kinship.Race1), Index(kinship.Race2), Index(kinship.Class));
        return pieces[id] = known;
    }

    int Index(int synergyId) => content.SynergyIndex(synergyId) is >= 0 and var index ? index : tastes.Length;

    readonly record struct Known(int Hero, int Value, int First, int Second, int Third);
}

namespace Mirevo.BattleCore;

/// <summary>What a computer player thinks of pieces and synergies. Each has its own taste.</summary>
sealed class BoardJudge
{
    const int MostMembers = 13;

    readonly MatchContent content;
    readonly IReadOnlyDictionary<int, Kinship> kinships;
    readonly Dictionary<int, JudgedPiece> pieces = [];
    readonly Dictionary<int, int> heroes = [];
    readonly int[] tastes;
    readonly bool[] committed;
    int devotion;

    // One row more for "no synergy".
    readonly int[] own;
    readonly int[] team;

    public BoardJudge(MatchContent content, IReadOnlyDictionary<int, Kinship> kinships, BotGrade grade, ref RandomStream random)
    {
        this.content = content;
        this.kinships = kinships;
        tastes = new int[content.SynergiesInOrder.Length];
        committed = new bool[tastes.Length + 1];
        for (var i = 0; i < tastes.Length; i++)
            tastes[i] = grade == BotGrade.Gentle ? 0 : 85 + random.Next(31);
        own = new int[(tastes.Length + 1) * MostMembers];
        team = new int[own.Length];
        Weigh();
    }

    /// <summary>Synergies, and one more that stands for none.</summary>
    public int Synergies => committed.Length;

    public int PieceValue(int id) => Know(id).Value;

    /// <summary>What a synergy with so many members adds to each of them, in thousandths of its value.</summary>
    public int OwnShare(int synergy, int members) => own[Entry(synergy, members)];

    /// <summary>What a synergy with so many members adds to the whole board.</summary>
    public int TeamShare(int synergy, int members) => team[Entry(synergy, members)];

    /// <summary>Sets its heart on the synergies that are strongest among its pieces.</summary>
    /// <param name="devotion">How much more they are worth to it, in percent.</param>
    public void Commit(IEnumerable<int> ids, int count, int devotion)
    {
        this.devotion = devotion;
        var strength = new long[tastes.Length + 1];
        foreach (var piece in ids.Select(Know).DistinctBy(piece => piece.Hero))
        {
            strength[piece.First] += piece.Value;
            strength[piece.Second] += piece.Value;
            strength[piece.Third] += piece.Value;
        }
        Array.Clear(committed);
        foreach (var best in Enumerable.Range(0, tastes.Length).OrderByDescending(i => strength[i]).Take(count))
            committed[best] = true;
        Weigh();
    }

    /// <summary>The piece belongs to a synergy that it wants to complete.</summary>
    public bool IsCommitted(int id)
    {
        var piece = Know(id);
        return committed[piece.First] || committed[piece.Second] || committed[piece.Third];
    }

    public JudgedPiece Know(int id)
    {
        if (pieces.TryGetValue(id, out var known))
            return known;
        var row = content.Characters[id];
        var kinship = RuleFunctions.KinshipOf(row, kinships);
        heroes.TryAdd(row.BaseId, heroes.Count);
        known = new JudgedPiece(id, heroes[row.BaseId], BattleCore.PieceValue.Of(row), Index(kinship.Race1),
            Index(kinship.Race2), Index(kinship.Class));
        return pieces[id] = known;
    }

    static int Entry(int synergy, int members) => synergy * MostMembers + Math.Min(members, MostMembers - 1);

    // A tier counts fully, every member beyond the first a quarter: half-finished synergies are worth keeping.
    void Weigh()
    {
        for (var i = 0; i < tastes.Length; i++)
        {
            var synergy = content.SynergiesInOrder[i];
            var taste = tastes[i] == 0 ? 0 : tastes[i] + (committed[i] ? devotion : 0);
            for (var members = 1; members < MostMembers; members++)
            {
                var weight = (synergy.TierOf(members) * 100 + 25 * (members - 1)) * taste / 100;
                var isOwn = synergy.Tiers[0].Scope == SynergyScope.Self;
                own[Entry(i, members)] = isOwn ? weight * 260 / 100 : 0;
                team[Entry(i, members)] = isOwn ? 0 : weight * 130 / 100;
            }
        }
    }

    int Index(int synergyId) => content.SynergyIndex(synergyId) is >= 0 and var index ? index : tastes.Length;
}

namespace Mirevo.BattleCore;

/// <summary>What a computer player thinks of pieces and synergies. Each has its own taste.</summary>
sealed class BoardJudge
{
    const int MostMembers = 13;

    readonly MatchContent _content;
    readonly IReadOnlyDictionary<int, Kinship> _kinships;
    readonly Dictionary<int, JudgedPiece> _pieces = [];
    readonly Dictionary<int, int> _heroes = [];
    readonly int[] _tastes;
    readonly bool[] _committed;
    int _devotion;

    // One row more for "no synergy".
    readonly int[] _own;
    readonly int[] _team;

    public BoardJudge(MatchContent content, IReadOnlyDictionary<int, Kinship> kinships, BotGrade grade, ref RandomStream random)
    {
        _content = content;
        _kinships = kinships;
        _tastes = new int[content.SynergiesInOrder.Length];
        _committed = new bool[_tastes.Length + 1];
        for (var i = 0; i < _tastes.Length; i++)
            _tastes[i] = grade == BotGrade.Gentle ? 0 : 85 + random.Next(31);
        _own = new int[(_tastes.Length + 1) * MostMembers];
        _team = new int[_own.Length];
        Weigh();
    }

    /// <summary>Synergies, and one more that stands for none.</summary>
    public int Synergies => _committed.Length;

    public int PieceValue(int id) => Know(id).Value;

    /// <summary>What a synergy with so many members adds to each of them, in thousandths of its value.</summary>
    public int OwnShare(int synergy, int members) => _own[Entry(synergy, members)];

    /// <summary>What a synergy with so many members adds to the whole board.</summary>
    public int TeamShare(int synergy, int members) => _team[Entry(synergy, members)];

    /// <summary>Sets its heart on the synergies that are strongest among its pieces.</summary>
    /// <param name="devotion">How much more they are worth to it, in percent.</param>
    public void Commit(IEnumerable<int> ids, int count, int devotion)
    {
        _devotion = devotion;
        var strength = new long[_tastes.Length + 1];
        foreach (var piece in ids.Select(Know).DistinctBy(piece => piece.Hero))
        {
            strength[piece.First] += piece.Value;
            strength[piece.Second] += piece.Value;
            strength[piece.Third] += piece.Value;
        }
        Array.Clear(_committed);
        foreach (var best in Enumerable.Range(0, _tastes.Length).OrderByDescending(i => strength[i]).Take(count))
            _committed[best] = true;
        Weigh();
    }

    /// <summary>The piece belongs to a synergy that it wants to complete.</summary>
    public bool IsCommitted(int id)
    {
        var piece = Know(id);
        return _committed[piece.First] || _committed[piece.Second] || _committed[piece.Third];
    }

    public JudgedPiece Know(int id)
    {
        if (_pieces.TryGetValue(id, out var known))
            return known;
        var row = _content.Characters[id];
        var kinship = RuleFunctions.KinshipOf(row, _kinships);
        _heroes.TryAdd(row.BaseId, _heroes.Count);
        known = new JudgedPiece(id, _heroes[row.BaseId], BattleCore.PieceValue.Of(row), Index(kinship.Race1),
            Index(kinship.Race2), Index(kinship.Class));
        return _pieces[id] = known;
    }

    static int Entry(int synergy, int members) => synergy * MostMembers + Math.Min(members, MostMembers - 1);

    // A tier counts fully, every member beyond the first a quarter: half-finished synergies are worth keeping.
    void Weigh()
    {
        for (var i = 0; i < _tastes.Length; i++)
        {
            var synergy = _content.SynergiesInOrder[i];
            var taste = _tastes[i] == 0 ? 0 : _tastes[i] + (_committed[i] ? _devotion : 0);
            for (var members = 1; members < MostMembers; members++)
            {
                var weight = (synergy.TierOf(members) * 100 + 25 * (members - 1)) * taste / 100;
                var isOwn = synergy.Tiers[0].Scope == SynergyScope.Self;
                _own[Entry(i, members)] = isOwn ? weight * 260 / 100 : 0;
                _team[Entry(i, members)] = isOwn ? 0 : weight * 130 / 100;
            }
        }
    }

    int Index(int synergyId) => _content.SynergyIndex(synergyId) is >= 0 and var index ? index : _tastes.Length;
}

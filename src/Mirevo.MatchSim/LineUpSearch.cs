using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>
/// Finds heroes that win together. Who stands on a board with most of a line-up plays it. Line-ups are chosen by some matches and measured
/// by others: what was chosen for its luck loses it there. They are chosen for what they win against boards of the same worth, or else the
/// advice would be to be rich.
/// </summary>
sealed class LineUpSearch
{
    public const int Size = 8;

    /// <summary>Boards are full by then, and most players are still there.</summary>
    const int FirstRound = 14, LastRound = 26;

    /// <summary>Heroes on the board that count as playing the line-up.</summary>
    const int Most = 5;

    /// <summary>Fights that a line-up begins with, won as usual, so that a few lucky ones don't decide.</summary>
    const int Doubt = 300;

    /// <summary>Boards are equally worth within so much gold.</summary>
    const int Alike = 8;

    /// <summary>Pieces that make one with another star.</summary>
    const int Copies = 3;

    readonly CharacterRow[] _heroes;
    readonly Board[] _chosenBy, _measuredBy;

    /// <param name="matches">Half of them for each of the two.</param>
    public LineUpSearch(MatchContent content, ModeRules mode, int matches, int seed)
    {
        _heroes = [.. content.Characters.Values.Where(hero => hero is { Kind: CharacterKind.Hero, Star: 1 }).OrderBy(hero => hero.Id)];
        var places = _heroes.Select((hero, place) => (hero.Id, place)).ToDictionary(pair => pair.Id, pair => pair.place);
        (_chosenBy, _measuredBy) = (Play(seed), Play(seed + matches / 2));

        Board[] Play(int first)
        {
            var played = Enumerable.Range(first, matches / 2).AsParallel()
                .SelectMany(match => BoardsOf(Game.Play(content, mode, match).Match))
                .ToLookup(static entry => (entry.Board.Round, entry.Worth / Alike), static entry => entry.Board);
            return [.. played.SelectMany(static alike =>
            {
                var usual = alike.Average(static board => board.Won);
                return alike.Select(board => board with { Better = board.Won - usual });
            })];
        }

        IEnumerable<(Board Board, int Worth)> BoardsOf(MatchRules match) =>
            from player in match.State.Players
            from record in match.RecordsOf(player.Index)
            where record is { IsCreepRound: false, Round: >= FirstRound and <= LastRound, FightSteps: > 0 }
            let heroes = record.Lineup.Aggregate(0ul,
                (set, piece) => places.TryGetValue(content.Characters[piece.Id].BaseId, out var place) ? set | 1ul << place : set)
            select (new Board(heroes, record.IsWinner ? 1 : record.IsDraw ? .5f : 0, record.Round),
                record.Lineup.Sum(piece => WorthOf(content.Characters[piece.Id])));

        static int WorthOf(CharacterRow piece) => piece.Price * (int)Math.Pow(Copies, piece.Star - 1);
    }

    /// <summary>The best line-up around a synergy; null if it is hardly ever played.</summary>
    public FoundLineUp? Around(SynergyRow synergy)
    {
        var members = SetOf(_heroes.Where(hero => hero.Kinship.Has(synergy.Id)));
        var needed = synergy.Tiers[Math.Min(1, synergy.Tiers.Count - 1)].Needs;
        var lineUp = Begin(members, needed);
        for (var best = Score(lineUp); ;)
        {
            var next = Neighbours(lineUp).Where(other => BitOperations.PopCount(other & members) >= needed).MaxBy(Score);
            if (Score(next) <= best)
                break;
            (lineUp, best) = (next, Score(next));
        }
        var played = _measuredBy.Where(board => IsPlayed(board, lineUp)).ToArray();
        return played.Length < Doubt
            ? null : new FoundLineUp(synergy, [.. HeroesIn(lineUp).OrderBy(hero => hero.Price).ThenBy(hero => hero.Id)],
                played.Average(board => board.Won))
                {
                    Early = Won(played.Where(static board => board.Round < (FirstRound + LastRound) / 2)),
                    Late = Won(played.Where(static board => board.Round > (FirstRound + LastRound) / 2)),
                    Priority = [.. HeroesIn(lineUp).OrderByDescending(hero => WorthOf(hero, played)).Take(2)],
                    Substitutes = [.. HeroesIn(lineUp).OrderByDescending(hero => hero.Price).Take(2)
                        .Select(hero => (hero, SubstituteFor(hero, lineUp))).Where(pair => pair.Item2 is not null)!],
                };
    }

    static bool IsPlayed(in Board board, ulong lineUp) => BitOperations.PopCount(board.Heroes & lineUp) >= Most;

    static bool AreKin(Kinship one, Kinship other) => one.Has(other.Race1) || one.Has(other.Race2) || one.Has(other.Class);

    static double Won(IEnumerable<Board> boards) => boards.Select(static board => board.Won).DefaultIfEmpty(.5f).Average();

    /// <summary>Who stands most often beside so many members, and the members first.</summary>
    ulong Begin(ulong members, int needed)
    {
        var boards = _chosenBy.Where(board => BitOperations.PopCount(board.Heroes & members) >= needed).ToArray();
        var ranked = Enumerable.Range(0, _heroes.Length)
            .OrderByDescending(place => boards.Sum(board => (board.Heroes >> place & 1) * board.Won)).ToArray();
        return ranked.Where(place => (members >> place & 1) != 0).Take(needed).Union(ranked).Take(Size)
            .Aggregate(0ul, static (set, place) => set | 1ul << place);
    }

    IEnumerable<ulong> Neighbours(ulong lineUp) =>
        from gone in Enumerable.Range(0, _heroes.Length).Where(place => (lineUp >> place & 1) != 0)
        from come in Enumerable.Range(0, _heroes.Length).Where(place => (lineUp >> place & 1) == 0)
        select lineUp & ~(1ul << gone) | 1ul << come;

    double Score(ulong lineUp)
    {
        var (fights, better) = ((double)Doubt, 0d);
        foreach (ref readonly var board in _chosenBy.AsSpan())
            if (IsPlayed(board, lineUp))
                (fights, better) = (fights + 1, better + board.Better);
        return better / fights;
    }

    double WorthOf(CharacterRow hero, Board[] played)
    {
        var one = SetOf([hero]);
        return Won(played.Where(board => (board.Heroes & one) != 0)) - Won(played.Where(board => (board.Heroes & one) == 0));
    }

    /// <summary>Of the same kin, no dearer, and the best of those beside the others.</summary>
    CharacterRow? SubstituteFor(CharacterRow hero, ulong lineUp)
    {
        var others = lineUp & ~SetOf([hero]);
        var boards = _measuredBy.Where(board => BitOperations.PopCount(board.Heroes & others) >= Most - 1).ToArray();
        return _heroes.Where(other => (SetOf([other]) & lineUp) == 0 && other.Price <= hero.Price && AreKin(other.Kinship, hero.Kinship))
            .Select(other => (Hero: other, Boards: boards.Where(board => (board.Heroes & SetOf([other])) != 0).ToArray()))
            .Where(static entry => entry.Boards.Length >= Doubt / 3)
            .OrderByDescending(static entry => Won(entry.Boards)).FirstOrDefault().Hero;
    }

    ulong SetOf(IEnumerable<CharacterRow> some) => some.Aggregate(0ul, (set, hero) => set | 1ul << Array.IndexOf(_heroes, hero));

    IEnumerable<CharacterRow> HeroesIn(ulong set) => _heroes.Where((_, place) => (set >> place & 1) != 0);

    /// <param name="Heroes">A bit for each hero.</param>
    /// <param name="Won">1, 0, or a half for a draw.</param>
    readonly record struct Board(ulong Heroes, float Won, int Round)
    {
        /// <summary>Than boards of the same worth usually do.</summary>
        public float Better { get; init; }
    }
}

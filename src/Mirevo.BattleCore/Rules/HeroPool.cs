namespace Mirevo.BattleCore;

/// <summary>The copies of heroes that all shops of a match share.</summary>
public sealed class HeroPool
{
    public const int Qualities = 5;

    readonly MatchContent content;
    readonly SortedDictionary<int, int> left = [];
    readonly int[][] heroes;

    /// <param name="ids">Heroes with one star that take part.</param>
    public HeroPool(MatchContent content, IEnumerable<int> ids)
    {
        this.content = content;
        foreach (var id in ids) left[id] = content.Characters[id].Copies;
        heroes = [.. Enumerable.Range(0, Qualities).Select(quality => left.Keys.Where(id => content.Characters[id].Quality == quality).ToArray())];
    }

    /// <summary>Copies left by hero, in order of the ids.</summary>
    public IReadOnlyDictionary<int, int> Left => left;
}

namespace Mirevo.BattleCore;

/// <summary>The copies of heroes that all shops of a match share.</summary>
public sealed class HeroPool
{
    public const int Qualities = 5;

    readonly MatchContent _content;
    readonly OrderedDictionary<int, int> _left = [];
    readonly int[][] _heroes;

    /// <param name="ids">Heroes with one star that take part.</param>
    public HeroPool(MatchContent content, IEnumerable<int> ids)
    {
        _content = content;
        foreach (var id in ids.Order())
            _left[id] = content.Characters[id].Copies;
        _heroes = new int[Qualities][];
        for (var quality = 0; quality < Qualities; quality++)
            _heroes[quality] = [.. _left.Keys.Where(id => content.Characters[id].Quality == quality)];
    }

    /// <summary>Copies left by hero, in order of the ids. Negative when test commands took more than there were.</summary>
    public IReadOnlyDictionary<int, int> Left => _left;

    /// <summary>Takes a copy for a shop slot: the quality by its odds, then the hero by copies left. 0 when the pool is empty.</summary>
    /// <param name="odds">Weight of each quality.</param>
    /// <param name="isMeant">Which heroes are looked for; all if it is missing.</param>
    internal int Draw(int[] odds, ref RandomStream random, Func<int, bool>? isMeant = null)
    {
        Span<int> weights = stackalloc int[Qualities];
        for (var quality = 0; quality < Qualities; quality++)
            weights[quality] = CopiesOf(quality, isMeant) > 0 ? odds[quality] : 0;
        var drawn = Choose(weights, ref random);
        if (drawn < 0)
            return 0;

        Span<int> copies = stackalloc int[_heroes[drawn].Length];
        for (var i = 0; i < copies.Length; i++)
            copies[i] = CopiesLeft(_heroes[drawn][i], isMeant);
        var id = _heroes[drawn][Choose(copies, ref random)];
        _left[id]--;
        return id;
    }

    /// <param name="id">Hero with any number of stars.</param>
    internal void Return(int id, int copies)
    {
        var hero = _content.Characters[id].BaseId;
        _left[hero] = _left.GetValueOrDefault(hero) + copies;
    }

    internal void Take(int id, int copies) => Return(id, -copies);

    static int Choose(ReadOnlySpan<int> weights, ref RandomStream random)
    {
        var sum = 0;
        foreach (var weight in weights)
            sum += weight;
        if (sum == 0)
            return -1;
        var rest = random.Next(sum);
        var index = 0;
        while (rest >= weights[index])
            rest -= weights[index++];
        return index;
    }

    int CopiesOf(int quality, Func<int, bool>? isMeant)
    {
        var sum = 0;
        foreach (var id in _heroes[quality])
            sum += CopiesLeft(id, isMeant);
        return sum;
    }

    int CopiesLeft(int id, Func<int, bool>? isMeant) => isMeant?.Invoke(id) == false ? 0 : Math.Max(0, _left[id]);
}

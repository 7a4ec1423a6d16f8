namespace Mirevo.MatchSim;

/// <summary>How often each thing came.</summary>
sealed class Counter<T>
    where T : notnull
{
    readonly SortedDictionary<T, int> _counts = [];

    public IEnumerable<T> Things => _counts.Keys;

    public int Total => _counts.Values.Sum();

    public int this[T thing] => _counts.GetValueOrDefault(thing);

    public void Add(T thing, int times = 1) => _counts[thing] = this[thing] + times;

    public void Add(Counter<T> other)
    {
        foreach (var (thing, times) in other._counts)
            Add(thing, times);
    }
}

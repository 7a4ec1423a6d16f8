namespace Mirevo.MatchSim;

/// <summary>How often each thing came.</summary>
sealed class Counter<T>
    where T : notnull
{
    readonly SortedDictionary<T, int> counts = [];

    public IEnumerable<T> Things => counts.Keys;

    public int Total => counts.Values.Sum();

    public int this[T thing] => counts.GetValueOrDefault(thing);

    public void Add(T thing, int times = 1) => counts[thing] = this[thing] + times;

    public void Add(Counter<T> other)
    {
        foreach (var (thing, times) in other.counts)
            Add(thing, times);
    }
}

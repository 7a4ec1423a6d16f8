namespace Mirevo.Engine;

/// <summary>
/// Goes through a list as it was at the beginning, while hooks add, remove and move its items. Walks may be nested, and leave
/// no garbage.
/// </summary>
ref struct SteadyWalk<T>
{
    /// <summary>What all walks of a thread still have before them.</summary>
    [ThreadStatic] static List<T>? shared;

    readonly List<T> pile = shared ??= [];
    readonly int first, end;
    int at;

    public SteadyWalk(IReadOnlyList<T> items)
    {
        first = pile.Count;
        pile.AddRange(items);
        (at, end) = (first - 1, pile.Count);
    }

    public readonly T Current => pile[at];

    public readonly SteadyWalk<T> GetEnumerator() => this;

    public bool MoveNext() => ++at < end;

    public readonly void Dispose() => pile.RemoveRange(first, pile.Count - first);
}

namespace Mirevo.Engine;

/// <summary>
/// Goes through a list as it was at the beginning, while hooks add, remove and move its items. Walks may be nested, and leave
/// no garbage.
/// </summary>
ref struct SteadyWalk<T>
{
    /// <summary>What all walks of a thread still have before them.</summary>
    [ThreadStatic] static List<T>? _shared;

    readonly List<T> _pile = _shared ??= [];
    readonly int _first, _end;
    int _at;

    public SteadyWalk(IReadOnlyList<T> items)
    {
        _first = _pile.Count;
        _pile.AddRange(items);
        (_at, _end) = (_first - 1, _pile.Count);
    }

    public readonly T Current => _pile[_at];

    public readonly SteadyWalk<T> GetEnumerator() => this;

    public bool MoveNext() => ++_at < _end;

    public readonly void Dispose() => _pile.RemoveRange(_first, _pile.Count - _first);
}

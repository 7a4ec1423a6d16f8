using System.Collections;

namespace Mirevo.MatchSim;

/// <summary>How the players ended who had something, by what they had.</summary>
sealed class Places<T> : IEnumerable<KeyValuePair<T, Place>>
    where T : notnull
{
    readonly SortedDictionary<T, Place> _places = [];

    public Place Of(T thing) => _places.GetValueOrDefault(thing);

    public void Count(IEnumerable<T> things, int rank)
    {
        foreach (var thing in things)
            _places[thing] = Of(thing) + new Place(1, rank + 1, rank == 0 ? 1 : 0);
    }

    public void Add(Places<T> others)
    {
        foreach (var (thing, place) in others)
            _places[thing] = Of(thing) + place;
    }

    public IEnumerator<KeyValuePair<T, Place>> GetEnumerator() => _places.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

using System.Runtime.CompilerServices;

namespace Mirevo.Benchmarks.Entities;

/// <summary>The yardstick: what one would write by hand for exactly this case.</summary>
sealed class PlainArrays(int count)
{
    public const float Step = .016f;

    readonly Place[] _places = new Place[count];
    readonly Speed[] _speeds = new Speed[count];
    readonly Age[] _ages = new Age[count];

    public int Count { get; private set; } = count;

    public void Move() => Move(_places, _speeds, _ages);

    /// <summary>The same by number, one after the other.</summary>
    public void MoveEach(int[] order)
    {
        foreach (var index in order)
            _places[index].Value.X += Step;
    }

    /// <summary>
    /// The very same code for arrays and chunks: two copies of such a loop can differ by a third, depending on where in memory
    /// the compiler puts them.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void Move(Span<Place> places, ReadOnlySpan<Speed> speeds, Span<Age> ages)
    {
        for (var i = 0; i < places.Length; i++)
        {
            places[i].Value += speeds[i].Value * Step;
            ages[i].Seconds += Step;
        }
    }

    /// <summary>Moves the first row to the other set; the last one fills the gap.</summary>
    public void GiveTo(PlainArrays other)
    {
        var (to, last) = (other.Count++, --Count);
        (other._places[to], other._speeds[to], other._ages[to]) = (_places[0], _speeds[0], _ages[0]);
        (_places[0], _speeds[0], _ages[0]) = (_places[last], _speeds[last], _ages[last]);
    }

    public PlainArrays Emptied()
    {
        Count = 0;
        return this;
    }
}

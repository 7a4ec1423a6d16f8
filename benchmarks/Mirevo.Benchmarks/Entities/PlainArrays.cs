using System.Runtime.CompilerServices;

namespace Mirevo.Benchmarks.Entities;

/// <summary>The yardstick: what one would write by hand for exactly this case.</summary>
sealed class PlainArrays(int count)
{
    public const float Step = .016f;

    readonly Place[] places = new Place[count];
    readonly Speed[] speeds = new Speed[count];
    readonly Age[] ages = new Age[count];

    public int Count { get; private set; } = count;

    public void Move() => Move(places, speeds, ages);

    /// <summary>The same by number, one after the other.</summary>
    public void MoveEach(int[] order)
    {
        foreach (var index in order)
            places[index].Value.X += Step;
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
        (other.places[to], other.speeds[to], other.ages[to]) = (places[0], speeds[0], ages[0]);
        (places[0], speeds[0], ages[0]) = (places[last], speeds[last], ages[last]);
    }

    public PlainArrays Emptied()
    {
        Count = 0;
        return this;
    }
}

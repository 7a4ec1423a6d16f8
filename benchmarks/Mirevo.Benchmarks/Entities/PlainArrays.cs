namespace Mirevo.Benchmarks.Entities;

/// <summary>The yardstick: what one would write by hand for exactly this case.</summary>
sealed class PlainArrays(int count)
{
    readonly Vector3[] places = new Vector3[count];
    readonly Vector3[] speeds = new Vector3[count];
    readonly float[] ages = new float[count];

    public int Count { get; private set; } = count;

    public void Move(float seconds)
    {
        Vector3[] places = this.places, speeds = this.speeds;
        var ages = this.ages;
        for (var i = 0; i < places.Length; i++)
        {
            places[i] += speeds[i] * seconds;
            ages[i] += seconds;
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

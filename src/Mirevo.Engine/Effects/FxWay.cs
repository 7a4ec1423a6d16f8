namespace Mirevo.Engine;

/// <summary>The last places of something that moves, newest first.</summary>
sealed class FxWay
{
    const int Most = 24;
    const float Spacing = .04f;

    readonly Vector3[] places = new Vector3[Most];
    readonly float[] ages = new float[Most];

    public int Count { get; private set; }

    public Vector3 this[int index] => places[index];

    public float AgeOf(int index) => ages[index];

    public void Clear() => Count = 0;

    public void Age(float seconds)
    {
        for (var i = 0; i < Count; i++)
            ages[i] += seconds;
    }

    /// <summary>Moves the newest place along; leaves a new one behind now and then.</summary>
    public void GoTo(Vector3 place, float scale)
    {
        if (Count < 2 || Vector3.Distance(places[0], place) > Spacing * scale)
        {
            Count = Math.Min(Count + 1, Most);
            Array.Copy(places, 0, places, 1, Count - 1);
            Array.Copy(ages, 0, ages, 1, Count - 1);
        }
        (places[0], ages[0]) = (place, 0);
    }
}

namespace Mirevo.Engine;

/// <summary>The last places of something that moves, newest first.</summary>
sealed class FxWay
{
    const int Most = 24;
    const float Spacing = .04f;

    readonly Vector3[] _places = new Vector3[Most];
    readonly float[] _ages = new float[Most];

    public int Count { get; private set; }

    public Vector3 this[int index] => _places[index];

    public float AgeOf(int index) => _ages[index];

    public void Clear() => Count = 0;

    public void Age(float seconds)
    {
        for (var i = 0; i < Count; i++)
            _ages[i] += seconds;
    }

    /// <summary>Moves the newest place along; leaves a new one behind now and then.</summary>
    public void GoTo(Vector3 place, float scale)
    {
        if (Count < 2 || Vector3.Distance(_places[0], place) > Spacing * scale)
        {
            Count = Math.Min(Count + 1, Most);
            Array.Copy(_places, 0, _places, 1, Count - 1);
            Array.Copy(_ages, 0, _ages, 1, Count - 1);
        }
        (_places[0], _ages[0]) = (place, 0);
    }
}

namespace Mirevo.Engine;

/// <summary>A few rectangles that together cover all that was added.</summary>
sealed class Patches
{
    const int Most = 8;

    readonly Rect[] _all = new Rect[Most];
    int _count;

    public ReadOnlySpan<Rect> All => _all.AsSpan(0, _count);

    public void Clear() => _count = 0;

    /// <summary>Joins it with a neighbour, unless that would cover much more than both.</summary>
    public void Add(Rect added)
    {
        while (added is { Width: > 0, Height: > 0 })
        {
            var (nearest, least) = (-1, float.MaxValue);
            for (var i = 0; i < _count; i++)
            {
                var waste = AreaOf(_all[i].Joined(added)) - AreaOf(_all[i]) - AreaOf(added);
                if (waste < least)
                    (nearest, least) = (i, waste);
            }
            if (_count < Most && least > 0)
            {
                _all[_count++] = added;
                return;
            }
            added = added.Joined(_all[nearest]); // may touch others now
            _all[nearest] = _all[--_count];
        }
    }

    static float AreaOf(Rect rect) => rect.Width * rect.Height;
}

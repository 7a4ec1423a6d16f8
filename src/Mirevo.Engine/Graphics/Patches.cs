namespace Mirevo.Engine;

/// <summary>A few rectangles that together cover all that was added.</summary>
sealed class Patches
{
    const int Most = 8;

    readonly Rect[] all = new Rect[Most];
    int count;

    public ReadOnlySpan<Rect> All => all.AsSpan(0, count);

    public void Clear() => count = 0;

    /// <summary>Joins it with a neighbour, unless that would cover much more than both.</summary>
    public void Add(Rect added)
    {
        while (added is { Width: > 0, Height: > 0 })
        {
            var (nearest, least) = (-1, float.MaxValue);
            for (var i = 0; i < count; i++)
            {
                var waste = AreaOf(all[i].Joined(added)) - AreaOf(all[i]) - AreaOf(added);
                if (waste < least)
                    (nearest, least) = (i, waste);
            }
            if (count < Most && least > 0)
            {
                all[count++] = added;
                return;
            }
            added = added.Joined(all[nearest]); // may touch others now
            all[nearest] = all[--count];
        }
    }

    static float AreaOf(Rect rect) => rect.Width * rect.Height;
}

namespace Mirevo.Engine;

/// <summary>A target for pictures of changing sizes, with more room than they need: to clear a new one takes long.</summary>
sealed class RoomyTarget(string name)
{
    /// <summary>Pixels by which it grows.</summary>
    const int Step = 256;

    /// <summary>After so many pictures that needed less than half of it, it gets smaller.</summary>
    const int Patience = 100;

    /// <summary>Seconds without a picture after which it is given up: other windows and cameras often follow sooner.</summary>
    const double Kept = 10;

    int _wasted;
    double _usedAt;

    /// <summary>Null until something needs room.</summary>
    public Target? Current { get; private set; }

    /// <summary>There is one, but not with enough room.</summary>
    public bool WouldGrow(Vector2 size) => Current is { } known && (RoundUp(size.X) > known.Width || RoundUp(size.Y) > known.Height);

    public Target Fit(Vector2 size)
    {
        _usedAt = Time.Real;
        var (width, height) = (RoundUp(size.X), RoundUp(size.Y));
        if (Current is { } known)
        {
            _wasted = 2 * width * height < known.Width * known.Height ? _wasted + 1 : 0;
            if (_wasted < Patience)
            {
                if (known.Width >= width && known.Height >= height)
                    return known;
                (width, height) = (Math.Max(width, known.Width), Math.Max(height, known.Height));
            }
        }
        Free();
        return Current = new Target(width, height) { Name = name };
    }

    public void FreeUnused()
    {
        if (Current != null && Math.Abs(Time.Real - _usedAt) > Kept)
            Free();
    }

    public void Free()
    {
        Current.DestroyNow();
        (Current, _wasted) = (null, 0);
    }

    static int RoundUp(float pixels) => Math.Max(1, ((int)pixels + Step - 1) / Step) * Step;
}

namespace Mirevo.Client.Popups;

/// <summary>Where a tip goes beside a control, in the world.</summary>
readonly record struct TipPlace(eTipsPos Side, Vector2 Point)
{
    /// <summary>The pivot with which a tip lies on that side of its point.</summary>
    public Vector2 Pivot => Side switch
    {
        eTipsPos.Above => new Vector2(.5f, 0),
        eTipsPos.Below => new Vector2(.5f, 1),
        eTipsPos.Left => Vector2.One,
        _ => Vector2.UnitY,
    };

    /// <summary>Away from the control.</summary>
    public Vector2 Away => Side switch
    {
        eTipsPos.Above => Vector2.UnitY,
        eTipsPos.Below => -Vector2.UnitY,
        eTipsPos.Left => -Vector2.UnitX,
        _ => Vector2.UnitX,
    };

    /// <param name="side">Left to chance, the tip goes towards the middle of the screen.</param>
    public static TipPlace Beside(RectNode target, eTipsPos side)
    {
        if (side != eTipsPos.Auto)
            return At(side);
        var (x, y) = (target.Position.X, target.Position.Y);
        TipPlace? across = x > 0 ? At(eTipsPos.Left) : x < 0 ? At(eTipsPos.Right) : null;
        TipPlace? along = y > 0 ? At(eTipsPos.Below) : y < 0 ? At(eTipsPos.Above) : null;
        if (across is { } one && along is { } two)
            return one.Point.LengthSquared() <= two.Point.LengthSquared() ? one : two;
        return across ?? along ?? At(eTipsPos.Above);

        TipPlace At(eTipsPos chosen) => new(chosen, PointOf(target, chosen switch
        {
            eTipsPos.Left => Vector2.UnitY,
            eTipsPos.Right => Vector2.One,
            eTipsPos.Below => new Vector2(.5f, 0),
            _ => new Vector2(.5f, 1),
        }));
    }

    /// <param name="corner">From (0, 0) at the lower left to (1, 1).</param>
    static Vector2 PointOf(RectNode target, Vector2 corner) =>
        target.Position.AsVector2() + (corner - target.Pivot) * target.Rect.Size * target.Scale.AsVector2();
}

namespace Mirevo.Client.Popups;

/// <summary>Where a tip goes beside a control, in the world.</summary>
readonly record struct TipPlace(eTipsPos Side, Vector2 Point)
{
    /// <summary>The pivot with which a tip lies in the middle of that side.</summary>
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
    /// <param name="size">Of a tip that would cover the middle from above or below; such places are taken only when there is no other.</param>
    public static TipPlace Beside(RectNode target, eTipsPos side, Vector2 size = default)
    {
        if (side != eTipsPos.Auto)
            return At(target, side);
        var (x, y) = (target.Position.X, target.Position.Y);
        TipPlace? across = x > 0 ? At(target, eTipsPos.Left) : x < 0 ? At(target, eTipsPos.Right) : null;
        TipPlace? along = y > 0 ? At(target, eTipsPos.Below) : y < 0 ? At(target, eTipsPos.Above) : null;
        if (across is not { } one || along is not { } two)
            return across ?? along ?? At(target, eTipsPos.Above);
        var coversMiddle = two.Point.Length() <= Math.Max(size.X, size.Y) / 4;
        return coversMiddle || one.Point.LengthSquared() <= two.Point.LengthSquared() ? one : two;
    }

    /// <summary>The pivot of a large tip, which goes inwards along the edge that it stands at.</summary>
    /// <param name="target">Of the control.</param>
    /// <param name="edge">How far from the middle of the screen that begins.</param>
    public Vector2 PivotInwards(Vector2 target, Vector2 edge) => Side switch
    {
        eTipsPos.Above => new Vector2(Towards(target.X, edge.X, 0, 1), 0),
        eTipsPos.Below => new Vector2(Towards(target.X, edge.X, .07f, .93f), 1),
        eTipsPos.Left => new Vector2(1, Towards(target.Y, edge.Y, .15f, 1.02f)),
        _ => new Vector2(0, Towards(target.Y, edge.Y, .15f, 1)),
    };

    static float Towards(float place, float edge, float low, float high) => place < -edge ? low : place > edge ? high : .5f;

    static TipPlace At(RectNode target, eTipsPos side) => new(side, PointOf(target, side switch
    {
        eTipsPos.Left => Vector2.UnitY,
        eTipsPos.Right => Vector2.One,
        eTipsPos.Below => new Vector2(.5f, 0),
        _ => new Vector2(.5f, 1),
    }));

    /// <param name="corner">From (0, 0) at the lower left to (1, 1).</param>
    static Vector2 PointOf(RectNode target, Vector2 corner) =>
        target.Position.AsVector2() + (corner - target.Pivot) * target.Rect.Size * target.Scale.AsVector2();
}

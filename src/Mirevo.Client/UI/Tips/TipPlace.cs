namespace Mirevo.Client.UI;

/// <summary>World position of a tip next to a control.</summary>
readonly record struct TipPlace(eTipsPos Side, Vector2 Point)
{
    /// <summary>Pivot that centres a tip on that side.</summary>
    public Vector2 Pivot => Side switch
    {
        eTipsPos.Above => new Vector2(.5f, 0),
        eTipsPos.Below => new Vector2(.5f, 1),
        eTipsPos.Left => Vector2.One,
        _ => Vector2.UnitY,
    };

    /// <summary>Direction away from the control.</summary>
    public Vector2 Away => Side switch
    {
        eTipsPos.Above => Vector2.UnitY,
        eTipsPos.Below => -Vector2.UnitY,
        eTipsPos.Left => -Vector2.UnitX,
        _ => Vector2.UnitX,
    };

    /// <param name="side">With <see cref="eTipsPos.Auto"/>, the side facing the middle of the screen.</param>
    /// <param name="size">Size of a tip that shouldn't be above or below the control unless there is no space beside it.</param>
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

    /// <summary>Pivot that moves a large tip away from a nearby edge of the screen.</summary>
    /// <param name="target">Position of the control.</param>
    /// <param name="edge">Distance from the middle of the screen at which this starts.</param>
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

    /// <param name="corner">From (0, 0) at the bottom left to (1, 1).</param>
    static Vector2 PointOf(RectNode target, Vector2 corner) =>
        target.Position.AsVector2() + (corner - target.Pivot) * target.Rect.Size * target.Scale.AsVector2();
}

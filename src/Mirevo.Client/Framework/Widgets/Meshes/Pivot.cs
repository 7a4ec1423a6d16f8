namespace Mirevo.Client.Framework;

/// <summary>The point of a picture that lies at its node: columns by three, rows from the bottom.</summary>
public enum Pivot { LeftBottom, Bottom, RightBottom, Left, Center, Right, LeftTop, Top, RightTop }

static class Pivots
{
    /// <summary>How far a picture around its middle must go, as a share of its size.</summary>
    public static Vector2 Shift(this Pivot pivot) => new Vector2(1 - (int)pivot % 3, 1 - (int)pivot / 3) / 2;
}

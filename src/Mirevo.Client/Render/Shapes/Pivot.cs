namespace Mirevo.Client.Render;

/// <summary>The point of a picture that is at its node's position. Three per row, starting at the bottom.</summary>
public enum Pivot { LeftBottom, Bottom, RightBottom, Left, Center, Right, LeftTop, Top, RightTop }

static class Pivots
{
    /// <summary>Returns how far to move a centred picture, relative to its size.</summary>
    public static Vector2 Shift(this Pivot pivot) => new Vector2(1 - (int)pivot % 3, 1 - (int)pivot / 3) / 2;
}

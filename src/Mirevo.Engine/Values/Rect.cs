namespace Mirevo.Engine;

/// <summary>An upright rectangle from its lower left corner; Y points up.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 corner, Vector2 size) : this(corner.X, corner.Y, size.X, size.Y) { }

    public static Rect Around(Vector2 centre, Vector2 size) => new(centre - size / 2, size);

    public static Rect Between(Vector2 lower, Vector2 upper) => new(lower, upper - lower);

    public readonly float Right => X + Width;
    public readonly float Top => Y + Height;
    public readonly Vector2 Min => new(X, Y);
    public readonly Vector2 Max => new(Right, Top);
    public readonly Vector2 Size => new(Width, Height);
    public readonly Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public readonly bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;

    public readonly bool Overlaps(Rect other) => other.X < Right && X < other.Right && other.Y < Top && Y < other.Top;

    /// <summary>The common part; a size of 0 where there is none.</summary>
    public readonly Rect Clipped(Rect other)
    {
        var lower = Vector2.Max(Min, other.Min);
        return Between(lower, Vector2.Max(lower, Vector2.Min(Max, other.Max)));
    }

    /// <summary>The smallest one around both.</summary>
    public readonly Rect Joined(Rect other) => Between(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>The upright one around what a transformation makes of it.</summary>
    public readonly Rect Transformed(in Matrix3x2 matrix)
    {
        var (corner, across, up) =
            (Vector2.Transform(Min, matrix), Width * new Vector2(matrix.M11, matrix.M12), Height * new Vector2(matrix.M21, matrix.M22));
        return Between(corner + Vector2.Min(across, default) + Vector2.Min(up, default),
            corner + Vector2.Max(across, default) + Vector2.Max(up, default));
    }

    public readonly Rect Shrunk(float edge) => new(X + edge, Y + edge, Width - 2 * edge, Height - 2 * edge);
}

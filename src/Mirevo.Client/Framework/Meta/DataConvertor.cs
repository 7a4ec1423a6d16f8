namespace Mirevo.Client.Framework;

public static class DataConvertor
{
    /// <summary>Converts a position on the ground to a point in space.</summary>
    public static Vector3 xz2xyz(Vector2 xz, float y = 0) => new(xz.X, y, xz.Y);
}

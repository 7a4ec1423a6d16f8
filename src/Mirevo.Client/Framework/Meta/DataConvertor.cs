namespace Mirevo.Client.Framework;

public static class DataConvertor
{
    /// <summary>A place on the ground, with its height.</summary>
    public static Vector3 xz2xyz(Vector2 xz, float y = 0) => new(xz.X, y, xz.Y);
}

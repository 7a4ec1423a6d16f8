namespace Mirevo.Engine;

/// <summary>An upright box in space.</summary>
public record struct Bounds(Vector3 Center, Vector3 Size)
{
    public static Bounds Between(Vector3 lower, Vector3 upper) => new((lower + upper) / 2, upper - lower);

    public readonly Vector3 Extents => Size / 2;
    public readonly Vector3 Min => Center - Size / 2;
    public readonly Vector3 Max => Center + Size / 2;

    public readonly bool Contains(Vector3 point)
        => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y && point.Z >= Min.Z && point.Z <= Max.Z;

    public readonly Bounds With(Vector3 point) => Between(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public readonly Bounds With(Bounds other) => Between(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The upright box around this one after it was moved and turned.</summary>
    public readonly Bounds Transformed(in Matrix4x4 matrix)
    {
        var half = Extents;
        var reach = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
            + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
            + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        return new Bounds(Vector3.Transform(Center, matrix), 2 * reach);
    }
}

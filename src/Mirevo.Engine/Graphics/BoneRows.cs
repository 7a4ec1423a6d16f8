namespace Mirevo.Engine;

/// <summary>Matrices as the figure programs take them: three rows for each bone.</summary>
static class BoneRows
{
    /// <summary>The programs' arrays hold this many.</summary>
    public const int MostBones = 24;

    public static void Write(in Matrix4x4 matrix, Span<Vector4> rows)
    {
        rows[0] = new Vector4(matrix.M11, matrix.M21, matrix.M31, matrix.M41);
        rows[1] = new Vector4(matrix.M12, matrix.M22, matrix.M32, matrix.M42);
        rows[2] = new Vector4(matrix.M13, matrix.M23, matrix.M33, matrix.M43);
    }
}

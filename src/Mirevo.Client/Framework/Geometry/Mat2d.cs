/*
 * A 2 x 2 matrix of fixed-point numbers, used to turn vectors and to solve small linear systems.
 * It can be filled by columns, by single values or from an angle, and all of these end in the same
 * four fields. For a rotation, FixMulT undoes FixMul, which spares the inverse; other matrices
 * need GetInverse or Solve.
 */
using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Framework;

/// <summary>Two rows and columns; the first digit of a name is the row.</summary>
public struct Mat2d
{
    /// <summary>
    /// A default matrix is all zeros and maps vectors to zero, so a neutral one has to be taken
    /// from here.
    /// </summary>
    public static readonly Mat2d Identity = new(One, 0, 0, One);

    public long v11;
    public long v12;
    public long v21;
    public long v22;

    public Mat2d(Vector2d c1, Vector2d c2) => Set(c1, c2);

    public Mat2d(long a11, long a12, long a21, long a22) => Set(a11, a12, a21, a22);

    public Mat2d(long angle) => Set(angle);

    /// <summary>
    /// The vectors are columns, so c1 fills v11 and v21, not the first row.
    /// </summary>
    public void Set(Vector2d c1, Vector2d c2) => Set(c1.x, c2.x, c1.y, c2.y);

    public void Set(long a11, long a12, long a21, long a22) => (v11, v12, v21, v22) = (a11, a12, a21, a22);

    /// <summary>
    /// Builds a counter-clockwise rotation: a quarter turn has sine One and cosine 0, which maps
    /// (One, 0) to (0, One).
    /// </summary>
    public void Set(long angle)
    {
        FixSinCos(angle, out var sin, out var cos);
        Set(cos, -sin, sin, cos);
    }

    public void SetIdentity() => this = Identity;

    public Vector2d Col1 { readonly get => new(v11, v21); set => (v11, v21) = (value.x, value.y); }

    public Vector2d Col2 { readonly get => new(v12, v22); set => (v12, v22) = (value.x, value.y); }

    public Vector2d Row1 { readonly get => new(v11, v12); set => (v11, v12) = (value.x, value.y); }

    public Vector2d Row2 { readonly get => new(v21, v22); set => (v21, v22) = (value.x, value.y); }

    /// <summary>
    /// The qualified name is needed because FixMul alone means this struct's own method for
    /// vectors.
    /// </summary>
    public readonly long Det => FixedMath.FixMul(v11, v22) - FixedMath.FixMul(v12, v21);

    /// <summary>
    /// Reads the direction of the first column, so the result is the matrix's angle only if it is a
    /// rotation, possibly scaled by a positive factor.
    /// </summary>
    public readonly long GetAngle() => FixAtan2(v21, v11);

    /// <summary>All zeros if there is none.</summary>
    public readonly Mat2d GetInverse()
    {
        var i = FixInv(Det);
        return new(FixedMath.FixMul(i, v22), -FixedMath.FixMul(i, v12), -FixedMath.FixMul(i, v21), FixedMath.FixMul(i, v11));
    }

    /// <summary>Returns the vector v for which this matrix times v is b.</summary>
    public readonly Vector2d Solve(Vector2d b)
    {
        // Cramer's rule, without building the inverse. With 2 and 4 on the diagonal and b = (2,
        // 4), the determinant is 8 and both numerators are 8, so v is (1, 1).
        var i = FixInv(Det);
        return new(FixedMath.FixMul(i, FixedMath.FixMul(v22, b.x) - FixedMath.FixMul(v12, b.y)),
            FixedMath.FixMul(i, FixedMath.FixMul(v11, b.y) - FixedMath.FixMul(v21, b.x)));
    }

    public readonly Vector2d FixMul(Vector2d v) => new(Vector2d.Dot(v, Row1), Vector2d.Dot(v, Row2));

    /// <summary>Multiplies with the transposed matrix.</summary>
    public readonly Vector2d FixMulT(Vector2d v) => new(Vector2d.Dot(v, Col1), Vector2d.Dot(v, Col2));

    public static Mat2d operator +(Mat2d a, Mat2d b) => new(a.v11 + b.v11, a.v12 + b.v12, a.v21 + b.v21, a.v22 + b.v22);
}

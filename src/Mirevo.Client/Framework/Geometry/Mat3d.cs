namespace Mirevo.Client.Framework;

/// <summary>Three rows and columns; the first digit of a name is the row.</summary>
public struct Mat3d
{
    public long v11, v12, v13;
    public long v21, v22, v23;
    public long v31, v32, v33;

    public Mat3d(Vector3d c1, Vector3d c2, Vector3d c3) => Set(c1, c2, c3);

    public Mat3d(long a11, long a12, long a13, long a21, long a22, long a23, long a31, long a32, long a33) =>
        Set(a11, a12, a13, a21, a22, a23, a31, a32, a33);

    public void Set(Vector3d c1, Vector3d c2, Vector3d c3) => (Col1, Col2, Col3) = (c1, c2, c3);

    public void Set(long a11, long a12, long a13, long a21, long a22, long a23, long a31, long a32, long a33)
    {
        (v11, v12, v13) = (a11, a12, a13);
        (v21, v22, v23) = (a21, a22, a23);
        (v31, v32, v33) = (a31, a32, a33);
    }

    public Vector3d Col1 { readonly get => new(v11, v21, v31); set => (v11, v21, v31) = (value.x, value.y, value.z); }

    public Vector3d Col2 { readonly get => new(v12, v22, v32); set => (v12, v22, v32) = (value.x, value.y, value.z); }

    public Vector3d Col3 { readonly get => new(v13, v23, v33); set => (v13, v23, v33) = (value.x, value.y, value.z); }

    public void SetZero() => this = default;

    public void SetIdentity() => Set(FixedMath.One, 0, 0, 0, FixedMath.One, 0, 0, 0, FixedMath.One);

    /// <summary>The determinant of the top left 2 x 2 block.</summary>
    public readonly long Det => Block.Det;

    public readonly Vector3d FixMul(Vector3d v) =>
        new(Vector3d.Dot(v, new(v11, v12, v13)), Vector3d.Dot(v, new(v21, v22, v23)), Vector3d.Dot(v, new(v31, v32, v33)));

    /// <summary>Multiplies with the transposed matrix.</summary>
    public readonly Vector3d FixMulT(Vector3d v) => new(Vector3d.Dot(v, Col1), Vector3d.Dot(v, Col2), Vector3d.Dot(v, Col3));

    /// <summary>Returns the vector v for which this matrix times v is b.</summary>
    public readonly Vector3d Solve33(Vector3d b)
    {
        var cross = Vector3d.Cross(Col2, Col3);
        var i = FixedMath.FixInv(Vector3d.Dot(Col1, cross));
        return new Vector3d(Vector3d.Dot(b, cross), Vector3d.Dot(Col1, Vector3d.Cross(b, Col3)),
            Vector3d.Dot(Col1, Vector3d.Cross(Col2, b)))
            .FixMul(i);
    }

    /// <summary>Like <see cref="Solve33"/>, for the top left 2 x 2 block.</summary>
    public readonly Vector2d Solve22(Vector2d b) => Block.Solve(b);

    readonly Mat2d Block => new(v11, v12, v21, v22);
}

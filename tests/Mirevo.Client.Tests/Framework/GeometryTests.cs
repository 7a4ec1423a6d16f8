/*
 * Checks vectors, matrices, boxes and lines built on the fixed-point numbers. Inputs mostly come
 * from V, which takes ordinary decimals, while new Vector2d with whole numbers takes raw units of
 * a millionth. Results are compared exactly, so the rounding of the square root and sine shows in
 * them.
 */
using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Tests.Framework;

public class GeometryTests
{
    static readonly Vector2d _right = Vector2d.Right;

    [Fact]
    public void VectorsMeasureAndTurn()
    {
        Assert.Equal(V(.6, .8), V(3, 4).Normalized);
        Assert.Equal(5 * One, V(3, 4).Magnitude());
        Assert.Equal(1_414_000, Vector2d.One.Magnitude());
        Assert.Equal(Vector2d.Zero, Vector2d.Zero.Normalized);
        Assert.Equal(new Vector2d(0, 1_000_004), _right.Rotated(PiOver2));
        Assert.Equal((V(2, -1), V(-2, 1)), (V(1, 2).rotatedRight, V(1, 2).rotatedLeft));
        Assert.Equal(V(1, -2), V(1, 2).Reflected(_right));
        // The hash is 31 times the raw x plus the raw y.
        Assert.Equal((31_000_000, -31_000_000), (_right.GetStateHash(), (-_right).GetStateHash()));
        Assert.Equal("(1.26, -0.5)", V(1.257, -.5).ToString());
        Assert.Throws<IndexOutOfRangeException>(() => _right[2]);

        var quick = V(2, 1);
        // Changes the vector in place. The direction is kept, but the length comes out at about
        // 0.8 here, so it is no substitute for Normalized.
        quick.FastNormalize();
        Assert.Equal(new Vector2d(715_563, 357_781), quick);
    }

    [Fact]
    public void MatricesSolveWhatTheyMultiply()
    {
        var matrix = new Mat2d(V(2, 1), V(0, 4));
        Assert.Equal(V(3, 5), matrix.Solve(matrix.FixMul(V(3, 5))));
        Assert.Equal(V(3, 5), matrix.GetInverse().FixMul(matrix.FixMul(V(3, 5))));
        // The determinant is 1 * 2 - 1 * 2 = 0, and the inverse is then the zero matrix instead of
        // an exception.
        Assert.Equal(default, new Mat2d(V(1, 1), V(2, 2)).GetInverse());

        var space = new Mat3d(new(One, 0, 0), new(0, Two, 0), new(One, 0, 4 * One));
        var point = new Vector3d(One, Two, FixedMath.Half);
        Assert.Equal(point, space.Solve33(space.FixMul(point)));
        var form = new XForm2d(V(5, 5), new Mat2d(0));
        Assert.Equal(V(1, 2), form.FixMulT(form.FixMul(V(1, 2))));
    }

    [Fact]
    public void BoxesTouchOverlapAndKeepTheirOtherCorner()
    {
        var box = new AABB2d(V(0, 0), V(1, 1));
        // Boxes that only share an edge do not overlap, yet a box contains itself.
        Assert.False(box.TestOverlap(new AABB2d(V(1, 0), V(2, 1))));
        Assert.True(box.TestOverlap(new AABB2d(V(.9, .9), V(2, 2))) && box.Contains(box));
        Assert.Equal(V(2, 1), AABB2d.CombineFrom(box, new AABB2d(V(1, 0), V(2, .5))).Max);

        var bound = new Bound2d(V(0, 0), V(3, 3));
        // The bound starts from -1.5 to 1.5 around its centre. Moving Min must keep Max, so centre
        // and size both change.
        bound.Min = V(-4.5, 0);
        Assert.Equal((V(-4.5, 0), V(1.5, 1.5)), (bound.Min, bound.Max));
        // Half of the raw size 3 is stored as 1, so 2 comes back.
        Assert.Equal(new Vector2d(2, 2), new Bound2d(V(0, 0), new Vector2d(3, 3)).Size);
    }

    [Fact]
    public void LinesAndTrianglesKnowTheirSides()
    {
        FixedMathUtility.GetLineAbc(V(0, 1), _right, out var a, out var b, out var c);
        // The line runs through y = 1 along x, so the point at y = 3 is 2 away. The sign depends
        // on the side, hence Abs.
        Assert.Equal(Two, FixedMath.Abs(FixedMathUtility.PointLineDistance(V(7, 3), a, b, c)));
    }

    static Vector2d V(double x, double y) => new(x, y);
}

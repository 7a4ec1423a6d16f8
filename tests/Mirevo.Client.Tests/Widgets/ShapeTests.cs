/*
 * Checks the geometry behind pictures of irregular shape, first the helpers that clip polygons,
 * test ranges and cut triangles, then the widgets that draw and click within a mask. Points turns
 * short texts into corner lists for these tests. The mask test goes from the mesh that MeshImage
 * writes to the clicks that MeshButton lets through.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class ShapeTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The outline comes back clockwise, whichever way the inputs turn, and repeats its first point
    /// at the end. Polygons that lie apart, or one with only two corners, give false and an empty
    /// outline.
    /// </summary>
    [Theory]
    [InlineData("0,0 0,2 2,2 2,0", "1,-1 3,1 1,3", "1,2 2,2 2,0 1,0 1,2")]
    [InlineData("0,0 9,0 9,9 0,9", "4,4 6,4 6,6 4,6", "4,4 4,6 6,6 6,4 4,4")]
    [InlineData("0,0 1,0 1,1 0,1", "0,0 1,0 1,1 0,1", "0,0 0,1 1,1 1,0 0,0")]
    [InlineData("0,0 1,0 1,1", "5,5 6,5 6,6", "")]
    [InlineData("0,0 1,0", "0,0 1,0 1,1", "")]
    public void PolygonsAreCutToWhatTheyShare(string one, string other, string shared)
    {
        Assert.Equal(shared != "", ImageUtil.PolygonClip(Points(one), Points(other), out var outline));
        Assert.Equal(shared, string.Join(' ', outline.Select(point => $"{point.X:0.##},{point.Y:0.##}")));
    }

    /// <summary>
    /// The bounds may come in either order. A value half a millionth above the upper bound still
    /// counts, while one as far below the lower bound does not.
    /// </summary>
    [Theory]
    [InlineData(.5f, 1, 0, true)]
    [InlineData(1.0000005f, 0, 1, true)]
    [InlineData(-.0000005f, 0, 1, false)]
    [InlineData(2, 0, 1, false)]
    public void BoundsBelongToTheRange(float value, float from, float to, bool isBetween) =>
        Assert.Equal(isBetween, ImageUtil.Between(value, from, to));

    /// <summary>
    /// The same polygon is given in both turning directions, and the triangles must be clockwise
    /// for either.
    /// </summary>
    [Theory]
    [InlineData("0,0 4,0 4,4 2,1 0,4")]
    [InlineData("0,4 2,1 4,4 4,0 0,0")]
    public void HollowPolygonIsCutIntoTriangles(string polygon)
    {
        var points = Points(polygon).ToArray();
        var triangles = new Triangulator(points).Triangulate();
        // Five corners make 5 - 2 = 3 triangles, so nine indices.
        Assert.Equal(9, triangles.Length);
        var area = 0f;
        for (var i = 0; i < 9; i += 3)
        {
            var (a, b, c) = (points[triangles[i]], points[triangles[i + 1]], points[triangles[i + 2]]);
            var cross = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
            Assert.True(cross < 0, "clockwise");
            // A clockwise triangle has a negative cross product, so subtracting half of it adds
            // its area. The sum must be the 4x4 square less the notch, 16 - 4 * 3 / 2 = 10.
            area -= cross / 2;
        }
        Assert.Equal(10, area, .001);
        Assert.Empty(new Triangulator(points[..2]).Triangulate());
    }

    [Fact]
    public void PictureTakesTheShapeOfItsMask()
    {
        var holder = Stage.Add("mask", _stage.Root);
        // The holder stays inactive until the mask and the picture are complete, so that nothing
        // starts up half built.
        holder.SetActive(false);
        var mask = holder.Add<MeshMask>();
        (mask.vertices, mask.triangles) = (Points("0,0 0,50 200,0"), [0, 1, 2]);
        var node = Stage.AddTarget("picture", holder, x: 10);
        node.Get<Image>()!.Sprite = new Sprite(new Texture(new Picture(8, 8)));
        var shape = node.Add<MeshImage>();
        node.Add<MeshButton>();
        var clicks = 0;
        node.Add<Button>().OnClick.Add(() => clicks++);
        holder.SetActive(true);

        var mesh = new VertexList();
        shape.Modify(mesh);
        // The mask's corners are turned into the picture's own space; the picture sits 10 to the
        // right, so each X loses 10.
        Assert.Equal([new Vector3(-10, 0, 0), new Vector3(-10, 50, 0), new Vector3(190, 0, 0)],
            mesh.Vertices.ToArray().Select(vertex => vertex.Position));
        // The picture spans -50 to 50 both ways, so the corner at (-10, 50) maps to (40/100,
        // 100/100).
        Assert.Equal(new Vector2(.4f, 1), mesh[1].Uv0);
        shape.isRebuildMeshMask = true; // cut off at the picture's right edge
        shape.Modify(mesh);
        // The cut at X = 50 takes off the tip that reached 190 and leaves two corners in its
        // place, so three become four.
        Assert.Equal((4, 50f), (mesh.Count, mesh.Vertices.ToArray().Max(vertex => vertex.Position.X)));

        _stage.Game.Run();
        // Only this click hits the triangle. At X = 50 its slanted side is at 37.5, so the next
        // one, at 45, is inside the picture but above the shape, and the last is below it.
        _stage.Click(10, 10);
        _stage.Click(50, 45);
        _stage.Click(10, -10);
        Assert.Equal(1, clicks);
        shape.Enabled = false;
        mesh.Clear();
        mesh.AddQuad(default, Vector2.One, Color.White, default, Vector2.One);
        shape.Modify(mesh);
        Assert.Equal(4, mesh.Count);
    }

    /// <summary>
    /// Expects "x,y" pairs with a single space between them; an empty text makes float.Parse throw.
    /// </summary>
    static List<Vector2> Points(string text) =>
        [.. text.Split(' ').Select(point => point.Split(',')).Select(point => new Vector2(float.Parse(point[0]), float.Parse(point[1])))];
}

/*
 * Builds shapes and compares their meshes with corners, counts and bounds worked out by hand. Add
 * fills a component while its node is inactive and then switches it on, and MeshOf takes the mesh
 * from the MeshFilter beside it. A later change shows after a frame, or at once where a rebuild is
 * asked for. The last test bakes a ground to walk on and asks for its height.
 */
namespace Mirevo.Client.Tests.Render;

[Collection(nameof(Game))]
public sealed class ShapeTests : IDisposable
{
    readonly GameContent _content = new();

    public void Dispose() => _content.Dispose();

    /// <summary>Corners in turn, each as "x y" in tenths of the square; a circle begins with its middle.</summary>
    [Theory]
    [InlineData(FillMethod.Horizontal, .0005f, 0, false, "")]
    [InlineData(FillMethod.Radial90, 1, 0, false, "5 5|-5 5|-5 -5|5 -5")]
    [InlineData(FillMethod.Horizontal, .3f, 0, false, "-2 5|-5 5|-5 -5|-2 -5")]
    [InlineData(FillMethod.Horizontal, .3f, 0, true, "5 5|2 5|2 -5|5 -5")]
    [InlineData(FillMethod.Vertical, .3f, 0, false, "5 -2|-5 -2|-5 -5|5 -5")]
    [InlineData(FillMethod.Radial360, .5f, 0, false, "0 0|5 0|5 5|-5 5|-5 0")]
    [InlineData(FillMethod.Radial180, .25f, 90, true, "0 0|5 0|5 5|0 5")]
    [InlineData(FillMethod.Radial360, .25f, -90, false, "0 0|0 -5|5 -5|5 0")]
    public void ASquareFillsLikeABarOrAClock(FillMethod method, float amount, float start, bool invert, string expected)
    {
        var fill =
            Add<FilledQuad>(fill => (fill.FillDirection, fill.FillAmount, fill.StartAngle, fill.Invert) = (method, amount, start, invert));
        // The square runs from -.5 to .5. At .3 a bar ends at -.5 + .3 = -.2, or inverted begins
        // at .5 - .3 = .2. Angles start at the right and turn counterclockwise, so half a circle
        // passes the right, both upper corners and the left.
        Assert.Equal(expected, string.Join('|', MeshOf(fill).Positions.Select(place => $"{Tenths(place.X)} {Tenths(place.Y)}")));

        static int Tenths(float value) => (int)MathF.Round(10 * value);
    }

    /// <summary>Before the next picture, and only then.</summary>
    [Fact]
    public void AShapeIsBuiltAnewWhenItChanges()
    {
        var fill = Add<FilledQuad>(fill => fill.FillDirection = FillMethod.Horizontal);
        var mesh = MeshOf(fill);
        var before = mesh.Positions;
        _content.Game.Run(3);
        // The same array, not just equal places, shows that nothing was rebuilt.
        Assert.Same(before, mesh.Positions);
        fill.FillAmount = .5f;
        _content.Game.Run();
        Assert.Equal(0, mesh.Bounds.Max.X, .001);
        fill.Node.DestroyNow();
        // The shape made the mesh, so it must also destroy it.
        Assert.True(mesh.IsDestroyed);
    }

    [Fact]
    public void BordersStayWhenAPanelGrows()
    {
        var panel = Add<NineSlicedQuad>(panel => (panel.Pivot, panel.SizeTotal, panel.SizeCenter, panel.UvMinCenter, panel.UvMaxCenter)
            = (Pivot.LeftBottom, new Vector2(4, 2), new Vector2(2, 1), new Vector2(.25f), new Vector2(.25f)));
        panel.Resize(new Vector2(6, 2), autoRebuild: true);
        Assert.Equal(new Vector2(4, 1), panel.SizeCenter);
        // The borders keep 2 of the width, .5 left and 1.5 right, and the centre takes the other 6
        // - 2 = 4.
        Assert.Equal([0, .5f, 4.5f, 6], MeshOf(panel).Positions.Take(4).Select(place => place.X));
        // Nine cells of two triangles are 9 * 6 = 54 indices; without the centre 8 * 6 = 48
        // remain.
        Assert.Equal(54, MeshOf(panel).Triangles.Length);
        (panel.FillCenter, panel.WantRebuild) = (false, true);
        _content.Game.Run();
        Assert.Equal(48, MeshOf(panel).Triangles.Length);
    }

    /// <summary>
    /// Each step needs a pair of vertices, and one more pair ends the arc: 90 / 10 gives 9 steps
    /// and 20 vertices. 100 / 30 is rounded up to 4 steps, and a step of 0 counts as one degree, 2
    /// * 91 = 182.
    /// </summary>
    [Theory]
    [InlineData(90, 10, 20, 1)]
    [InlineData(100, 30, 10, 1)]
    [InlineData(360, 10, 74, 6)] // a ring closes with whole repeats
    [InlineData(90, 0, 182, 1)]
    public void AnArcIsAsFineAsItsSteps(float angle, float step, int vertices, float lastU)
    {
        // The ring has a repeat width of 1, so its length of about 6.28 becomes 6 repeats. With 0
        // the texture spans the arc once.
        var arc = Add<ArcMesh>(arc => (arc.Angle, arc.AngleStep, arc.UvRepeatWidth) = (angle, step, angle == 360 ? 1 : 0));
        var mesh = MeshOf(arc);
        Assert.Equal((vertices, lastU), (mesh.VertexCount, mesh.Uv[^1].X));
        Assert.All(mesh.Positions, place => Assert.InRange(place.Length(), .949f, 1.051f));
    }

    /// <summary>With borders, its tip moves so that they are equally wide, and still every ray ends on the circle.</summary>
    [Theory]
    [InlineData(90, 0, 30, 81)]
    [InlineData(90, .05f, 34, 93)]
    [InlineData(180, .05f, 61, 174)]
    public void ASectorEndsOnItsCircle(float angle, float edge, int vertices, int indices)
    {
        var sector = Add<SectorMesh>(sector => (sector.Angle, sector.EdgeWidth, sector.RadiusPart) = (angle, edge, 2));
        var mesh = MeshOf(sector);
        // There is a ray every 10 degrees with three vertices, and three triangles between two
        // rays: 10 rays and 9 gaps give 30 and 81. The borders add 4 vertices and 12 indices.
        Assert.Equal((vertices, indices), (mesh.VertexCount, mesh.Triangles.Length));
        // Every third vertex from 2 on is the end of a ray; the last four belong to the borders.
        for (var rim = 2; rim < vertices - (edge > 0 ? 4 : 0); rim += 3)
            Assert.Equal(1, mesh.Positions[rim].Length(), .001);
    }

    /// <summary>Nothing is drawn anew while neither the light nor the thing moves.</summary>
    [Fact]
    public void AFlatShadowFollowsTheLight()
    {
        var light = new Node("sun") { Forward = Vector3.Normalize(new Vector3(1, 1, 2)) };
        light.Add<Light>();
        light.Add<Light2D>();
        var shadow = Add<CubeShadow2D>(_ => { });
        _content.Game.Run();
        var mesh = MeshOf(shadow);
        // This light moves .5 in x and y per unit of depth, so the outline goes around the square
        // and a copy of it shifted by .5, .5.
        Assert.Equal([new(-.5f, .5f), new(-.5f, -.5f), new(.5f, -.5f), new(1, 0), new(1, 1), new(0, 1)],
            mesh.Positions.Select(place => new Vector2(place.X, place.Y)), Near);
        // Emptied on purpose: a needless rebuild would fill it again.
        mesh.Positions = [];
        _content.Game.Run();
        Assert.Empty(mesh.Positions);
        light.Forward = Vector3.Normalize(new Vector3(-1, 0, 1));
        _content.Game.Run();
        // The light now shifts by -1 in x, and -.5 - 1 = -1.5.
        Assert.Equal(-1.5f, mesh.Bounds.Min.X, .001);

        static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < .001f;
    }

    /// <summary>Each corner of the ground bears a blade.</summary>
    [Fact]
    public void GrassGrowsOnTheGround()
    {
        var ground = new Node("ground") { Position = new Vector3(0, 0, 5) };
        (ground.Add<MeshFilter>().SharedMesh, ground.Add<MeshRenderer>().SharedMaterial)
            = (new Mesh { Positions = [default, Vector3.UnitX, Vector3.UnitZ] }, new Material(ShaderLab.Find("Scene/Grass")!));
        var grass = Add<SceneGrass1>(grass => (grass.OriginMeshFilter, grass.OriginMeshRenderer, grass.Height, grass.Width)
            = (ground.Get<MeshFilter>()!, ground.Get<MeshRenderer>()!, .6f, .2f));
        var mesh = MeshOf(grass);
        Assert.Equal((24, 54), (mesh.VertexCount, mesh.Triangles.Length));
        Assert.Equal([22, 21, 23], mesh.Triangles[^3..]);
        // The last corner is at 0, 0, 1 of a ground at z = 5; its blade is .6 high and reaches
        // half of .2 to the side.
        Assert.Equal(new Vector3(-.1f, .6f, 6), mesh.Positions[^1], (a, b) => Vector3.Distance(a, b) < .001f);
    }

    /// <summary>A slope of two by two, rising by one, and a wall.</summary>
    [Theory]
    [InlineData(.5f, .25f)]
    [InlineData(1.5f, .75f)]
    [InlineData(2.5f, null)]
    [InlineData(-.5f, null)]
    public void OneCanWalkOnFlatGroundOnly(float x, float? height)
    {
        var ground = new Node("ground") { Tag = "NavMesh" };
        ground.Add<MeshFilter>().SharedMesh = new Mesh
        {
            Positions = [default, new(0, 0, 2), new(2, 1, 2), new(2, 1, 0), new(3, 9, 0)], Triangles = [0, 1, 2, 0, 2, 3, 3, 2, 4],
        };
        var ways = new Node("ways").Add<Mirevo.Client.Battle.NavMeshBake>();
        ways.Bake();
        // A second bake must leave the answers as they were.
        ways.Bake();
        // The slope rises 1 over 2, so x = .5 lies at .25 and 1.5 at .75. From 2 to 3 the wall
        // climbs from 1 to 9, which is too steep, and at -.5 there is no ground.
        Assert.Equal(height, ways.GroundAt(new Vector3(x, 0, 1)));
    }

    /// <summary>
    /// The node stays inactive until the MeshFilter and the fields are in place, so the shape
    /// starts with its final values.
    /// </summary>
    static T Add<T>(Action<T> fill) where T : Component, new()
    {
        var node = new Node("shape");
        node.SetActive(false);
        node.Add<MeshFilter>();
        var shape = node.Add<T>();
        fill(shape);
        node.SetActive(true);
        return shape;
    }

    static Mesh MeshOf(Component shape) => shape.Get<MeshFilter>()!.SharedMesh!;
}

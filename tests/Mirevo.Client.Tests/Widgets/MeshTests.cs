/*
 * Checks the geometry made by the picture and text components: divided images, filled, sliced and
 * tiled sprites, and the modifiers that hide, scale, twist or spread what is in a mesh. Sprites
 * come from Make, which activates them once they are set up, and are read back from their
 * MeshFilter. The modifiers instead get a hand-made VertexList. Corners and Areas turn meshes into
 * short strings, so that the expected shapes can stand in the test data.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class MeshTests : IDisposable
{
    readonly Stage _stage = new();
    readonly Sprite _sprite = new(new Texture(new Picture(40, 20)), new Vector4(10, 5, 10, 5));

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The image spans -100..100 by -50..50, and Shrink moves its parts 10 sideways. Horizontal
    /// halves move towards each other and overlap by 20; upper and lower halves move the same way,
    /// or opposite ways when central. None ignores Shrink.
    /// </summary>
    [Theory]
    [InlineData(ImageDivideType.None, "-100..100 -50..50")]
    [InlineData(ImageDivideType.HorizontalSymmetric, "-90..10 -50..50, -10..90 -50..50")]
    [InlineData(ImageDivideType.VerticalSymmetric, "-90..110 0..50, -90..110 -50..0")]
    [InlineData(ImageDivideType.VerticalCentralSymmetric, "-90..110 0..50, -110..90 -50..0")]
    [InlineData(ImageDivideType.Quad, "-90..10 0..50, -10..90 0..50, -90..10 -50..0, -10..90 -50..0")]
    public void RestOfThePictureIsMadeFromItsPart(ImageDivideType type, string areas)
    {
        var image = Stage.Add("image", _stage.Root, width: 200).Add<Divided>();
        (image.Sprite, image.DivideType, image.Shrink) = (_sprite, type, new Vector2(10, 0));
        Assert.Equal(areas, Areas(image.Build()));
        // Flip and pivot are checked on the four-part picture alone.
        if (type != ImageDivideType.Quad)
            return;
        (image.Shrink, image.FlipX, image.RectNode.Pivot) = (Vector2.Zero, true, Vector2.Zero);
        var mesh = image.Build();
        // Pivot zero puts the lower left corner at the node, so the parts now cover 0..200 by
        // 0..100.
        Assert.Equal("0..100 50..100, 100..200 50..100, 0..100 0..50, 100..200 0..50", Areas(mesh));
        Assert.Equal((100, 0), (mesh[0].Position.X, mesh[0].Uv0.X)); // its left end lies at the right now
        // Four rectangles of two triangles each need 4 * 6 indices.
        Assert.Equal(24, mesh.Indices.Length);
    }

    /// <summary>
    /// The expected text gives the corners of the bounds, not the vertices, so a quarter of a
    /// circle reads as a square. The whole sprite spans -0.5..0.5; a ratio of 1.5 counts as 1, and
    /// .001 leaves no mesh at all.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.Horizontal, false, .5f, "-0.5,-0.5 -0.5,0.5 0,-0.5 0,0.5")]
    [InlineData(FillMethod.Vertical, true, .25f, "-0.5,0.25 -0.5,0.5 0.5,0.25 0.5,0.5")]
    [InlineData(FillMethod.Radial360, false, .25f, "0,0 0,0.5 0.5,0 0.5,0.5")]
    [InlineData(FillMethod.Radial360, true, .25f, "0,-0.5 0,0 0.5,-0.5 0.5,0")]
    [InlineData(FillMethod.Radial360, false, 1.5f, "-0.5,-0.5 -0.5,0.5 0.5,-0.5 0.5,0.5")]
    [InlineData(FillMethod.Horizontal, false, .001f, "")]
    public void BarShowsItsShare(FillMethod method, bool invert, float ratio, string corners)
    {
        var bar = Make<FilledSprite>(bar => (bar.Method, bar.Invert) = (method, invert));
        bar.SetRatio(ratio);
        _stage.Game.Run();
        Assert.Equal(corners, Corners(bar));
    }

    [Fact]
    public void PivotLiesAtTheNode()
    {
        Assert.Equal("0,0 0,1 1,0 1,1", Corners(Make<FilledSprite>(bar => bar.Pivot = Pivot.LeftBottom)));
        var panel = Make<NineSlicedSprite>(panel => (panel.Pivot, panel.Size) = (Pivot.Top, new Vector2(200, 5)));
        var mesh = panel.Get<MeshFilter>()!.SharedMesh!;
        // A hundred size units make one world unit, so 200 by 5 becomes 2 by .05. With the pivot
        // at the top the centre lies half the height below the node.
        Assert.Equal(new Bounds(new Vector3(0, -.025f, 0), new Vector3(2, .05f, 0)), mesh.Bounds);
        // Nine parts of six indices, although the panel is just 5 high.
        Assert.Equal(54, mesh.Triangles.Length);
    }

    [Fact]
    public void MarksStandAtTheEndsOfTheirParts()
    {
        // The sprite begins at -.5 and half of it reaches 0, which takes in the marks at -.3 and
        // -.1. The next would stand at .1.
        var marks = Make<TiledSprite>(marks => (marks.Ratio, marks.Dynamic) = (.5f, true));
        var mesh = marks.Get<MeshFilter>()!.SharedMesh!;
        Assert.Equal([-.3f, -.1f], mesh.Positions.Chunk(4).Select(tile => MathF.Round(tile.Average(corner => corner.X), 3)));
        // .55 reaches .05 and adds no mark, so no rebuild is wanted; .7 reaches .2 and passes the
        // third.
        marks.SetRatio(.55f);
        Assert.False(marks.WantRebuild);
        marks.SetRatio(.7f);
        Assert.True(marks.WantRebuild);
    }

    [Fact]
    public void ValueLeavesOneEndWhereItIs()
    {
        var node = new Node("bar") { LocalPosition = new Vector3(2, 1, 0) };
        // Sprite and size are set before activation, as in Make, since the later shifts depend on
        // the size.
        node.SetActive(false);
        var bar = node.Add<Mesh3DSprite>();
        (bar.Sprite, bar.Size) = (_sprite, new Vector2(100, 20));
        node.SetActive(true);
        bar.SetValue(.5f, isHorizontal: true);
        // The bar is 1 wide around x = 2. At half width its centre moves .25 to the left, so the
        // left end stays at 1.5.
        Assert.Equal((.5f, new Vector3(1.75f, 1, 0), .5f), (node.LocalScale.X, node.LocalPosition, bar.GetValue()));
        bar.SetValue(.5f, isHorizontal: false);
        // The height of .2 shrinks to .1 and the centre rises by .05, which keeps the upper end at
        // 1.1. Scale and shift of the horizontal call are gone, because both are worked out from
        // the full bar.
        Assert.Equal((new Vector3(1, .5f, 1), new Vector3(2, 1.05f, 0)), (node.LocalScale, node.LocalPosition));
        // Values above 1 count as 1, which brings the node back to its first place.
        bar.SetValue(1.7f, isHorizontal: true);
        Assert.Equal(new Vector3(2, 1, 0), node.LocalPosition);
    }

    /// <summary>
    /// The letters cover -50..-10 and 10..50, so at half ratio the line at 0 lies between them.
    /// Filling to the right keeps the left letter, filling to the left keeps the right one.
    /// </summary>
    [Theory]
    [InlineData(GraphicFill.Direction.Right, .5f, "x.")]
    [InlineData(GraphicFill.Direction.Left, .5f, ".x")]
    [InlineData(GraphicFill.Direction.Left, 1, "xx")]
    [InlineData(GraphicFill.Direction.Down, 0, "..")]
    [InlineData(GraphicFill.Direction.Up, 1, "xx")]
    public void LettersBeyondTheLineAreHidden(GraphicFill.Direction direction, float ratio, string seen)
    {
        var fill = Stage.Add("text", _stage.Root).Add<GraphicFill>();
        (fill.FillDir, fill.Ratio) = (direction, ratio);
        var mesh = new VertexList();
        mesh.AddQuad(new Vector2(-50, -50), new Vector2(-10, 50), Color.White, default, Vector2.One);
        mesh.AddQuad(new Vector2(10, -50), new Vector2(50, 50), Color.White, default, Vector2.One);
        fill.Modify(mesh);
        // Hidden letters keep their vertices and lose their alpha, so the string has one character
        // for either letter.
        Assert.Equal(seen,
            string.Concat(mesh.Vertices.ToArray().Chunk(4).Select(letter => letter.All(vertex => vertex.Color.A == 255) ? 'x' : '.')));
    }

    [Fact]
    public void MeshesAreScaledAndTwisted()
    {
        var node = Stage.Add("picture", _stage.Root);
        node.LocalScale = new Vector3(2);
        var mesh = new VertexList();
        mesh.AddQuad(new Vector2(-50), new Vector2(50), Color.White, default, Vector2.One);
        node.Add<GraphicScaler>().Modify(mesh);
        // The scaler divides by the node's scale of 2, so the 100 wide square becomes 50 wide.
        Assert.Equal("-25..25 -25..25", Areas(mesh));
        var twist = node.Add<UITwist>();
        twist.RightTop = new Vector2(40, 0);
        twist.Modify(mesh); // corners of this mesh lie a quarter and three quarters along
        // The shift of a corner is weighted by its way along both axes: 40 * .75 * .75 moves this
        // one by 22.5, and the opposite corner by 2.5.
        Assert.Equal(25 + 40 * .75f * .75f, mesh[2].Position.X, .001);
        Assert.Equal(-25 + 40 * .25f * .25f, mesh[0].Position.X, .001);
    }

    /// <summary>Letters are 10 wide, on two lines of 100.</summary>
    [Theory]
    [InlineData(LetterAdjust.AdjustMode.Word, "0 10 45 55 90")]
    [InlineData(LetterAdjust.AdjustMode.Character, "0 22.5 45 67.5 90")]
    [InlineData(LetterAdjust.AdjustMode.None, "0 10 20 30 40")]
    public void LinesFillTheirWidth(LetterAdjust.AdjustMode mode, string places)
    {
        var text = Stage.Add("text", _stage.Root).Add<Text>();
        (text.Content, text.FontSize) = ("a b c dddddddddddddddddddddddd", 20);
        var adjust = text.Node.Add<LetterAdjust>();
        adjust.Mode = mode;
        var line = text.Lines[0];
        // The line takes in the space at its end, and End is the index after it.
        Assert.Equal((0, 6), (line.First, line.End));
        var mesh = new VertexList();
        for (var i = 0; i < text.Content.Length; i++)
        {
            // Six letters go on a row, starting at -50; a space gets a rectangle without height.
            var (x, height) = (10 * (i % 6) - 50, text.Content[i] == ' ' ? 0 : 10);
            foreach (var corner in (Vector2[])[new(x, height), new(x + 10, height), new(x + 10, 0), new(x, 0)])
                mesh.Add(new Vector3(corner, 0), Color.White, default);
        }
        adjust.Modify(mesh);
        // The five letters up to c take 50 of 100. Word mode puts 25 into each of two gaps, so b
        // goes from 20 to 45; Character mode puts 12.5 into each of four.
        Assert.Equal(places, string.Join(' ', Enumerable.Range(0, 5).Select(i => $"{mesh[4 * i].Position.X + 50:0.#}")));
        Assert.Equal(-50, mesh[24].Position.X); // the last line
    }

    T Make<T>(Action<T> fill) where T : MeshSprite, new()
    {
        var node = new Node("sprite");
        node.SetActive(false);
        node.Add<MeshFilter>();
        node.Add<MeshRenderer>();
        var made = node.Add<T>();
        made.Sprite = _sprite;
        // Settings must be in place before the node becomes active, because the mesh is built then
        // and some tests read it without running a frame.
        fill(made);
        node.SetActive(true);
        return made;
    }

    static string Corners(MeshSprite sprite)
    {
        var mesh = sprite.Get<MeshFilter>()!.SharedMesh!;
        if (mesh.VertexCount == 0)
            return "";
        var (x, y) = ((Round(mesh.Bounds.Min.X), Round(mesh.Bounds.Max.X)), (Round(mesh.Bounds.Min.Y), Round(mesh.Bounds.Max.Y)));
        return $"{x.Item1},{y.Item1} {x.Item1},{y.Item2} {x.Item2},{y.Item1} {x.Item2},{y.Item2}";

        static float Round(float value) => MathF.Round(value, 3) + 0; // no −0
    }

    /// <summary>Of each rectangle.</summary>
    static string Areas(VertexList mesh) => string.Join(", ", mesh.Vertices.ToArray().Chunk(4).Select(quad =>
        $"{quad.Min(v => v.Position.X)}..{quad.Max(v => v.Position.X)} {quad.Min(v => v.Position.Y)}..{quad.Max(v => v.Position.Y)}"));

    sealed class Divided : DividedImage
    {
        public VertexList Build()
        {
            var mesh = new VertexList();
            BuildMesh(mesh);
            return mesh;
        }
    }
}

namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class DrawingTests
{
    const string Signpost = """
        model post
        box root #FFFFFF* 0 .5 0      .2 1 .2
        box root #FF0000* -.4 .8 0    .3 .3 .2
        box root #0000FF* .4 .8 0     .3 .3 .2
        box root #00FF00* 0 .8 .5     1.2 .6 .1
        """;

    /// <summary>
    /// Hands show which way the world is turned, the wall behind them depth, its hidden faces culling, the sky the order of rows.
    /// </summary>
    /// <param name="width">Negative for a mirrored figure.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void TheWorldIsLeftHandedAndSeenUpright(float width)
    {
        Camera camera = null!;
        Vector3 left = default, right = default, wall = default, post = default;
        var picture = Display.Shoot(() =>
        {
            camera = AddCamera(new Vector3(2.5f, 3, -8), new Vector3(2.5f, .6f, -2.5f));
            var figure = FigureTemplate.Build(ModelRecipe.Read(new TextSource(("post.model", Signpost)), "post.model"), "post").Copy();
            figure.Position = new Vector3(2.5f, 0, -2.5f); // the seventh cell of the second row
            figure.LocalScale = new Vector3(width, 1, 1);
            (left, right) = (Pixel(-.4f, .8f, -.1f), Pixel(.4f, .8f, -.1f));
            (wall, post) = (Pixel(0, 1.05f, .45f), Pixel(0, .3f, -.1f));

            Vector3 Pixel(float x, float y, float z) => camera.WorldToScreen(figure.PointToWorld(new Vector3(x, y, z)));
        });

        Assert.True((right.X - left.X) * width > 0 && post.Y < wall.Y);
        AssertSeen(picture, left, 1, 0, 0);
        AssertSeen(picture, right, 0, 0, 1);
        AssertSeen(picture, wall, 0, 1, 0);
        AssertSeen(picture, post, 1, 1, 1);
        Assert.Equal(new ByteColor(0, 0, 0), picture[2, Display.Height - 2]);
    }

    /// <summary>Whether or not the card has seen them.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PagesKeepTheirPicturesWhereThereAreMore(bool isDrawn) => Display.Run(() =>
    {
        var (few, more) = (new Texture(1, 1, 2), new Texture(1, 1, 3));
        few.Write(new Picture(1, 1, [ByteColor.White]), page: 1);
        if (isDrawn)
            few.BindForWork();
        more.CopyPages(few);
        few.DestroyNow();
        Assert.Equal(ByteColor.White, more.Read(1)[0, 0]);
        more.DestroyNow();
    });

    /// <summary>A popup, an effect over it and a popup over both; each 150 wide, the later one further to the left.</summary>
    [Fact]
    public void CanvasesAndRenderersShareOneOrder()
    {
        var picture = Display.Shoot(() =>
        {
            var camera = AddCamera(Vector3.Zero, Vector3.UnitZ);
            (camera.Orthographic, camera.Near, camera.Far) = (true, -1000, 1000);
            AddCanvas(camera, 1002, -50, Color.Blue);
            AddSheet(1001, Color.Green);
            AddCanvas(camera, 1000, 50, Color.Red);
        }, frames: 2);

        var (x, y) = (Display.Width / 2, Display.Height / 2);
        var scale = Canvas.ScreenScale;
        Assert.Equal(new ByteColor(0, 0, 255), picture[x + (int)(10 * scale), y]);
        Assert.Equal(new ByteColor(0, 255, 0), picture[x + (int)(50 * scale), y]);
        Assert.Equal(new ByteColor(255, 0, 0), picture[x + (int)(110 * scale), y]);

        static void AddCanvas(Camera camera, int order, float x, Color color)
        {
            var root = new RectNode("popup");
            var canvas = root.Add<Canvas>();
            (canvas.Camera, canvas.SortOrder) = (camera, order);
            new RectNode("sheet", root) { SizeDelta = new Vector2(150, 80), AnchoredPosition = new Vector2(x, 0) }.Add<Image>().Color =
                color;
        }

        static void AddSheet(int order, Color color)
        {
            var renderer = AddQuad(new Vector2(75, 40), new Material(Shader.Find("Sprites/Default")!) { Color = color });
            renderer.SortOrder = order;
        }
    }

    /// <summary>
    /// In the middle a figure covers the sheet before it, and the sheet after it covers the lower half of the figure. It stands there at
    /// once when its control has moved, though poses may wait, and its neighbour stays as it is. Nothing is seen of one that has faded
    /// out in the same place.
    /// </summary>
    [Fact]
    public void FiguresStandAmongControls()
    {
        var picture = Display.Shoot(() =>
        {
            var root = AddWindow();
            AddSheet("before", 0, Color.Red);
            AddFigure(root, -100, Color.Green).Add<LateMove>();
            AddFigure(root, -60, Color.Blue);
            AddFigure(root, 100, Color.White).Add<CanvasGroup>().Alpha = 0;
            AddSheet("after", -100, Color.Blue);

            void AddSheet(string name, float y, Color color) =>
                new RectNode(name, root) { SizeDelta = new Vector2(400, 200), AnchoredPosition = new Vector2(0, y) }.Add<Image>().Color =
                    color;
        }, frames: 5);

        Assert.Equal(new ByteColor(0, 255, 0), At(100, 40));
        Assert.Equal(new ByteColor(0, 0, 255), At(-20, 40));
        Assert.Equal(new ByteColor(255, 0, 0), At(40, 40));
        Assert.Equal(new ByteColor(0, 0, 255), At(100, -40));

        ByteColor At(float x, float y) =>
            picture[Display.Width / 2 + (int)(x * Canvas.ScreenScale), Display.Height / 2 + (int)(y * Canvas.ScreenScale)];
    }

    /// <summary>Without a graphics card poses may wait, but not for a picture that was given up while nobody saw a figure.</summary>
    [Fact]
    public void AFigureThatFadesInMuchLaterIsSeenAtOnce() => Display.Run(static () =>
    {
        using var game = new Game();
        var had = Gpu.IsSoftware;
        Gpu.IsSoftware = true;
        try
        {
            var fading = AddFigure(AddWindow(), 0, Color.White).Add<CanvasGroup>();
            game.Run(3);
            fading.Alpha = 0;
            game.Run(12, seconds: 1);
            Relief.Judge(busy: 1, passed: 2); // no time for a pose in each frame
            while (Quality.WorldWaits) // until the next frame does
                game.Run();
            Assert.Null(FigurePicture.Texture);
            fading.Alpha = 1;
            game.Run();
            Assert.NotNull(FigurePicture.Texture);
        }
        finally
        {
            Relief.Judge(busy: 0, passed: 60); // the next test has time again
            Gpu.IsSoftware = had;
        }
    });

    /// <summary>Figures of all windows share it.</summary>
    [Theory]
    [InlineData(900, 100)]
    [InlineData(100, 900)]
    public void ASharedPictureHasRoomForTheNextWindow(float width, float height) => Display.Run(() =>
    {
        var room = new RoomyTarget("test");
        room.Fit(new Vector2(100));
        var picture = room.Fit(new Vector2(width, height));
        Assert.True(picture.Width >= width && picture.Height >= height);
        room.Free();
    });

    static RectNode AddWindow()
    {
        var camera = AddCamera(Vector3.Zero, Vector3.UnitZ);
        (camera.Orthographic, camera.Near, camera.Far) = (true, -1000, 1000);
        var root = new RectNode("window");
        root.Add<Canvas>().Camera = camera;
        return root;
    }

    static Node AddFigure(RectNode root, float x, Color color)
    {
        var slot = new RectNode("slot", root) { AnchoredPosition = new Vector2(x, 0) };
        slot.Add<FigureSlot>();
        AddQuad(new Vector2(1), new Material(Shader.Find("Sprites/Default")!) { Color = color }).Node.SetParent(slot, keepWorld: false);
        slot.Children[0].LocalScale = new Vector3(50);
        return slot;
    }

    sealed class LateMove : Component
    {
        int _frames;

        protected override void HookUpdate() => RectNode.AnchoredPosition = new Vector2(++_frames < 5 ? -100 : 100, 0);
    }

    [Fact]
    public void AClipAreaCutsWhatLiesOutside()
    {
        var picture = Display.Shoot(() =>
        {
            var camera = AddCamera(new Vector3(0, 0, -10), Vector3.Zero);
            (camera.Orthographic, camera.HalfHeight) = (true, 1.5f);
            var material = new Material(Shader.Find("Sprites/Default")!);
            material.Set("_ClipArea", new Vector4(-1, -1, .5f, 0));
            AddQuad(Vector2.One, material);
        });

        Assert.Equal(255, At(picture, 0, -.5f).R);
        Assert.Equal(0, At(picture, .75f, -.5f).R);
        Assert.Equal(0, At(picture, 0, .5f).R);

        static ByteColor At(Picture picture, float x, float y) =>
            picture[Display.Width / 2 + (int)(x * 100), Display.Height / 2 + (int)(y * 100)];
    }

    /// <summary>Without a graphics card, strip by strip. A slanted edge runs through the whole picture.</summary>
    [Fact]
    public void WhatStandsStillGetsSmoothEverywhere()
    {
        const int Parts = 10;
        Assert.Equal(0, SmoothParts(frames: 1));
        Assert.Equal(Parts, SmoothParts(frames: 60)); // the world is drawn in every third

        static int SmoothParts(int frames)
        {
            var hasCard = false;
            var picture = Display.Shoot(() =>
            {
                (hasCard, Gpu.IsSoftware) = (!Gpu.IsSoftware, true);
                AddCamera(new Vector3(0, 0, -10), Vector3.Zero);
                var quad = AddQuad(new Vector2(2, 9), new Material(Shader.Find("Sprites/Default")!));
                (quad.IsScenery, quad.Node.Angles) = (true, new Vector3(0, 0, 10));
            }, frames);
            Gpu.IsSoftware = !hasCard;
            return Enumerable.Range(0, Parts).Count(part => Enumerable.Range(part * Display.Height / Parts, Display.Height / Parts)
                .Any(y => Enumerable.Range(0, Display.Width).Any(x => picture[x, y].R is > 20 and < 235)));
        }
    }

    /// <summary>Without a graphics card figures have a picture of their own, which takes some frames to grow.</summary>
    [Fact]
    public void FiguresAreSmoothAgainInALargerWorld()
    {
        var grown = ShootFrom(height: Display.Height / 3);
        Assert.Equal(ShootFrom(height: Display.Height).Pixels, grown.Pixels);

        static Picture ShootFrom(int height)
        {
            Picture? picture = null;
            Display.Run(() =>
            {
                using var game = new Game();
                var hasCard = !Gpu.IsSoftware;
                Gpu.IsSoftware = true;
                game.Run(seconds: height); // so late that nothing is left of other pictures
                AddCamera(new Vector3(0, .5f, -1.5f), new Vector3(0, .5f, 0));
                var post = ModelRecipe.Read(new TextSource(("post.model", Signpost)), "post.model");
                FigureTemplate.Build(post, "post").Copy().Angles = new Vector3(0, 0, 10);
                Screen.SetResolution(height, height);
                game.Run(10);
                Screen.SetResolution(0, 0);
                game.Run(20);
                picture = Screen.Capture();
                Gpu.IsSoftware = !hasCard;
            });
            return picture!;
        }
    }

    /// <summary>Without a graphics card the scene is not drawn where something solid hides it.</summary>
    [Theory, InlineData(1, 0), InlineData(.5f, 128)]
    public void ASceneIsSeenThroughACoverThatFades(float alpha, int red)
    {
        var hasCard = false;
        var picture = Display.Shoot(() =>
        {
            (hasCard, Gpu.IsSoftware) = (!Gpu.IsSoftware, true);
            AddCamera(new Vector3(0, 0, -10), Vector3.Zero);
            AddQuad(new Vector2(9, 9), new Material(Shader.Find("Sprites/Default")!) { Color = new Color(1, 0, 0) });
            var canvas = new RectNode("canvas");
            canvas.Add<Canvas>();
            var shelf = new RectNode("shelf", canvas) { AnchorMin = default, AnchorMax = new Vector2(1, .5f), SizeDelta = default };
            shelf.Add<Image>().Color = new Color(0, 0, 1);
            shelf.Add<CanvasGroup>().Alpha = alpha;
            shelf.Add<SceneCover>();
        }, frames: 3);
        Gpu.IsSoftware = !hasCard;

        Assert.Equal(255, picture[Display.Width / 2, Display.Height * 3 / 4].R);
        Assert.InRange(picture[Display.Width / 2, Display.Height / 4].R, red - 2, red + 2);
    }

    [Fact]
    public void ImageEffectsFollowEachOther()
    {
        var picture = Display.Shoot(() =>
        {
            var camera = AddCamera(new Vector3(0, 0, -10), Vector3.Zero);
            (camera.Clear, camera.Background) = (CameraClear.Color, new Color(.2f, .4f, .8f));
            camera.Node.Add<Tint>().Color = new Color(1, .5f, 1);
            camera.Node.Add<Tint>().Color = new Color(1, 1, .5f);
        });

        var seen = picture[Display.Width / 2, Display.Height / 2];
        Assert.Equal((51, 51, 102), (seen.R, seen.G, seen.B));
    }

    sealed class Tint : Component, IImageEffect
    {
        public Color Color { get; set; }

        public void Render(Target source, Target? destination) =>
            Blit.Draw(source, destination, new Material(Shader.Find("Sprites/Default")!) { Color = Color });
    }

    static Camera AddCamera(Vector3 from, Vector3 at)
    {
        var camera = new Node("camera") { Position = from }.Add<Camera>();
        camera.Node.LookAt(at);
        (camera.ViewAngle, camera.Clear) = (40, CameraClear.Color);
        return camera;
    }

    static MeshRenderer AddQuad(Vector2 half, Material material)
    {
        var node = new Node("quad");
        node.Add<MeshFilter>().SharedMesh = new Mesh
        {
            Positions = [new(-half.X, -half.Y, 0), new(-half.X, half.Y, 0), new(half.X, half.Y, 0), new(half.X, -half.Y, 0)],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
        var renderer = node.Add<MeshRenderer>();
        renderer.SharedMaterial = material;
        return renderer;
    }

    static void AssertSeen(Picture picture, Vector3 place, int red, int green, int blue)
    {
        var color = picture[(int)place.X, (int)place.Y];
        Assert.Equal((red, green, blue), (color.R > 128 ? 1 : 0, color.G > 128 ? 1 : 0, color.B > 128 ? 1 : 0));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APressHitsWhatIsSeenAlsoInACameraThatFillsAPart(bool isFlat)
    {
        using var game = new Game(); // the next test has a camera of its own
        var camera = new Node("camera") { Position = new Vector3(1, 2, -8) }.Add<Camera>();
        (camera.Orthographic, camera.Viewport) = (isFlat, new Rect(.25f, .5f, .5f, .5f));
        var point = new Vector3(2, 3, 4);
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(camera.WorldToScreen(point))) < .01f);
    }
}

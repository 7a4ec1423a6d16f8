namespace Mirevo.Engine.Tests;

/// <summary>Without a graphics card only those parts of windows are drawn that have changed.</summary>
[Collection(nameof(Game))]
public class WindowPictureTests
{
    /// <summary>By the name of a control.</summary>
    static readonly Dictionary<string, Action<Func<string, RectNode>>> _changes = new()
    {
        ["a control moves"] = static find => find("over").AnchoredPosition += new Vector2(35, -20),
        ["a control disappears between others"] = static find => find("under").SetActive(false),
        ["a group fades"] = static find => find("group").Get<CanvasGroup>()!.Alpha = .3f,
        ["a text grows"] = static find => find("label").Get<Text>()!.Content = "Many more words",
        ["a mask gets another shape"] = static find => find("mask").Get<Image>()!.Sprite = null,
        ["somebody draws into a shown picture"] = static find => Paint((Target)find("film").Get<RawImage>()!.Texture!, Color.Blue),
        ["a window moves"] = static find => find("front").AnchoredPosition += new Vector2(20, 10),
        ["a window closes"] = static find => find("front").DestroyNow(),
        ["a window comes to the front"] = static find => find("back").Get<Canvas>()!.SortOrder = 9,
        ["a material gets another value"] = static find =>
        {
            var material = find("sheet").Get<Image>()!.Material = new Material(Shader.Find("UI/Default_Gray")!);
            Frame.Run();
            material.SetKeyword("UI_GRAY", true);
        },
        ["letters come that others were waiting for, too"] = static find => DrawBeside(find("label").Get<Text>()!, "Ŵŷ Ħđ"),
        ["all at once"] = static find => { foreach (var change in _changes!.Values.SkipLast(1)
            .Where(static change => change != _changes["a window closes"])) change(find); },
    };

    static readonly Sprite _half = CanvasTests.HalfSprite();
    static readonly Lazy<Picture> _before = new(static () => Shoot(null, hasCard: true));

    public static TheoryData<string> Changes => [.. _changes.Keys];

    [Theory, MemberData(nameof(Changes))]
    public void TheyLookAsIfAllWereDrawnAnew(string change)
    {
        var (kept, anew) = (Shoot(change, hasCard: false), Shoot(change, hasCard: true));
        Assert.Equal(0, CountDifferent(kept, anew));
        Assert.NotEqual(0, CountDifferent(_before.Value, anew));
    }

    /// <summary>
    /// Effects and what lies over all windows aren't in the picture that is kept, but the player must not go on seeing them.
    /// </summary>
    [Fact]
    public void NothingIsDrawnWhileNothingChangesAndWhatEndsDisappears() => Display.Run(static () =>
    {
        using var game = new Game();
        var had = Gpu.IsSoftware;
        Gpu.IsSoftware = true;
        try
        {
            var camera = new Node("camera of windows").Add<Camera>();
            (camera.Orthographic, camera.Near, camera.Far, camera.LayerMask, camera.Clear) =
                (true, -1000, 1000, 1 << Layers.UI, CameraClear.DepthOnly);
            var window = new RectNode("window") { Layer = Layers.UI };
            window.Add<Canvas>().Camera = camera;
            Stage.Add("picture", window, 0, 0).Add<Image>();
            Assert.True(IsDrawn(game));
            game.Until(static () => !CameraLoop.HasDrawn); // letters of earlier tests may still wait for their turn

            var effect = new Node("effect") { Layer = Layers.UI };
            (effect.Add<Glow>().Radius, effect.Get<Glow>()!.SortOrder) = (90, -1);
            var message = new RectNode("message");
            message.Add<Canvas>().Mode = CanvasMode.Overlay;
            Stage.Add("text", message, 0, 0).Add<Image>();
            effect.SetActive(false);
            message.SetActive(false);
            foreach (var passing in new[] { effect, message })
            {
                passing.SetActive(true);
                Assert.True(IsDrawn(game));
                passing.SetActive(false);
                Assert.Equal((true, false), (IsDrawn(game), IsDrawn(game)));
            }
        }
        finally
        {
            Gpu.IsSoftware = had;
        }
    });

    /// <summary>In one of three frames: some may wait.</summary>
    static bool IsDrawn(Game game)
    {
        var isDrawn = false;
        for (var i = 0; i < 3; i++)
        {
            game.Run();
            isDrawn |= CameraLoop.HasDrawn;
        }
        return isDrawn;
    }

    /// <summary>There is no time for new letters when the text is shown, and somebody else asks for them in the next frame.</summary>
    static void DrawBeside(Text label, string text)
    {
        var usual = GlyphStore.TimePerFrame;
        GlyphStore.TimePerFrame = 0;
        label.Content = text;
        Frame.Run();
        GlyphStore.TimePerFrame = 10;
        Frame.On(FrameStep.Layouts, GlyphStore.DrawWaiting);
        Frame.Run();
        Frame.Off(FrameStep.Layouts, GlyphStore.DrawWaiting);
        GlyphStore.TimePerFrame = usual;
    }

    static int CountDifferent(Picture a, Picture b) => a.Pixels.Zip(b.Pixels).Count(static pair => Differ(pair.First, pair.Second));

    /// <summary>Colours are rounded once more when windows are laid over the scene.</summary>
    static bool Differ(ByteColor a, ByteColor b) => Math.Abs(a.R - b.R) > 2 || Math.Abs(a.G - b.G) > 2 || Math.Abs(a.B - b.B) > 2;

    static Picture Shoot(string? change, bool hasCard)
    {
        var had = false;
        Dictionary<string, RectNode> all = [];
        var picture = Display.Shoot(() =>
        {
            (had, Gpu.IsSoftware) = (!Gpu.IsSoftware, !hasCard);
            Build();
            for (var i = 0; i < 3; i++)
                Frame.Run();
            if (change != null)
                _changes[change](name => all[name]);
        }, frames: 3);
        Gpu.IsSoftware = !had;
        return picture;

        void Build()
        {
            var eye = new Node("eye") { Position = new Vector3(0, 0, -10) }.Add<Camera>();
            (eye.Clear, eye.Background) = (CameraClear.Color, new Color(.4f, .6f, .2f));
            var camera = new Node("camera of windows").Add<Camera>();
            (camera.Orthographic, camera.Near, camera.Far, camera.LayerMask) = (true, -1000, 1000, 1 << Layers.UI);
            (camera.Clear, camera.Order) = (CameraClear.DepthOnly, 1);

            var glow = new Node("glow") { Layer = Layers.UI, Position = new Vector3(-60, 30, 0) }.Add<Glow>(); // behind the windows
            (glow.Radius, glow.SortOrder) = (90, -1);
            var back = Open(camera, "back", 1);
            Add("under", back, -60, 0).Add<Image>().Color = new Color(1, 0, 0, .6f);
            Add("over", back, 0, 30).Add<Image>().Color = new Color(0, 1, 0, .6f);
            Add("label", back, 0, -40).Add<Text>().Content = "Few";
            var mask = Add("mask", back, 150, 0).Add<Image>();
            mask.Sprite = _half;
            mask.Node.Add<ShapeMask>();
            Add("masked", all["mask"], 20, 0).Add<Image>().Color = Color.Blue;
            var film = new Target(8, 8, depth: false);
            Paint(film, Color.Red);
            Add("film", back, -200, 0).Add<RawImage>().Texture = film;

            var front = Open(camera, "front", 2);
            Add("group", front, 0, 0).Add<CanvasGroup>();
            Add("sheet", all["group"], 40, 40).Add<Image>().Color = new Color(1, 1, 0, .5f);
        }

        RectNode Open(Camera camera, string name, int order)
        {
            var root = all[name] = new RectNode(name) { Layer = Layers.UI };
            var canvas = root.Add<Canvas>();
            (canvas.Camera, canvas.SortOrder) = (camera, order);
            return root;
        }

        RectNode Add(string name, RectNode parent, float x, float y) => all[name] = Stage.Add(name, parent, x, y);
    }

    static void Paint(Target target, Color color)
    {
        Target.Use(target);
        Target.Clear(color);
    }
}

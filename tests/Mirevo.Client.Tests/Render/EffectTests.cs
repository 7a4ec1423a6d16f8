/*
 * Runs effects frame by frame and checks what they do to a renderer's property block, a material
 * or a node. Thing makes a renderer to work on, an effect is added to its node, Game.Run lets time
 * pass, and Of reads a value back. Where fields matter at the start, they are filled while the
 * node is inactive, which is then switched on. Other tests follow things that move, rest or end
 * together with something else, and the last one compares the memory that running effects take
 * with that of an idle game.
 */
namespace Mirevo.Client.Tests.Render;

[Collection(nameof(Game))]
public sealed class EffectTests : IDisposable
{
    static readonly PropertyId _texture = "_MainTex_ST", _blend = "_BlendColor", _brightness = "_Brightness", _clip = "_ClipArea";

    readonly GameContent _content = new();
    readonly PropertyBlock _seen = new();

    public void Dispose() => _content.Dispose();

    /// <summary>Brightest after half of a pulse, and as before when it ends. What others have set stays.</summary>
    [Fact]
    public void BlinkingEndsAsItBegan()
    {
        var (figure, sprite) = (Thing(), new Node("sprite").Add<SpriteRenderer>());
        sprite.Node.SetParent(figure.Node, keepWorld: false);
        RendererMpbWrapper.Get(figure.Node).SetProperty("_Glow", .5f);
        RendererMpbWrapper.Get(figure.Node).Flush();
        ObjectBlinker.AddBlink(figure.Node, interval: .2f, duration: .5f);
        _content.Game.Run(10);
        // The sprite below the figure blinks too, but through another property: the peaks are 1
        // for the blend's fourth part and 2 for the brightness, and at rest they are 0 and 1.
        Assert.Equal((1, 2), (Of(figure, _blend).W, Of(sprite, _brightness).X), Close);
        _content.Game.Run(20);
        Assert.Null(figure.Get<ObjectBlinker>());
        Assert.Equal((0, 1), (Of(figure, _blend).W, Of(sprite, _brightness).X), Close);
        Assert.Equal(.5f, Of(figure, "_Glow").X);
    }

    [Fact]
    public void APanelThatFlashesKeepsItsMaterials()
    {
        var panel = new RectNode("panel");
        var (plain, own) = (new RectNode("plain", panel).Add<Image>(), new RectNode("own", panel).Add<Image>());
        var material = own.Material = new Material(ShaderLab.Find("UI/Default_Gray")!);
        UIBlinker.AddBlink(panel, interval: .2f, duration: 0);
        _content.Game.Run(5);
        Assert.Equal(.75f, panel.Get<CanvasGroup>()!.Alpha, .01);
        // An image without a material has one while the panel flashes. Afterwards it must be null
        // again, and the other image must end with the very one it had.
        Assert.NotNull(plain.Material);
        UIBlinker.RemoveBlink(panel);
        _content.Game.Run();
        Assert.Equal((1, null, material), (panel.Get<CanvasGroup>()!.Alpha, plain.Material, own.Material));
    }

    /// <summary>Four by two pictures in a second.</summary>
    [Theory]
    [InlineData(AnimWrapType.Loop, 0, 0, .3f, 2)]
    [InlineData(AnimWrapType.Loop, 0, 0, .7f, 5)]
    [InlineData(AnimWrapType.Loop, 6, 4, .6f, 0)]
    [InlineData(AnimWrapType.Loop, 0, 0, 1.3f, 2)]
    [InlineData(AnimWrapType.Clamp, 0, 0, 1.3f, 7)]
    [InlineData(AnimWrapType.Once, 0, 0, 1.3f, -1)]
    public void PicturesOfATextureFollowEachOther(AnimWrapType wrap, int start, int count, float seconds, int expected)
    {
        var thing = Thing();
        thing.Node.SetActive(false);
        var film = thing.Node.Add<TextureAnimation>();
        (film.TileX, film.TileY, film.StartFrame, film.FrameCount, film.WrapType) = (4, 2, start, count, wrap);
        thing.Node.SetActive(true);
        // All pictures together take a second, so 1.3 seconds are 1.3 * 8 = 10.4, and picture 10
        // is 2 after looping. With a start of 6 and a count of 4, .6 seconds are 2.4 pictures, and
        // 6 + 2 = 8 wraps to 0.
        _content.Game.Run(1 + (int)(seconds / .02f), .02f);
        // The first row of the grid is the upper half of the texture: picture 5 is column 1 of the
        // lower row, so its offset is .25, 0. When Once is over, zeros are read.
        Assert.Equal(expected < 0 ? default : new Vector4(.25f, .5f, expected % 4 * .25f, expected < 4 ? .5f : 0), Of(thing, _texture));
    }

    /// <summary>Water in the lobby of who never closes the game.</summary>
    [Fact]
    public void PicturesOfATextureFollowEachOtherForWeeks()
    {
        var thing = Thing();
        thing.Node.Add<TextureAnimation>().TileX = 4;
        // One frame of the longest step is stretched to 30 days, 2,592,000 seconds. A float of
        // that size moves in steps of .25, so a time kept in one would no longer notice frames of
        // 1/60.
        Time.Scale = 30 * 86400 / Time.LongestStep;
        _content.Game.Run(1, Time.LongestStep);
        Time.Scale = 1;
        var shown = new HashSet<Vector4>();
        for (var frame = 0; frame < 60; frame++)
        {
            _content.Game.Run(1, 1 / 60f);
            shown.Add(Of(thing, _texture));
        }
        Assert.Equal(4, shown.Count);
    }

    /// <summary>Nobody else would ever take it away.</summary>
    [Theory]
    [InlineData(.2f)]
    [InlineData(.7f)]
    public void WhatFliesToAPieceEndsWithIt(float seconds)
    {
        var (notes, piece) = (new Node("notes"), new Node("piece"));
        notes.Add<TargetMoveEffect>().SetData(flyTime: .5f, standTime: 1, piece);
        // At .2 seconds the notes still fly; at .7 they stand, since the flight ends at .5 and the
        // stand at 1.5. Either way their own time isn't over when the piece goes.
        _content.Game.Run((int)(seconds / .02f), .02f);
        Assert.False(notes.IsDestroyed);
        piece.DestroyNow();
        _content.Game.Run(2);
        Assert.True(notes.IsDestroyed);
    }

    [Fact]
    public void AGridWithoutColumnsIsTheWholeTexture()
    {
        var thing = Thing();
        thing.Node.Add<TextureAnimation>().TileX = 0;
        _content.Game.Run(2);
        // Zero columns are taken as one: full scale and no offset.
        Assert.Equal(new Vector4(1, 1, 0, 0), Of(thing, _texture));
    }

    /// <summary>The first one says how fast, for all. The last one leaves the material as it was.</summary>
    [Fact]
    public void AMaterialFlowsForAllWhoUseIt()
    {
        var material = new Material(ShaderLab.Find("Sprites/Default")!) { TextureOffset = new Vector2(.25f, 0) };
        var (first, second) = (Flowing(1), Flowing(5));
        var before = (material.TextureOffset.X, Time.Real);
        _content.Game.Run(10);
        // At speed 1 the offset grows by the seconds that have passed. If the second user's 5
        // counted, or both moved the material, it would have grown by more.
        Assert.Equal(Time.Real - before.Real, material.TextureOffset.X - before.X, .001);
        first.Node.SetActive(false);
        _content.Game.Run();
        // One user is left, so the old offset must not be back yet.
        Assert.NotEqual(.25f, material.TextureOffset.X);
        second.Node.DestroyNow();
        Assert.Equal(.25f, material.TextureOffset.X);
        // Another frame shows that nothing goes on moving the material after its last user.
        _content.Game.Run();
        Assert.Equal(.25f, material.TextureOffset.X);

        SharedUvAnimation Flowing(float speed)
        {
            var thing = Thing(material);
            thing.Node.SetActive(false);
            var flow = thing.Node.Add<SharedUvAnimation>();
            flow.Vel = new Vector2(speed, 0);
            thing.Node.SetActive(true);
            return flow;
        }
    }

    /// <summary>A rectangle from 0, 0 to 4, 2 at 5, 5.</summary>
    [Theory]
    [InlineData(false, -10, 0, -6, 2)]
    [InlineData(true, 5, 5, 9, 7)]
    public void EffectsAreCutOffWhereTheRectangleEnds(bool inWorld, float left, float low, float right, float high)
    {
        var (frame, thing) = (new Node("frame") { Position = new Vector3(5, 5, 0) }.Add<MaterialRectComputer>(), Thing());
        thing.Node.Position = new Vector3(15, 5, 0);
        (frame.Max, frame.World, frame.BindRenderers) = (new Vector2(4, 2), inWorld, [thing]);
        _content.Game.Run();
        // In the world the rectangle runs from 5, 5 to 9, 7. Otherwise it is relative to the thing
        // at 15, 5: from 5 - 15 = -10 to 9 - 15 = -6, and from 0 to 2 in height.
        Assert.Equal(new Vector4(left, low, right, high), Of(thing, _clip));
    }

    /// <summary>Things from pools rest while nobody sees them, and are whole when they come out again.</summary>
    [Fact]
    public void WhatIsNotSeenRests()
    {
        const string Key = "Common/Templates/FloatText";
        var camera = new Node("camera").Add<Camera>();
        DynamicObjectVisibleController.CreateInstance();
        DynamicObjectVisibleController.Instance.Init(camera, ingoreLayer: Layers.UI);
        var (ahead, behind) = (Put(5), Put(5));
        _content.Game.Run(2);
        behind.Position = new Vector3(0, 0, -20);
        _content.Game.Run(2);
        Assert.Equal((true, false), (IsDrawn(ahead), IsDrawn(behind)));
        SceneObjectPoolMgr.Recycle(ahead);
        behind.Position = new Vector3(0, 0, 5);
        _content.Game.Run(2);
        Assert.True(IsDrawn(behind));
        behind.Position = new Vector3(0, 0, -20);
        _content.Game.Run(2);
        SceneObjectPoolMgr.Recycle(behind);
        // It was recycled out of sight, and its renderers must be on at once, without another
        // frame, as the pool may hand it out next.
        Assert.True(IsDrawn(behind));

        static Node Put(float distance) =>
            SceneObjectPoolMgr.Alloc(Key, null, new Vector3(0, 0, distance), Vector3.One, Quaternion.Identity)!;
        // A node without renderers would count as drawn too; the false expected of the one behind
        // shows that there are some.
        static bool IsDrawn(Node node) => node.GetAllBelow<Renderer>(includeInactive: true).TrueForAll(renderer => renderer.Enabled);
    }

    /// <summary>Several short pieces fit into one frame, and a new way begins at its own start.</summary>
    [Fact]
    public void AThingFollowsItsPath()
    {
        var thing = new Node("thing");
        ObjectPathMover.StartMove(thing, [new(0, 0, 0), new(1, 0, 0), new(1, 0, 0), new(1, .1f, 0), new(1, 1, 0)], speed: 1);
        _content.Game.Run(5, .1f);
        Assert.Equal(new Vector3(.5f, 0, 0), thing.Position, Near);
        Assert.Equal(1, thing.Up.X, .001);
        _content.Game.Run(1, .1f);
        // The way is 1.25 long by now: 1 for the first piece, nothing for the doubled corner, .1
        // for the short piece and .15 of the last, which makes a height of .25.
        _content.Game.Run(13, .05f);
        Assert.Equal(new Vector3(1, .25f, 0), thing.Position, Near);
        // A way of one point has no length, and the rest of the old way must be forgotten.
        ObjectPathMover.StartMove(thing, [new(7, 7, 7)], speed: 1);
        _content.Game.Run(5, .5f);
        Assert.Equal(new Vector3(7), thing.Position);

        static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < .001f;
    }

    /// <summary>They run all the time, so they mustn't leave anything to clean up.</summary>
    [Fact]
    public void WhatMovesByItselfTakesNoMemory()
    {
        // The idle game is measured first, so a difference at the end comes from what the effects
        // add.
        var usual = Taken();
        ObjectBlinker.AddBlink(Thing().Node, interval: .5f, duration: 0);
        UIBlinker.AddBlink(new RectNode("panel").Add<Image>().Node, interval: .5f, duration: 0);
        Thing().Node.Add<TextureAnimation>().TileX = 4;
        Thing().Node.Add<UvAnimation>().uvOffsetSpeed = Vector2.One;
        Thing().Node.Add<SharedTextureAnimation>().TileX = 4;
        Thing().Node.Add<SharedUvAnimation>();
        Thing().Node.Add<RenderLayerSortor>();
        Thing().Node.Add<FilledQuad>();
        Thing().Node.Add<ArcMesh>();
        Thing().Node.Add<SectorMesh>();
        var sun = new Node("sun") { Angles = new Vector3(50, 30, 0) };
        sun.Add<Light>();
        sun.Add<Light2D>();
        sun.Add<RotateXYZ>().YSpeed = 90;
        Thing().Node.Add<CubeShadow2D>();
        var frame = new Node("frame").Add<MaterialRectComputer>();
        (frame.Max, frame.BindRenderers) = (Vector2.One, [Thing()]);
        Assert.Equal(usual, Taken());

        long Taken()
        {
            // The first 120 frames let things start up before the count begins. It covers the
            // current thread, so work on other threads doesn't show.
            _content.Game.Run(120);
            var before = GC.GetAllocatedBytesForCurrentThread();
            _content.Game.Run(60);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>
    /// Gives each thing a material of its own unless one is passed, so a change to a material
    /// doesn't reach other things.
    /// </summary>
    static MeshRenderer Thing(Material? material = null)
    {
        var renderer = new Node("thing").Add<MeshRenderer>();
        renderer.SharedMaterial = material ?? new Material(ShaderLab.Find("Sprites/Default")!);
        return renderer;
    }

    static bool Close((float, float) a, (float, float) b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) < .02f;

    /// <summary>
    /// Fills the one block kept for reading and takes the value out at once; a single number is
    /// found in X.
    /// </summary>
    Vector4 Of(Renderer renderer, PropertyId value)
    {
        renderer.GetBlock(_seen);
        return _seen.GetVector(value);
    }
}

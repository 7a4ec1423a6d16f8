using static Mirevo.Desktop.SampleStage;

namespace Mirevo.Desktop;

/// <summary>Effects that parts of the game can be given, each on something that shows it.</summary>
sealed class RenderSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        ["SampleOutline"] = ShowOutline,
        ["SampleOutline-line"] = ShowLine,
        ["SampleBlink"] = () => ObjectBlinker.AddBlink(Board(), interval: .6f, duration: 0),
        ["SampleMotion"] = ShowMotion,
        ["SampleShapes"] = ShowShapes,
        ["SampleShadows"] = ShowShadows,
        ["SampleGrass"] = ShowGrass,
        ["SamplePortrait"] = ShowPortraits,
    };

    /// <summary>Three heroes on a board. What it is about happens to the one in the middle.</summary>
    static Node Board(Action<Node>? equipCamera = null)
    {
        Table(equipCamera);
        SceneShow.Add("h017", new Vector3(-1.4f, 0, .6f), 170);
        SceneShow.Add("h036", new Vector3(1.4f, 0, .6f), 190);
        return SceneShow.Add("h001_c2", Vector3.Zero, 180);
    }

    /// <summary>
    /// From left to right: pictures one after the other on one thing and on all that share a material, then the same flowing.
    /// </summary>
    static void ShowMotion()
    {
        Table();
        var tiles = Tiles();
        var (shared, flowing) = (Plain(tiles), Plain(tiles));
        var film = Quad(-2.4f, Plain(tiles)).Add<TextureAnimation>();
        (film.TileX, film.TileY, film.AnimTime) = (4, 2, 3);
        for (var i = 0; i < 2; i++)
        {
            var (pictures, flow) = (Quad(-.8f, shared, i).Add<SharedTextureAnimation>(), Quad(2.4f, flowing, i).Add<SharedUvAnimation>());
            (pictures.TileX, pictures.TileY, pictures.AnimTime, flow.Vel) = (4, 2, 3, new Vector2(.2f, 0));
        }
        Quad(.8f, Plain(tiles)).Add<UvAnimation>().uvOffsetSpeed = new Vector2(0, .3f);
        Begin();

        static Node Quad(float x, Material material, int row = 0) =>
            Add<FilledQuad>(new Vector3(x, .8f, .4f - 1.6f * row), 1.3f, material).Node;
    }

    /// <summary>Behind: fills, a panel with borders, a texture that repeats. On the ground: a reach and a direction.</summary>
    static void ShowShapes()
    {
        Table();
        var tiles = Tiles();
        (FillMethod Method, float Amount)[] fills =
            [(FillMethod.Horizontal, .7f), (FillMethod.Vertical, .4f), (FillMethod.Radial360, .65f)];
        for (var i = 0; i < fills.Length; i++)
        {
            var fill = Add<FilledQuad>(new Vector3(-3.2f + 1.3f * i, 1, 2), 1.1f, Plain(tiles));
            (fill.FillDirection, fill.FillAmount, fill.StartAngle) = (fills[i].Method, fills[i].Amount, 90);
        }
        var panel = Add<NineSlicedQuad>(new Vector3(1.4f, 1, 2), 1, Plain(tiles));
        (panel.SizeTotal, panel.SizeCenter, panel.UvMinCenter, panel.UvMaxCenter) =
            (new Vector2(1.9f, 1.1f), new Vector2(1.5f, .7f), new Vector2(.25f), new Vector2(.75f));
        var repeated = Add<UvExpandQuad>(new Vector3(3.4f, 1, 2), 1, Plain(tiles));
        (repeated.MonitorTrans, repeated.Node.LocalScale) = (repeated.Node, new Vector3(1.5f, 1.1f, 1));

        var reach = Add<ArcMesh>(new Vector3(-1.8f, .05f, -1), 1.5f, Plain(color: "lantern"), lies: true);
        (reach.Angle, reach.FadeInRatio, reach.UseVertexColor, reach.ArcWidth) = (300, .15f, true, .08f);
        var sight = Add<SectorMesh>(new Vector3(1, .05f, -1), 2.2f, Plain(color: "sky", alpha: .7f), lies: true);
        (sight.Angle, sight.EdgeWidth, sight.RadiusPart) = (70, .08f, 4);
        sight.Color = new ColorRamp(alphas: [(0, 1), (1, .15f)]);
        SceneShow.Add("h017", new Vector3(-1.8f, 0, -1), 160);
        SceneShow.Add("h036", new Vector3(1, 0, -1), 90);
        Begin();
    }

    /// <summary>The sun goes round, and the shadows of a box and of a ball with it.</summary>
    static void ShowShadows()
    {
        Table();
        var sun = new Node("flat sun") { Angles = new Vector3(55, 40, 0) };
        sun.Add<Light>();
        sun.Add<Light2D>();
        sun.Add<RotateXYZ>().YSpeed = 20;
        for (var i = 0; i < 2; i++)
        {
            var place = new Vector3(-1.2f + 2.4f * i, .03f, 0);
            BoxShadow2D shadow = i == 0
                ? Add<CubeShadow2D>(place, 1, Plain(), lies: true) : Add<SphereShadow2D>(place, 1, Plain(), lies: true);
            (shadow.Size, shadow.Height) = (new Vector2(.6f), 1.2f);
            SceneShow.Add("chest_wood", place, 180);
        }
        Begin();
    }

    /// <summary>Stiff blades on the left, and some that bend in the wind.</summary>
    static void ShowGrass()
    {
        Table();
        for (var side = 0; side < 2; side++)
        {
            var ground = Add<FilledQuad>(default, 1, new Material(Shader.Find("Scene/Grass")!)).Node;
            ground.Get<MeshFilter>()!.SharedMesh = new Mesh { Positions =
                [.. Enumerable.Range(0, 220).Select(i => new Vector3(-2.9f + 3.1f * side + i % 20 * .14f, 0, i / 20 * .2f - 1))] };
            ground.Get<MeshRenderer>()!.SharedMaterial!.Set("_BottomColor", Palette.Of("leaf-2"));
            ground.Get<MeshRenderer>()!.SharedMaterial!.Set("_TopColor", Palette.Of("leaf+2"));
            GrassPatch grass = side == 0 ? Add<SceneGrass>(default, 1, Plain()) : Add<SceneGrass1>(default, 1, Plain());
            (grass.OriginMeshFilter, grass.OriginMeshRenderer) = (ground.Get<MeshFilter>()!, ground.Get<MeshRenderer>()!);
            (grass.Height, grass.Width, grass.Wind) = (.5f, .07f, new Vector4(.16f * side, 0, 0, 2.4f));
            grass.Node.SetActive(true);
        }
    }

    static void ShowOutline() => Board(camera =>
    {
        var outlines = camera.Add<OutLineCameraComponent>();
        (outlines.samplerArea, outlines.iteration, outlines.outLineStrength) = (3, 2, 5);
    }).Add<OutLineTargetComponent>().color = Palette.Of("lantern");

    static void ShowLine() => Board(camera => camera.Add<PostOutLine>()).SetLayer(Layers.Named("OutLine"), withDescendants: true);

    /// <summary>From left to right: a hero, an avatar on its plate, and both again at once.</summary>
    static void ShowPortraits()
    {
        ConfigManagerProcessor.LoadAllConfig();
        var (first, second) = (BattleChessCardResManager.Instance.GetResById(110011)!.SheetData.id,
            BattleChessCardResManager.Instance.GetResById(110172)!.SheetData.id);
        var photographer = new Node("photographer").Add<UICommonRender>();
        photographer.CreateRenderEnv(UICommonRender.Portraits, 360, renderRt: false);
        var canvas = WindowShow.AddCanvas("portraits");
        photographer.AsyncRenderTexture(new RenderChessNode((uint)first, 0), picture => Hang(picture, -320, 180));
        photographer.AsyncRenderTexture(new RenderPlayerNode("", [], [], 3), picture => Hang(picture, 320, 180));
        Hang(photographer.SyncRenderTexture(new RenderChessNode((uint)second, 0)), -320, -180);
        Hang(photographer.SyncRenderTexture(new RenderPlayerNode("", [], [], 5)), 320, -180);

        void Hang(Texture? picture, float x, float y)
        {
            var frame = new RectNode("picture", canvas) { AnchoredPosition = new Vector2(x, y), SizeDelta = new Vector2(620, 310) };
            frame.Add<RawImage>().Texture = picture;
        }
    }
}

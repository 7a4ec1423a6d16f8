namespace Mirevo.Desktop;

/// <summary>Effects that parts of the game can be given, each on something that shows it.</summary>
sealed class RenderSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        ["SampleOutline"] = ShowOutline,
        ["SampleOutline-line"] = ShowLine,
        ["SamplePortrait"] = ShowPortraits,
    };

    /// <summary>Three heroes on a board. What it is about happens to the one in the middle.</summary>
    static Node Board(Action<Node>? equipCamera = null)
    {
        var scene = SceneShow.Build(Sources.Scene("Scene_3_0")!);
        var camera = scene.Find("camera")!;
        camera.Position = new Vector3(0, 8.2f, -10);
        camera.LookAt(new Vector3(0, .5f, 0));
        camera.Get<Camera>()!.ViewAngle = 26;
        equipCamera?.Invoke(camera);
        SceneShow.Add("h017", new Vector3(-1.4f, 0, .6f), 170);
        SceneShow.Add("h036", new Vector3(1.4f, 0, .6f), 190);
        return SceneShow.Add("h001_c2", Vector3.Zero, 180);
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
        var (first, second) = (BattleChessCardResManager.Instance.GetResById(110011)!.SheetData.id, BattleChessCardResManager.Instance.GetResById(110172)!.SheetData.id);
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

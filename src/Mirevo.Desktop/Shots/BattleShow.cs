namespace Mirevo.Desktop;

/// <summary>The complete battle screen during a fight, with sample data.</summary>
static class BattleShow
{
    const int BelowTheInterface = -10;
    static readonly Vector3 _eye = new(0, 13.69f, -19.38f), _aim = new(0, 0, -1.86f);
    const float ViewAngle = 26;

    /// <summary>The plainest of a battle.</summary>
    const int Level = 5;

    static readonly BattleShowPiece[] _own =
    [
        new("h010", 0, 3, 1, "attack01", .9f, .4f), new("h017_c2", 2, 3, 2, "attack01", .95f, .7f),
        new("h001_c3", 4, 3, 3, "attack01", .85f, .9f), new("h002_c2", 6, 3, 1, "attack01", .45f, .3f),
        new("h030_c2", 3, 1, 2, "skill01", .96f, .8f), new("h036_c2", 5, 1, 2, "idle", .97f, .5f), new("h013", 7, 1, 1, "run", .92f, .6f),
    ];

    static readonly BattleShowPiece[] _others =
    [
        new("h052", 0, 6, 1, "attack01", .88f, .5f), new("h024", 1, 7, 1, "idle", .9f, .2f), new("h043_c2", 3, 4, 2, "attack01", .75f, .4f),
        new("h006", 5, 5, 1, "dizzy", .35f, .6f), new("h057_c2", 5, 7, 2, "skill01", .62f, .9f), new("h041_c2", 7, 6, 2, "run", .83f, .1f),
    ];

    static readonly string[] _waiting = ["h036", "h017", "h001"];

    public static void Build()
    {
        if (Gpu.IsSoftware)
            Quality.Index = Level;
        var scene = SceneShow.Build(Sources.Scene("Scene_3_0")!);
        var camera = scene.Find("camera")!.Get<Camera>()!;
        camera.Node.Position = _eye;
        camera.Node.LookAt(_aim);
        camera.Node.Add<WidthKeeper>().ViewAngle = ViewAngle;

        var bars = WindowShow.AddCanvas("life bars", BelowTheInterface);
        var barTemplate = WindowShow.Template("Samples/SampleLifeBar");
        var figures = _own.Select(piece => Add(piece, piece.X < 4 ? 145 : 215, Palette.Of("leaf")))
            .Concat(_others.Select(piece => Add(piece, piece.X < 4 ? 165 : 195, Palette.Of("coral")))).ToArray();
        bars.Add<BattleShowBlows>().Begin(figures, camera);
        for (var i = 0; i < _waiting.Length; i++)
            SceneShow.Add(_waiting[i], BoardShow.BenchPlace(i), 172);
        WindowShow.Build("SampleBattle");
        WindowShow.Build("SampleShop");

        Node Add(BattleShowPiece piece, float degrees, Color color)
        {
            var figure = SceneShow.Add(piece.Figure, BoardShow.CellPlace(piece.X, piece.Z), degrees, piece.Clip, piece.X * .17f % 1);
            var bar = barTemplate.Copy(bars).Add<BattleShowBar>();
            bar.Show(figure, camera, piece, color);
            return figure;
        }
    }
}

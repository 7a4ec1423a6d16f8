namespace Mirevo.Desktop;

/// <summary>A fight in the middle of a match.</summary>
static class BoardShow
{
    const int Cells = 8;
    const float BenchZ = -5.05f, BenchY = .05f;
    static readonly float[] _benchX = [-3.62f, -2.53f, -1.45f, -.46f, .59f, 1.62f, 2.65f, 3.62f];

    static readonly (string Figure, int X, int Z, string Clip)[] _fighters =
    [
        ("h017_c2", 1, 3, "attack01"), ("h001_c3", 3, 4, "attack01"), ("h002_c2", 5, 3, "attack01"), ("h011", 3, 1, "run"),
        ("h030", 4, 1, "skill01"), ("h010", 6, 1, "attack01"), ("h013", 6, 4, "run"),
        ("h006_c2", 4, 7, "skill01"), ("h019", 1, 6, "attack01"), ("h021", 3, 6, "idle"), ("h033", 2, 7, "victory"),
        ("h036", 6, 6, "attack01"), ("h043_c2", 4, 5, "attack01"), ("h052", 5, 5, "attack01"),
        ("h057", 7, 5, "dizzy"), ("h024", 1, 5, "run"),
    ];

    public static Vector3 CellPlace(int x, int z) => new(x - (Cells - 1) / 2f, 0, z - (Cells - 1) / 2f);

    public static Vector3 BenchPlace(int index) => new(_benchX[index], BenchY, BenchZ);

    public static void Build()
    {
        SceneShow.Build(Sources.Scene("Scene_3_0")!);
        for (var i = 0; i < _fighters.Length; i++)
        {
            var (figure, x, z, clip) = _fighters[i];
            SceneShow.Add(figure, CellPlace(x, z), i < 7 ? 0 : 180, clip, i * .17f % 1);
        }
        string[] waiting = ["h032", "h025", "h029", "h014", "", "h038"];
        for (var i = 0; i < waiting.Length; i++)
            if (waiting[i] != "")
                SceneShow.Add(waiting[i], BenchPlace(i), 8);
        SceneShow.Add("p001", new Vector3(-5.2f, -.28f, -4.4f), 30);
        SceneShow.Add("p022", new Vector3(5.2f, -.28f, 5.2f), 200);
    }
}

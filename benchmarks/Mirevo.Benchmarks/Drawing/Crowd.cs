using Mirevo.Engine;

namespace Mirevo.Benchmarks;

/// <summary>Boards full of moving figures, and the lobby.</summary>
static class Crowd
{
    const int Cells = 8;
    static readonly string[] _clips = ["idle", "run", "attack01", "victory"];
    static readonly FolderSource _art = new(Path.Combine(ContentFolder(), "art"));

    /// <summary>Nothing moves on it.</summary>
    public static void BuildBoard() => BuildScene("Scene_3_0");

    /// <summary>A board with so many figures, two to a cell if necessary.</summary>
    public static void Build(int count)
    {
        BuildBoard();
        var templates = Enumerable.Range(1, 16).Select(number => Figure($"h{number:000}")).ToArray();
        for (var i = 0; i < count; i++)
        {
            var figure = templates[i % templates.Length].Copy();
            figure.Position =
                new Vector3(i % Cells - (Cells - 1) / 2f + i / (Cells * Cells) * .3f, 0, i / Cells % Cells - (Cells - 1) / 2f);
            figure.Angles = new Vector3(0, i % 2 * 180, 0);
            figure.Get<Animator>()!.Play(_clips[i % _clips.Length], i * .13f % 1);
        }
    }

    /// <summary>The table of the lobby with its two heroes, and the player's avatar between them.</summary>
    public static void BuildLobby()
    {
        BuildScene("Scene_3_0_Hall");
        Figure("p001").Copy().Angles = new Vector3(0, 180, 0);
    }

    static void BuildScene(string name) =>
        SceneTemplate.Build(ModelRecipe.Read(_art, $"scenes/{name}.scene"), name).Copy().Find("camera")!.Get<Camera>()!.Enabled = true;

    static Node Figure(string name) => FigureTemplate.Build(ModelRecipe.Read(_art, $"models/{name}.model"), name);

    static string ContentFolder()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Mirevo.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new InvalidOperationException("Run the benchmarks inside the repository.");
        return Path.Combine(folder, "content");
    }
}

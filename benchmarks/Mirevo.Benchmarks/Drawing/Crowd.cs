using System.Numerics;
using Mirevo.Engine;

namespace Mirevo.Benchmarks;

/// <summary>A board full of moving figures, two to a cell.</summary>
static class Crowd
{
    const int Cells = 8;
    static readonly string[] clips = ["idle", "run", "attack01", "victory"];

    public static void Build(int count)
    {
        var art = new FolderSource(Path.Combine(ContentFolder(), "art"));
        var scene = SceneTemplate.Build(ModelRecipe.Read(art, "scenes/Scene_3_0.scene"), "Scene_3_0").Copy();
        scene.Find("camera")!.Get<Camera>()!.Enabled = true;
        var templates = Enumerable.Range(1, 16).Select(number => FigureTemplate.Build(ModelRecipe.Read(art, $"models/h{number:000}.model"), $"h{number:000}")).ToArray();
        for (var i = 0; i < count; i++)
        {
            var figure = templates[i % templates.Length].Copy();
            figure.Position = new Vector3(i % Cells - (Cells - 1) / 2f + i / (Cells * Cells) * .3f, 0, i / Cells % Cells - (Cells - 1) / 2f);
            figure.Angles = new Vector3(0, i % 2 * 180, 0);
            figure.Get<Animator>()!.Play(clips[i % clips.Length], i * .13f % 1);
        }
    }

    static string ContentFolder()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Mirevo.slnx"))) folder = Path.GetDirectoryName(folder) ?? throw new InvalidOperationException("Run the benchmarks inside the repository.");
        return Path.Combine(folder, "content");
    }
}

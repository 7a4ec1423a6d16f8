using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>Graphs of banners, areas and camera rigs: art/graphs/*.anim. Templates name them: &lt;c.Animator graph="banner"/&gt;.</summary>
sealed class GraphStep : IContentStep
{
    const string Art = "art/", Folder = Art + "graphs", Graphs = "Art/Graphs";

    public static string Bundle { get; } = BundlePlan.NameOf(Graphs);

    public void Plan(Build build)
    {
        var files = new SourceFolder(build.Sources, Art);
        var graphs = new Dictionary<string, AnimatorGraph>();
        var sources = build.Sources.Under(Folder, ".anim").ToArray();
        foreach (var file in sources)
            build.Faults.Try(
                () => graphs[file.Name] = files.Read(() => GraphReader.Read(RecipeLine.ReadAll(files, file.Path[Art.Length..]))));
        build.Graphs.UnionWith(graphs.Keys);
        if (graphs.Count == 0)
            return;
        build.Package.Add(new BundlePlan(Bundle, Key.Of("graphs " + Key.EngineForm, sources), graphs.Keys, [], writer =>
        {
            foreach (var (name, graph) in graphs)
                writer.Add(name, "graph", GraphFile.Write(graph));
        }));
    }
}

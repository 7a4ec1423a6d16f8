using System.Diagnostics;
using System.Reflection;
using Mirevo.Client.Framework;
using Mirevo.ContentBuilder;
using Mirevo.Engine;

const string Usage = """
    build <content> <package> [--draft]   makes the package that the game reads; the build does this by itself.
                                          In a draft, what is still to be drawn or written is a warning
    For the project that it belongs to:
    watch                                 builds after every change, until it is stopped; a game that runs shows it at once
    new <class> <area>                    writes the first file of a window: new UIPopupTips Common
    sheet <folder>                        one picture for each folder of sprites, with their names
    hear <name> <file.wav>                one sound or piece of music to listen to
    """;

// Those of the project that has built this program, wherever it is called from.
var project = Path.GetFullPath("../../../../..", AppContext.BaseDirectory);
var (sources, gamePackage) = (Path.Combine(project, "content"), Path.Combine(project, "src/Mirevo.Desktop/bin/Release/net10.0/StreamingAssets"));

Assembly[] classes = [.. ClientCode.Floors, typeof(Node).Assembly];
switch (args)
{
    case ["build", var content, var package, .. [] or ["--draft"]]: return Build(content, package, isDraft: args.Length > 3) ? 0 : 1;
    case ["watch"]:
        Watcher.Run(sources, () => Build(sources, gamePackage, isDraft: true));
        return 0;
    case ["new", var name, var area]: return New(name, Path.Combine(sources, "ui", "Templates", area, name + ".xml"));
    case ["sheet", var folder]:
        var tree = SourceTree.Read(sources);
        foreach (var atlas in tree.FoldersIn("art/atlas"))
            Store.WriteWhole(Path.Combine(folder, atlas + ".png"), SpriteSheet.Paint(tree, $"art/atlas/{atlas}"));
        return 0;
    case ["hear", var name, var file]:
        if (SoundPreview.Render(SourceTree.Read(sources), name) is not { } wave)
            return Fail($"There is no sound or tune '{name}'.");
        Store.WriteWhole(file, wave);
        return 0;
    default: return Fail(Usage);
}

bool Build(string content, string package, bool isDraft)
{
    var clock = Stopwatch.StartNew();
    var faults = new FaultList(isDraft);
    var store = new Store(Store.DefaultFolder);
    var changed = ContentBuild.Run(SourceTree.Read(content), faults, store, package, classes);
    foreach (var fault in faults.Sorted())
        Console.WriteLine(fault);
    if (faults.HasErrors)
        return false;
    if (changed == 0)
        return true;
    store.Clean();
    Console.WriteLine($"Content: {changed} files made in {clock.Elapsed.TotalSeconds:0.0} s");
    return true;
}

int New(string name, string file)
{
    if (new ClassIndex(classes).Find(name, typeof(Component)) is not { } type)
        return Fail($"The game has no component '{name}'.");
    if (File.Exists(file))
        return Fail($"{file} exists already.");
    Store.WriteWhole(file, System.Text.Encoding.UTF8.GetBytes(NewTemplate.Write(type)));
    Console.WriteLine(Path.GetRelativePath(".", file));
    return 0;
}

static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}

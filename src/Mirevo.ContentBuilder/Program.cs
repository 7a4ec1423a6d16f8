using System.Diagnostics;
using System.Reflection;
using Mirevo.Client.Framework;
using Mirevo.ContentBuilder;
using Mirevo.Engine;

const string Usage = """
    mirevo-content build <content> <package>       makes the package that the game reads; the build does this by itself
                   build … --draft                 what is still to be drawn or written is a warning, and a box in its place
    mirevo-content watch <content> <package>       the same after every change, until it is stopped
    mirevo-content new <class> <content> <area>    writes the first file of a window: new UIPopupTips content Common
    mirevo-content sheet <content> <pictures>      one picture for each folder of sprites, with their names
    """;

Assembly[] classes = [typeof(PendingAttribute).Assembly, typeof(Node).Assembly];
switch (args)
{
    case ["build", var content, var package, .. [] or ["--draft"]]: return Build(content, package, isDraft: args.Length > 3) ? 0 : 1;
    case ["watch", var content, var package]:
        Watcher.Run(content, () => Build(content, package, isDraft: true));
        return 0;
    case ["new", var name, var content, var area]: return New(name, Path.Combine(content, "ui", "Templates", area, name + ".xml"));
    case ["sheet", var content, var pictures]:
        var sources = SourceTree.Read(content);
        foreach (var folder in sources.FoldersIn("art/atlas"))
            Store.WriteWhole(Path.Combine(pictures, folder + ".png"), SpriteSheet.Paint(sources, $"art/atlas/{folder}"));
        return 0;
    default:
        Console.Error.WriteLine(Usage);
        return 2;
}

bool Build(string content, string package, bool isDraft)
{
    var clock = Stopwatch.StartNew();
    var faults = new FaultList(isDraft);
    var store = new Store(Store.DefaultFolder);
    var changed = ContentBuild.Run(SourceTree.Read(content), faults, store, package, classes);
    foreach (var fault in faults.Sorted()) Console.WriteLine(fault);
    if (faults.HasErrors) return false;
    if (changed == 0) return true;
    store.Clean();
    Console.WriteLine($"Content: {changed} files made in {clock.Elapsed.TotalSeconds:0.0} s");
    return true;
}

int New(string name, string file)
{
    if (new ClassIndex(classes).Find(name, typeof(Component)) is not { } type)
    {
        Console.Error.WriteLine($"The game has no component '{name}'. Build it first: dotnet build src/Mirevo.Client");
        return 1;
    }
    if (File.Exists(file))
    {
        Console.Error.WriteLine($"{file} exists already.");
        return 1;
    }
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    File.WriteAllText(file, NewTemplate.Write(type));
    Console.WriteLine(file);
    return 0;
}

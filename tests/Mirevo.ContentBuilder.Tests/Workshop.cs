using System.Text;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>A small content folder in memory and a package in a folder of its own.</summary>
sealed class Workshop : IDisposable
{
    readonly Dictionary<string, string> _sources = new()
    {
        ["texts/English/Common.txt"] = "Common_Yes = Yes\nMatch_1 = {0} stopped the search",
        ["texts/Chinese/Common.txt"] = "Common_Yes = 是\nMatch_1 = {0}停止了匹配",
        ["art/atlas/common/ui_row.svg"] =
            "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"40\" height=\"20\"><rect width=\"40\" height=\"20\" fill=\"#f00\"/></svg>",
        ["art/atlas/common/ui_btn.svg"] =
            "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"60\" height=\"30\"><rect width=\"60\" height=\"30\" fill=\"#0f0\"/></svg>",
        ["art/atlas/common/borders.txt"] = "ui_btn = 8,4,8,6",
        ["ui/theme.xml"] = "<theme><text name=\"row\" size=\"20\" color=\"$paper\"/></theme>",
    };

    readonly string _root = Path.Combine(Path.GetTempPath(), "mirevo-" + Guid.NewGuid().ToString("n"));

    public bool IsDraft { get; init; }

    public string Package => Path.Combine(_root, "package");

    /// <summary>Null removes a source.</summary>
    public string? this[string path]
    {
        set
        {
            _sources.Remove(path);
            if (value != null)
                _sources.Add(path, value);
        }
    }

    /// <summary>How many files changed.</summary>
    /// <param name="code">Beside that of the tests.</param>
    public int Build(out SourceFault[] found, string? target = null, params System.Reflection.Assembly[] code)
    {
        var faults = new FaultList(IsDraft);
        var tree = new SourceTree(_sources.Select(source => new SourceFile(source.Key, Encoding.UTF8.GetBytes(source.Value))));
        var changed = ContentBuild.Run(tree, faults, new Store(Path.Combine(_root, "store")), target ?? Package,
            [typeof(Workshop).Assembly, typeof(Engine.Node).Assembly, .. code]);
        found = faults.Sorted();
        return changed;
    }

    public int Build()
    {
        var changed = Build(out var found);
        Assert.Empty(found);
        return changed;
    }

    /// <summary>Content of each file of a package.</summary>
    public static Dictionary<string, string> Read(string package)
        => Directory.GetFiles(package, "*", SearchOption.AllDirectories)
            .ToDictionary(file => Path.GetRelativePath(package, file), file => Convert.ToHexString(File.ReadAllBytes(file)));

    public string BundleFile(string key) => Path.Combine(Package, new BundlePlan(BundlePlan.NameOf(key), "", [], [], _ => { }).Path);

    public void Dispose()
    {
        if (Directory.Exists(_root))
            Directory.Delete(_root, recursive: true);
    }
}

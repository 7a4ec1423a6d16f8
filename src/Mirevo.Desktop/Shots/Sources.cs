namespace Mirevo.Desktop;

/// <summary>Reads figures and scenes directly from the project's source files, so that changes are visible immediately.</summary>
static class Sources
{
    static readonly string[] _figureFolders = ["models", "chests"];
    static readonly Dictionary<string, Node> _templates = [];

    static readonly string _root = FindRoot();
    static FxLib? _effects;

    public static FolderSource Art { get; } = new(Path.Combine(_root, "art"));

    /// <summary>None in a player's copy, which has no sources.</summary>
    public static FxLib Effects
    {
        get
        {
            if (_effects != null)
                return _effects;
            if (!Directory.Exists(_root))
                return _effects = new FxLib(FxPage.Empty);
            _effects = new FxLib(EffectPages.Paint(Path.Combine(_root, "effects", "sprites")));
            _effects.ReadFolder(new FolderSource(_root), "effects");
            return _effects;
        }
    }

    /// <summary>Clears the cache, so that files are read again.</summary>
    public static void Forget()
    {
        _templates.Clear();
        _effects = null;
    }

    public static IEnumerable<string> Figures => _figureFolders.SelectMany(static folder => Names("art/" + folder, ".model"));

    public static IEnumerable<string> Names(string folder, string ending)
        => new FolderSource(_root).List(folder, ending).Select(path => Path.GetFileNameWithoutExtension(path));

    /// <param name="name">Can include the star level, such as "h001_c3".</param>
    public static Node? Figure(string name)
    {
        var end = name.LastIndexOf("_c", StringComparison.Ordinal);
        var (file, star) = end > 0 && int.TryParse(name[(end + 2)..], out var level) ? (name[..end], level) : (name, 1);
        return _figureFolders
            .Select(folder => Template(name, $"{folder}/{file}.model", path => FigureTemplate.Build(ModelRecipe.Read(Art, path, star), name)))
            .FirstOrDefault(template => template != null);
    }

    public static Node? Scene(string name) =>
        Template(name, $"scenes/{name}.scene", path =>
        {
            var recipe = ModelRecipe.Read(Art, path);
            var scene = SceneTemplate.Build(recipe, name);
            Meadow.Sow(scene, recipe);
            return scene;
        });

    /// <summary>An attachment point of a figure for effects and bars, such as "m_buff" above the head.</summary>
    public static Node? Socket(Node figure, string name)
    {
        return Below(figure);

        Node? Below(Node node)
        {
            if (node.Name == name)
                return node;
            foreach (var child in node.Children)
                if (Below(child) is { } found)
                    return found;
            return null;
        }
    }

    static Node? Template(string name, string path, Func<string, Node> build)
    {
        if (_templates.TryGetValue(name, out var known))
            return known;
        using var file = Art.Open(path);
        return file == null ? null : _templates[name] = build(path);
    }

    static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        while (folder != null && !Directory.Exists(Path.Combine(folder, "content", "art")))
            folder = Path.GetDirectoryName(folder);
        return Path.Combine(folder ?? AppContext.BaseDirectory, "content");
    }
}

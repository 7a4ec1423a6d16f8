using System.Globalization;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Drawings that are packed together, the names they go by and the edges that keep their size. A name can also stand for a figure or
/// a scene, which is then photographed.
/// </summary>
sealed class SpriteFolder
{
    const string Figures = "art/models", Dress = "art/dress", Scenes = "art/scenes";

    readonly SourceTree _sources;
    readonly Dictionary<string, SourceFile> _drawings = [];
    readonly Dictionary<string, Vector4> _borders = [];
    readonly List<SpriteName> _names = [], _undrawn = [];

    public SpriteFolder(SourceTree sources, string path, FaultList faults)
    {
        _sources = sources;
        Name = path[(path.LastIndexOf('/') + 1)..];
        SourceFile[] files = [.. sources.Under(path)];
        foreach (var file in files.Where(file => file.Path.EndsWith(".svg", StringComparison.Ordinal)))
            _drawings.Add(file.Name, file);
        if (sources.Find(path + "/borders.txt") is { } edges)
            foreach (var line in edges.Lines())
                faults.Try(() => ReadBorder(line));
        if (sources.Find(path + "/names.txt") is { } list)
            foreach (var line in list.Lines())
                faults.Try(() => Add(SpriteName.Read(line)));
        Files = _drawings.Values.Any(IsModel)
            ? [.. files, .. sources.Under("art/kit"), .. sources.Under(Figures), .. sources.Under(Dress), .. sources.Under(Scenes)] : files;
        var named = _names.Where(name => name.Drawing == name.Name).Select(name => name.Name).ToHashSet();
        foreach (var file in _drawings.Values.Where(file => !IsModel(file) && !named.Contains(file.Name)))
            _names.Add(new SpriteName(file.Name, file.Name, null, null, new SourceLine(file, 1, "")));
    }

    public string Name { get; }
    public IReadOnlyList<SourceFile> Files { get; }
    public IReadOnlyList<SpriteName> Names => _names;

    /// <summary>Names of drawings that are missing.</summary>
    public IReadOnlyList<SpriteName> Undrawn => _undrawn;

    public IPainting Open(SpriteName name) =>
        _drawings[name.Drawing] is var file && IsModel(file) ? new ModelPhoto(new SourceFolder(_sources, "art/"), file) : new Drawing(file);

    /// <summary>Left, top, right, bottom. Parts of a drawing have none.</summary>
    public Vector4 BorderOf(SpriteName name) => name.View is null ? _borders.GetValueOrDefault(name.Drawing) : default;

    /// <summary>Known without drawing anything.</summary>
    public SpriteInfo InfoOf(SpriteName name, string bundle) => new(bundle,
        name.Size ?? (name.View is { } view ? new Vector2(view.Z, view.W) : SizeOf(_drawings[name.Drawing])), BorderOf(name));

    static Vector2 SizeOf(SourceFile file) => IsModel(file) ? ModelPhoto.SizeOf(file) : Drawing.SizeOf(file);

    static bool IsModel(SourceFile file) => !file.Path.EndsWith(".svg", StringComparison.Ordinal);

    void ReadBorder(SourceLine line)
    {
        var (name, value) = line.Pair();
        if (!_drawings.ContainsKey(name))
            throw line.Fault("MC403", $"there is no drawing '{name}.svg' in this folder");
        var parts = value.Split(',');
        Span<float> edges = stackalloc float[4];
        for (var i = 0; i < 4; i++)
            if (parts.Length != 4 || !float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out edges[i]))
                throw line.Fault("MC401", $"'{value}' should be four numbers: left,top,right,bottom");
        _borders[name] = new Vector4(edges);
    }

    /// <summary>A missing drawing is told once, however many names it has.</summary>
    void Add(SpriteName name)
    {
        if (_drawings.ContainsKey(name.Drawing) || FindModel(name.Drawing) is { } model && _drawings.TryAdd(name.Drawing, model))
        {
            _names.Add(name);
            return;
        }
        var isTold = _undrawn.Exists(other => other.Drawing == name.Drawing);
        _undrawn.Add(name);
        if (!isTold)
            throw name.Line.Fault("MC403",
                $"there is no drawing '{name.Drawing}.svg' in this folder, and no figure or scene of that name");
    }

    SourceFile? FindModel(string name) => _sources.Find($"{Figures}/{name}.model") ?? _sources.Find($"{Dress}/{name}.model")
        ?? _sources.Find($"{Scenes}/{name}.scene");
}

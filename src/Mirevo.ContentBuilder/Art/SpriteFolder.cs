using System.Globalization;

namespace Mirevo.ContentBuilder;

/// <summary>Drawings that are packed together, the names they go by and the edges that keep their size.</summary>
sealed class SpriteFolder
{
    readonly Dictionary<string, SourceFile> drawings = [];
    readonly Dictionary<string, Vector4> borders = [];
    readonly List<SpriteName> names = [];

    public SpriteFolder(SourceTree sources, string path, FaultList faults)
    {
        Name = path[(path.LastIndexOf('/') + 1)..];
        Files = [.. sources.Under(path)];
        foreach (var file in Files.Where(file => file.Path.EndsWith(".svg", StringComparison.Ordinal))) drawings.Add(file.Name, file);
        if (sources.Find(path + "/borders.txt") is { } edges)
            foreach (var line in edges.Lines()) faults.Try(() => ReadBorder(line));
        if (sources.Find(path + "/names.txt") is { } list)
            foreach (var line in list.Lines()) faults.Try(() => names.Add(Known(SpriteName.Read(line))));
        var named = names.Where(name => name.Drawing == name.Name).Select(name => name.Name).ToHashSet();
        foreach (var file in drawings.Values.Where(file => !named.Contains(file.Name)))
            names.Add(new SpriteName(file.Name, file.Name, null, null, new SourceLine(file, 1, "")));
    }

    public string Name { get; }
    public IReadOnlyList<SourceFile> Files { get; }
    public IReadOnlyList<SpriteName> Names => names;

    public SourceFile DrawingOf(SpriteName name) => drawings[name.Drawing];

    /// <summary>Left, top, right, bottom. Parts of a drawing have none.</summary>
    public Vector4 BorderOf(SpriteName name) => name.View is null ? borders.GetValueOrDefault(name.Drawing) : default;

    /// <summary>Known without drawing anything.</summary>
    public SpriteInfo InfoOf(SpriteName name, string bundle)
        => new(bundle, name.Size ?? (name.View is { } view ? new Vector2(view.Z, view.W) : Drawing.SizeOf(drawings[name.Drawing])), BorderOf(name));

    void ReadBorder(SourceLine line)
    {
        var (name, value) = line.Pair();
        if (!drawings.ContainsKey(name)) throw line.Fault("MC403", $"there is no drawing '{name}.svg' in this folder");
        var parts = value.Split(',');
        Span<float> edges = stackalloc float[4];
        for (var i = 0; i < 4; i++)
            if (parts.Length != 4 || !float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out edges[i]))
                throw line.Fault("MC401", $"'{value}' should be four numbers: left,top,right,bottom");
        borders[name] = new Vector4(edges);
    }

    SpriteName Known(SpriteName name)
        => drawings.ContainsKey(name.Drawing) ? name : throw name.Line.Fault("MC403", $"there is no drawing '{name.Drawing}.svg' in this folder");
}

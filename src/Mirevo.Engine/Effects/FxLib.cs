namespace Mirevo.Engine;

/// <summary>The recipes of all effects, and the page with their pictures.</summary>
public sealed class FxLib : EngineObject
{
    readonly Dictionary<string, List<RecipeLine>> _texts = [];
    readonly Dictionary<(string Name, string Tone, bool IsLight), FxRecipe> _recipes = [];
    readonly HashSet<string> _broken = [];

    public FxLib(FxPage page) => Page = page;

    /// <summary>What effects are played from that name no library of their own. Empty until somebody sets it.</summary>
    public static FxLib Game { get; set; } = new(FxPage.Empty);

    public FxPage Page { get; }

    public Dictionary<string, FxTone> Tones { get; } = [];

    public IEnumerable<string> Names => _texts.Keys;

    internal IReadOnlyDictionary<string, (int Cell, int Frames)> Sprites => Page.Sprites;

    /// <summary>Adds all ".fx" files of a folder and its "tones.txt".</summary>
    /// <exception cref="RecipeException">Two effects have one name. Other faults show when an effect is first asked for.</exception>
    public void ReadFolder(IFileSource files, string folder)
    {
        foreach (var line in RecipeLine.ReadAll(files, $"{folder}/tones.txt"))
            AddTone(line);
        foreach (var path in files.List(folder, ".fx"))
            Add(RecipeLine.ReadAll(files, path));
    }

    public bool Has(string name) => _texts.ContainsKey(name);

    /// <summary>As <see cref="Get"/>, but a missing or wrong effect costs one line in the log and is null.</summary>
    public FxRecipe? Find(string name, string tone = "", bool isLight = false)
    {
        if (_recipes.TryGetValue((name, tone, isLight), out var known))
            return known;
        if (!_broken.Contains(name))
            try { return Get(name, tone, isLight); }
            catch (Exception fault) when (fault is KeyNotFoundException or RecipeException)
            {
                Log.Error($"Effect '{name}' can't be played: {fault.Message}");
                _broken.Add(name);
            }
        return null;
    }

    /// <param name="tone">Race or rank; plain colours for an unknown one.</param>
    /// <param name="isLight">For weak machines; what it plays is light, too.</param>
    /// <exception cref="KeyNotFoundException">There is no such effect.</exception>
    /// <exception cref="RecipeException">One of its lines is wrong.</exception>
    public FxRecipe Get(string name, string tone = "", bool isLight = false)
    {
        if (_recipes.TryGetValue((name, tone, isLight), out var known))
            return known;
        if (!_texts.TryGetValue(name, out var lines))
            throw new KeyNotFoundException($"there is no effect '{name}'");
        var made = new FxReader(this, Tones.GetValueOrDefault(tone) ?? FxTone.Plain).Read(name, lines);
        if (isLight)
            FxLightness.Give(made, Sprites.GetValueOrDefault("glow").Cell);
        return _recipes[(name, tone, isLight)] = made;
    }

    /// <summary>As it is packaged: the page, then all lines.</summary>
    public byte[] Write()
    {
        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        var page = Page.Picture.ToPng();
        file.Write(page.Length);
        file.Write(page);
        foreach (var (name, (cell, frames)) in Page.Sprites)
            file.Write($"sprite {name} {cell} {frames}");
        foreach (var tone in Tones.Values)
            file.Write($"tone {tone.Name} {tone.Main} {tone.Light} {tone.Deep} {tone.Motif}");
        foreach (var line in _texts.Values.SelectMany(static lines => lines))
            file.Write(string.Join(' ', line.Words.ToArray()));
        file.Write("");
        return bytes.ToArray();
    }

    public static FxLib Read(byte[] bytes, string name)
    {
        using var file = new BinaryReader(new MemoryStream(bytes, writable: false));
        var sprites = new Dictionary<string, (int, int)>();
        var lib = new FxLib(FxPage.Load(file.ReadBytes(file.ReadInt32()), sprites)) { Name = name };
        var lines = new List<RecipeLine>();
        for (var number = 1; file.ReadString() is var text and not ""; number++)
        {
            var line = new RecipeLine(name, number, text.Split(' '));
            if (line[0] == "sprite")
                sprites.Add(line[1], (line.Whole(2), line.Whole(3)));
            else if (line[0] == "tone")
                lib.AddTone(line);
            else
                lines.Add(line);
        }
        lib.Add(lines);
        return lib;
    }

    void AddTone(RecipeLine line) => Tones[line[1]] = new FxTone(line[1], line[2], line[3], line[4], line[5]);

    void Add(IEnumerable<RecipeLine> lines)
    {
        List<RecipeLine>? present = null;
        foreach (var line in lines)
        {
            if (line[0] == "effect" && !_texts.TryAdd(line[1], present = []))
                throw line.Fault($"there are two effects named '{line[1]}'");
            (present ?? throw line.Fault("this belongs below an effect")).Add(line);
        }
    }
}

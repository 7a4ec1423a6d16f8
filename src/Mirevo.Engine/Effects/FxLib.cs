namespace Mirevo.Engine;

/// <summary>The recipes of all effects, and the page with their pictures.</summary>
public sealed class FxLib
{
    readonly Dictionary<string, List<RecipeLine>> texts = [];
    readonly Dictionary<(string Name, string Tone), FxRecipe> recipes = [];

    public FxLib(FxPage page) => Page = page;

    /// <summary>What the game plays its effects from. Empty until the effects are loaded.</summary>
    public static FxLib Game { get; set; } = new(FxPage.Empty);

    public FxPage Page { get; }

    public Dictionary<string, FxTone> Tones { get; } = [];

    public IEnumerable<string> Names => texts.Keys;

    internal IReadOnlyDictionary<string, (int Cell, int Frames)> Sprites => Page.Sprites;

    /// <summary>Adds all ".fx" files of a folder and its "tones.txt".</summary>
    /// <exception cref="RecipeException">Two effects have one name. Other faults show when an effect is first asked for.</exception>
    public void ReadFolder(IFileSource files, string folder)
    {
        foreach (var line in RecipeLine.ReadAll(files, $"{folder}/tones.txt"))
            Tones[line[1]] = new FxTone(line[1], line[2], line[3], line[4], line[5]);
        foreach (var path in files.List(folder, ".fx")) ReadFile(files, path);
    }

    public bool Has(string name) => texts.ContainsKey(name);

    /// <param name="tone">Race or rank; plain colours for an unknown one.</param>
    /// <exception cref="KeyNotFoundException">There is no such effect.</exception>
    /// <exception cref="RecipeException">One of its lines is wrong.</exception>
    public FxRecipe Get(string name, string tone = "")
    {
        if (recipes.TryGetValue((name, tone), out var known)) return known;
        if (!texts.TryGetValue(name, out var lines)) throw new KeyNotFoundException($"there is no effect '{name}'");
        var made = new FxReader(this, Tones.GetValueOrDefault(tone) ?? FxTone.Plain).Read(name, lines);
        return recipes[(name, tone)] = made;
    }

    void ReadFile(IFileSource files, string path)
    {
        List<RecipeLine>? present = null;
        foreach (var line in RecipeLine.ReadAll(files, path))
        {
            if (line[0] == "effect" && !texts.TryAdd(line[1], present = [])) throw line.Fault($"there are two effects named '{line[1]}'");
            (present ?? throw line.Fault("this belongs below an effect")).Add(line);
        }
    }
}

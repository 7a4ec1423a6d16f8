namespace Mirevo.ContentBuilder;

/// <summary>All sounds, materials and phrases that recipes can name.</summary>
public sealed class SoundLibrary
{
    /// <summary>Where all recipes and tunes lie.</summary>
    public const string Folder = "sounds";

    public Dictionary<string, SoundRecipe> Sounds { get; } = [];
    public Dictionary<string, Overtone[]> Materials { get; } = [];
    public Dictionary<string, string> Phrases { get; } = [];

    public static SoundLibrary Of(SourceTree sources)
    {
        var library = new SoundLibrary();
        foreach (var file in sources.Under(Folder, ".snd"))
            library.Read(file);
        return library;
    }

    /// <summary>Reads a .snd file and returns the sounds it defines.</summary>
    public List<SoundRecipe> Read(SourceFile file)
    {
        var made = new List<SoundRecipe>();
        foreach (var line in file.Lines().Select(source => new SoundLine(source)))
            switch (line.Word)
            {
                case "material":
                    Materials[line.Name] = [.. line.Plain[1..].Select(tone => ReadOvertone(line, tone))];
                    break;
                case "sound":
                    var sound = new SoundRecipe(line);
                    if (!Sounds.TryAdd(sound.Name, sound))
                        throw line.Fault($"sound '{sound.Name}' exists already");
                    made.Add(sound);
                    break;
                case "tone" or "noise" or "struck" or "pluck" or "play":
                    if (made.Count == 0)
                        throw line.Fault("a layer before the first sound");
                    made[^1].Layers.Add(line);
                    break;
                default: throw line.Fault($"unknown word '{line.Word}'");
            }
        return made;
    }

    /// <summary>Everything that decides how a sound comes out: its own lines and those of all that it plays.</summary>
    public IEnumerable<string> TextOf(SoundRecipe sound, int depth = 0)
    {
        yield return sound.Head.Source;
        foreach (var layer in sound.Layers)
        {
            yield return layer.Source;
            if (layer.Word == "struck" && Materials.TryGetValue(layer.Name, out var tones))
                yield return string.Join(' ', tones);
            if (layer.Word != "play" || depth > 6 || !Sounds.TryGetValue(layer.Name, out var played))
                continue;
            foreach (var line in TextOf(played, depth + 1))
                yield return line;
        }
    }

    static Overtone ReadOvertone(SoundLine line, string text)
        => text.Split(':') is [var ratio, var strength, var ring]
            ? new Overtone(line.Number(ratio), line.Number(strength), line.Number(ring))
            : throw line.Fault("a tone of a material is ratio:strength:ring");
}

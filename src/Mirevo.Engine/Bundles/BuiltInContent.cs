namespace Mirevo.Engine;

/// <summary>What the game needs before it knows any bundle: letters, first settings, the icon. Opened first, never unloaded.</summary>
public static class BuiltInContent
{
    public const string File = "builtin.ab";

    static Bundle? _bundle;

    /// <param name="folder">The root of the packaged content.</param>
    public static void Open(string folder)
    {
        _bundle = Bundle.Open(Path.Combine(folder, File));
        if (Load<GlyphSheet>("glyphs") is { } letters)
            GlyphStore.Add(letters);
    }

    public static T? Load<T>(string name) where T : EngineObject => _bundle?.Load<T>(name);
}

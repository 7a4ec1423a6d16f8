namespace Mirevo.Engine;

/// <summary>How the kinds of packaged assets become objects. Each part of the engine adds its own.</summary>
public static class AssetReaders
{
    static readonly Dictionary<string, (Type Type, Func<AssetFile, EngineObject> Read)> readers = new()
    {
        ["text"] = (typeof(TextAsset), static file => new TextAsset(file.Name, file.Bytes)),
        ["atlas"] = (typeof(Atlas), Atlas.Read),
        ["sprite"] = (typeof(Sprite), Sprite.Read),
        ["glyphs"] = (typeof(GlyphSheet), static file => new GlyphSheet(file.Bytes)),
    };

    public static void Add<T>(string kind, Func<AssetFile, T> read) where T : EngineObject => readers[kind] = (typeof(T), read);

    internal static bool Makes(string kind, Type? wanted)
        => wanted is null || readers.TryGetValue(kind, out var reader) && reader.Type.IsAssignableTo(wanted);

    internal static EngineObject Read(string kind, AssetFile file)
        => readers.TryGetValue(kind, out var reader) ? reader.Read(file) : throw new InvalidDataException($"nothing reads assets of the kind '{kind}'");
}

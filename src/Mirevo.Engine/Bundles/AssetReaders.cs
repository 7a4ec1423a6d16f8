namespace Mirevo.Engine;

/// <summary>How the kinds of packaged assets become objects. Each part of the engine adds its own.</summary>
public static class AssetReaders
{
    static readonly Dictionary<string, (Type Type, Func<AssetFile, EngineObject> Read)> _readers = new()
    {
        ["atlas"] = (typeof(Atlas), Atlas.Read),
        ["sprite"] = (typeof(Sprite), Sprite.Read),
        ["glyphs"] = (typeof(GlyphSheet), GlyphSheet.Read),
        ["picture"] = (typeof(Sprite), file => new Sprite(file.Whole<Texture>(), new Vector4(file.Values))),
        ["template"] = (typeof(Node), file => TemplateReader.Read(file.Bytes)),
        ["text"] = (typeof(TextAsset), file => new TextAsset(file.Name, file.Bytes)),
        ["texture"] = (typeof(Texture), file => Texture.Load(file.Bytes, file.Name)),
        ["sound"] = (typeof(Sound), Sound.Load),
        ["mesh"] = (typeof(Mesh), file => MeshFile.Read(file.Bytes, file.Name)),
        ["graph"] = (typeof(AnimatorGraph), file => GraphFile.Read(file.Bytes, file.Name)),
        ["material"] = (typeof(Material), file => MaterialFile.Read(file.Bytes, file.Name)),
        ["video"] = (typeof(Storyboard), ReadVideo),
        ["effects"] = (typeof(FxLib), file => FxLib.Read(file.Bytes, file.Name)),
    };

    public static void Add<T>(string kind, Func<AssetFile, T> read) where T : EngineObject => _readers[kind] = (typeof(T), read);

    /// <summary>Its pictures lie in the same bundle, its sounds in any that is open.</summary>
    static Storyboard ReadVideo(AssetFile file)
    {
        var text = new StringReader(System.Text.Encoding.UTF8.GetString(file.Bytes));
        return new StoryboardReader(file.Bundle.Load<Texture>,
            static key => key.Split(':') is [var bundle, var name] ? Bundle.Find(bundle)?.Load<Sound>(name) : null)
            .Read(RecipeLine.ReadAll(text, file.Name));
    }

    /// <summary>
    /// What the game goes on with when an asset is damaged: a picture that shows the fault, a silent sound, otherwise nothing.
    /// </summary>
    internal static EngineObject? StandInFor(BundleAsset asset) => asset.Kind switch
    {
        "sprite" => Sprite.StandIn(asset.Name, asset.Values),
        "picture" => Sprite.StandIn(asset.Name),
        "texture" => new Texture(Picture.Placeholder(), asset.Name) { Filter = TextureFilter.Nearest },
        "sound" => Sound.Silence(.1f, asset.Name),
        _ => null,
    };

    internal static bool Makes(string kind, Type? wanted)
        => wanted is null || _readers.TryGetValue(kind, out var reader) && reader.Type.IsAssignableTo(wanted);

    internal static EngineObject Read(string kind, AssetFile file)
        => _readers.TryGetValue(kind, out var reader)
            ? reader.Read(file) : throw new InvalidDataException($"nothing reads assets of the kind '{kind}'");
}

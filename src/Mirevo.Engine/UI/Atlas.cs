namespace Mirevo.Engine;

/// <summary>Sprites by name and the pictures they are part of. Destroying it frees their room; its sprites then show nothing.</summary>
public sealed class Atlas(string name, IEnumerable<AtlasPicture> pictures) : EngineObject
{
    readonly AtlasPicture[] pictures = [.. pictures];
    readonly Dictionary<string, Sprite> sprites = [];

    public override string Name { get; set; } = name;

    /// <summary>How many atlases were destroyed so far.</summary>
    internal static int Freed { get; private set; }

    public IReadOnlyCollection<Sprite> Sprites => sprites.Values;

    /// <summary>For sprites that will be shown soon, while nothing moves: room that is missing later costs a pause.</summary>
    /// <param name="pages">In all, of 4 MB.</param>
    public static void MakeRoom(int pages) => SpritePages.MakeRoom(pages);

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);

    internal IReadOnlyList<AtlasPicture> Pictures => pictures;

    /// <summary>Of two with one name the first stays.</summary>
    public void Add(Sprite sprite) => sprites.TryAdd(sprite.Name, sprite);

    internal static Atlas Read(AssetFile file) => new(file.Bundle.Name, AtlasAsset.Read(file));

    protected override void Free()
    {
        foreach (var sprite in sprites.Values)
            sprite.DestroyNow();
        foreach (var picture in pictures)
            picture.Release();
        Freed++;
    }
}

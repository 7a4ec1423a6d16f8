namespace Mirevo.Engine;

/// <summary>Sprites by name and the pictures they are part of. Destroying it frees their room; its sprites then show nothing.</summary>
public sealed class Atlas(string name, IEnumerable<AtlasPicture> pictures) : EngineObject
{
    readonly AtlasPicture[] _pictures = [.. pictures];
    readonly Dictionary<string, Sprite> _sprites = [];

    public override string Name { get; set; } = name;

    /// <summary>How many atlases were destroyed so far.</summary>
    internal static int Freed { get; private set; }

    public IReadOnlyCollection<Sprite> Sprites => _sprites.Values;

    /// <summary>For sprites that will be shown soon, while nothing moves: room that is missing later costs a pause.</summary>
    /// <param name="pages">In all, of 4 MB.</param>
    public static void MakeRoom(int pages) => SpritePages.MakeRoom(pages);

    public Sprite? Find(string name) => _sprites.GetValueOrDefault(name);

    internal IReadOnlyList<AtlasPicture> Pictures => _pictures;

    /// <summary>Of two with one name the first stays.</summary>
    public void Add(Sprite sprite) => _sprites.TryAdd(sprite.Name, sprite);

    internal static Atlas Read(AssetFile file) => new(file.Bundle.Name, AtlasAsset.Read(file));

    protected override void Free()
    {
        foreach (var sprite in _sprites.Values)
            sprite.DestroyNow();
        foreach (var picture in _pictures)
            picture.Release();
        Freed++;
    }
}

namespace Mirevo.Engine;

/// <summary>Sprites by name and the pages that hold them. Destroying it frees the pages; its sprites then show nothing.</summary>
public sealed class Atlas(string name) : EngineObject
{
    readonly List<AtlasPage> pages = [];
    readonly Dictionary<string, Sprite> sprites = [];

    public override string Name { get; set; } = name;

    /// <summary>How many atlases were destroyed so far.</summary>
    internal static int Freed { get; private set; }

    public IReadOnlyCollection<Sprite> Sprites => sprites.Values;

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);

    internal IReadOnlyList<AtlasPage> Pages => pages;

    public AtlasPage AddPage(Picture picture)
    {
        pages.Add(SpritePages.Add(picture));
        return pages[^1];
    }

    /// <summary>Of two with one name the first stays.</summary>
    public void Add(Sprite sprite) => sprites.TryAdd(sprite.Name, sprite);

    internal static Atlas Read(AssetFile file)
    {
        var atlas = new Atlas(file.Bundle.Name);
        foreach (var page in AtlasAsset.Read(file.Bytes)) atlas.AddPage(page);
        return atlas;
    }

    protected override void Free()
    {
        foreach (var sprite in sprites.Values) sprite.DestroyNow();
        foreach (var page in pages) SpritePages.Release(page);
        pages.Clear();
        Freed++;
    }
}

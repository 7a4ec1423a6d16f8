namespace Mirevo.Engine;

/// <summary>Sprites by name and the pages that hold them. Destroying it frees the pages; its sprites then show nothing.</summary>
public sealed class Atlas(string name) : EngineObject
{
    readonly List<AtlasPage> pages = [];
    readonly Dictionary<string, Sprite> sprites = [];

    public override string Name { get; set; } = name;

    public IReadOnlyList<AtlasPage> Pages => pages;

    public IReadOnlyCollection<Sprite> Sprites => sprites.Values;

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);

    public AtlasPage AddPage(Picture picture)
    {
        pages.Add(SpritePages.Add(picture));
        return pages[^1];
    }

    /// <summary>Of two with one name the first stays.</summary>
    public void Add(Sprite sprite) => sprites.TryAdd(sprite.Name, sprite);

    protected override void Free()
    {
        foreach (var sprite in sprites.Values) sprite.DestroyNow();
        foreach (var page in pages) SpritePages.Release(page);
        pages.Clear();
    }
}

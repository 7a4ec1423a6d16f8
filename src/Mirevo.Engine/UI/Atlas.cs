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
        var page = SpritePages.Add(picture.Width, picture.Height);
        SpritePages.Write(page, picture, 0, 0);
        page.AddHits(picture, 0);
        pages.Add(page);
        return page;
    }

    /// <summary>Of two with one name the first stays.</summary>
    public void Add(Sprite sprite) => sprites.TryAdd(sprite.Name, sprite);

    internal static Atlas Read(AssetFile file)
    {
        var atlas = new Atlas(file.Bundle.Name);
        using var pages = file.Pieces;
        while (!pages.IsAtEnd)
            atlas.pages.Add(AtlasAsset.ReadPage(pages));
        pages.Verify();
        return atlas;
    }

    protected override void Free()
    {
        foreach (var sprite in sprites.Values)
            sprite.DestroyNow();
        foreach (var page in pages)
            SpritePages.Release(page);
        pages.Clear();
        Freed++;
    }
}

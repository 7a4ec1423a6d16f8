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

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);

    internal IReadOnlyList<AtlasPicture> Pictures => pictures;

    /// <summary>Of two with one name the first stays.</summary>
    public void Add(Sprite sprite) => sprites.TryAdd(sprite.Name, sprite);

    internal static Atlas Read(AssetFile file) => new(file.Bundle.Name, AtlasAsset.Read(file.Bytes));

    protected override void Free()
    {
        foreach (var sprite in sprites.Values)
            sprite.DestroyNow();
        foreach (var picture in pictures)
            picture.Release();
        Freed++;
    }
}

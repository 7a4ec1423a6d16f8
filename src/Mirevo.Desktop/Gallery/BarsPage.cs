namespace Mirevo.Desktop;

sealed class BarsPage : GalleryPage
{
    static readonly string[] _values = ["Plain", "Blend", "Pieces"], _shares = ["Health", "Mana", "Pie", "Pillar"];

    protected override void Fill()
    {
        foreach (var name in (string[])[.. _values, .. _shares, "Panel", "Marks"])
            Link.Get(name).SetLayer(Layers.UI);
        foreach (var name in _values)
            Link.Get(name)!.Get<Mesh3DSprite>()!.MeshRenderer.SortOrder = 1;
        Show(.7f);
        Step("Full", () => Show(1));
        Step("Wounded", () => Show(.25f));
        Step("Empty", () => Show(0));
    }

    void Show(float share)
    {
        foreach (var name in _values)
            Link.Get(name)!.Get<Mesh3DSprite>()!.SetValue(share, isHorizontal: true);
        foreach (var name in _shares)
            Link.Get(name)!.Get<FilledSprite>()!.SetRatio(share);
        Link.Get("Marks")!.Get<TiledSprite>()!.SetRatio(share);
    }
}

/*
 * Loads the configuration, then shows the recipe of the middle item, and by step that of the first
 * or last.
 */
namespace Mirevo.Desktop;

/// <summary>Items and what they are made of.</summary>
sealed class RecipesPage : GalleryPage
{
    protected override void Fill()
    {
        // Must come first, since the items are read from the loaded configuration.
        ConfigManagerProcessor.LoadAllConfig();
        var items = EquipRows.GetAllEquipmentRes;
        Show(items[items.Count / 2]);
        Step("A part", () => Show(items[0]));
        Step("A great item", () => Show(items[^1]));
    }

    void Show(EquipmentRes item) => Link.Get("Recipes")!.Get<UIEquipAnimCtrl>()!.FreshView(item, null);
}

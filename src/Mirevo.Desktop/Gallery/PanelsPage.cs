/*
 * Shows a column of tabs and the name and figure of the chosen one. Clicks and the "Next" step
 * both end in Choose, which sets up every tab anew. The choice is kept in the tabs themselves, not
 * in a field.
 */
namespace Mirevo.Desktop;

sealed class PanelsPage : GalleryPage
{
    static readonly string[] _tabs = ["Heroes", "Items", "Synergies", "Long", "Arabic"];

    protected override void Fill()
    {
        Choose(Tab("Heroes").btnTab);
        Step("Next", () => Choose(Tab(_tabs[(Array.FindIndex(_tabs, name => Tab(name).isChoose) + 1) % _tabs.Length]).btnTab));
        Step("Red point", () => Tab("Items").UpdateRedPoint(true));
    }

    UIAttachButton Tab(string name) => Link.GetComponent<UIAttachButton>(name)!;

    void Choose(uint panel)
    {
        // Passes itself as the click handler, so a click on any tab comes back here with that
        // tab's id.
        foreach (var name in _tabs)
            Tab(name).InitUI(Tab(name).btnTab == panel, redPoint: name == "Synergies", Choose);
        Link.Get<Text>("Name").Content = UIAttachButton.GetAttachNameByTab(panel);
        // Keeps the picture number within 1 to 50: an id of 120 gives hero_021.
        Link.Get<Image>("Figure").SetSpriteDynamic($"hero_{panel % 50 + 1:000}");
        Link.Get("BtnRules")!.SetActive(panel == AttachTab.UIPicGameManual);
    }
}

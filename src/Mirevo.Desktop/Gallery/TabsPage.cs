/*
 * Shows a group of tabs, a second group below it and a sliding panel. Clicks and steps on the
 * first group both go through Choose, while the second group only sets its own index.
 */
namespace Mirevo.Desktop;

sealed class TabsPage : GalleryPage
{
    protected override void Fill()
    {
        var tabs = Link.Get("Tabs")!.Get<TabButtonGroup>()!;
        var second = Link.Get("Second")!.Get<TabButtonChildGroup>()!;
        var slide = Link.Get("Slider")!.Get<TabMoveAnim>()!;
        tabs.TabClickEvent.Add(Choose);
        second.TabClickEvent.Add(index => second.CurIndex = index);
        Choose(0);

        Step("Second tab", () => Choose(1));
        // Wraps after the last button, so it needs at least one.
        Step("Next", () => Choose((tabs.CurIndex + 1) % tabs.Btns.Length));
        Step("Hide the last", () => tabs.Hide(tabs.Btns.Length - 1));
        Step("Slide", () => slide.Show(true));
        Step("Slide back", () => slide.Show(false));

        // Sets the tab and the text together so they agree. Indexes count from 0 and the text from
        // 1.
        void Choose(int index)
        {
            tabs.CurIndex = index;
            Link.Get<Text>("Chosen").Content = $"Page {index + 1}";
        }
    }
}

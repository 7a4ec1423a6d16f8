using Mirevo.Client.Framework;
using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>
/// Shows a family of widgets in all their states. A new page is a class derived from this one, such as TabsPage, and its template
/// content/ui/Templates/Gallery/GalleryTabs.xml: nothing else needs to know it.
/// </summary>
abstract class GalleryPage
{
    const string Ending = "Page";

    readonly List<GalleryStep> steps = [];

    /// <summary>All pages by their names, in the order of the alphabet. Case does not matter.</summary>
    static readonly SortedDictionary<string, Type> pages = new(
        typeof(GalleryPage).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(GalleryPage))).ToDictionary(NameOf), StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyCollection<string> Names => pages.Keys;

    /// <summary>What can be done on the page, by hand or by a test.</summary>
    public IReadOnlyList<GalleryStep> Steps => steps;

    public string Name => NameOf(GetType());

    /// <summary>The controls of the template, by their ids.</summary>
    protected UILink Link { get; private set; } = null!;

    /// <returns>Null when no page has the name.</returns>
    public static GalleryPage? Open(string name, Node parent)
    {
        if (!pages.TryGetValue(name, out var type)) return null;
        var page = (GalleryPage)Activator.CreateInstance(type)!;
        page.Link = Backstage.Template("Gallery" + page.Name).Copy(parent).Get<UILink>()!;
        page.Fill();
        return page;
    }

    /// <summary>Gives the widgets what templates can't hold, and names the steps.</summary>
    protected abstract void Fill();

    protected void Step(string name, Action run) => steps.Add(new GalleryStep(name, run));

    static string NameOf(Type type) => type.Name[..^Ending.Length];
}

namespace Mirevo.Desktop;

/// <summary>
/// Shows related widgets in all their states. To add a page, derive a class, such as TabsPage, and add its template
/// content/ui/Templates/Gallery/GalleryTabs.xml. It is found automatically.
/// </summary>
abstract class GalleryPage
{
    const string Ending = "Page";

    readonly List<GalleryStep> _steps = [];

    /// <summary>All pages by name, sorted and ignoring case.</summary>
    static readonly SortedDictionary<string, Type> _pages = new(
        typeof(GalleryPage).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(GalleryPage))).ToDictionary(NameOf),
        StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyCollection<string> Names => _pages.Keys;

    /// <summary>Actions on this page, for people and tests.</summary>
    public IReadOnlyList<GalleryStep> Steps => _steps;

    public string Name => NameOf(GetType());

    /// <summary>The template's controls, by id.</summary>
    protected UILink Link { get; private set; } = null!;

    /// <returns>Null if there is no such page.</returns>
    public static GalleryPage? Open(string name, Node parent)
    {
        if (!_pages.TryGetValue(name, out var type))
            return null;
        var page = (GalleryPage)Activator.CreateInstance(type)!;
        page.Link = Backstage.Template("Gallery" + page.Name).Copy(parent).Get<UILink>()!;
        page.Fill();
        return page;
    }

    /// <summary>Fills the widgets with data and defines the steps.</summary>
    protected abstract void Fill();

    protected void Step(string name, Action run) => _steps.Add(new GalleryStep(name, run));

    static string NameOf(Type type) => type.Name[..^Ending.Length];
}

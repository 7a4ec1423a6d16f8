/*
 * Copies the "Gallery" template and fills it with a row for each page name and a button for each
 * step of the page on show. Build turns a name such as "gallery-tabs/Next" into an open window, a
 * page and, after the slash, one step that is run. Open swaps the page inside the area and
 * rebuilds the step buttons, while the page rows stay and only have their mark moved.
 */
namespace Mirevo.Desktop;

/// <summary>Shows the list of pages, the current page and a button for each of its steps.</summary>
sealed class GalleryWindow
{
    const string Prefix = "gallery";

    readonly UILink _link;
    readonly Node _area;
    readonly Dictionary<string, UILink> _rows = [];

    GalleryWindow()
    {
        _link = Backstage.Template("Gallery").Copy().Get<UILink>()!;
        _link.Get<Canvas>()!.Camera = UISystem.Instance.Camera_;
        _area = _link.Get("Area")!;
        foreach (var name in GalleryPage.Names)
            _rows[name] = AddRow("Pages", "Page", name, () => Open(name));
    }

    /// <summary>Null before the first page.</summary>
    public GalleryPage? Page { get; private set; }

    public static IEnumerable<string> Names =>
        GalleryPage.Names.Select(static name => $"{Prefix}-{name.ToLowerInvariant()}").Prepend(Prefix);

    /// <param name="name">"gallery", "gallery-tabs", or "gallery-tabs/Next" for the page after that step.</param>
    /// <returns>False when there is no such page or step.</returns>
    public static bool Build(string name)
    {
        var parts = name.Split('/', 2);
        if (!Names.Contains(parts[0], StringComparer.OrdinalIgnoreCase))
            return false;
        Backstage.Open();
        var window = new GalleryWindow();
        // The bare prefix opens the first page. Otherwise the prefix and its hyphen are cut off,
        // so "gallery-tabs" gives "tabs", in whatever case the caller wrote it.
        window.Open(parts[0].Length == Prefix.Length ? GalleryPage.Names.First() : parts[0][(Prefix.Length + 1)..]);
        if (parts.Length == 1)
            return true;
        var step = window.Page!.Steps.FirstOrDefault(step => step.Name.Equals(parts[1], StringComparison.OrdinalIgnoreCase));
        step?.Run();
        return step is not null;
    }

    public void Open(string name)
    {
        // ToArray takes a snapshot first, so the loop does not walk the child lists while their
        // nodes are being destroyed.
        foreach (var old in _area.Children.Concat(ContentOf("Steps").Children).ToArray())
            old.DestroyNow();
        Page = GalleryPage.Open(name, _area)!;
        _link.Get<Text>("TxtTitle").Content = Page.Name;
        foreach (var step in Page.Steps)
            AddRow("Steps", "Step", step.Name, step.Run);
        // Compares with Page.Name and not with the argument, which can come from Build in another
        // case than the keys of _rows.
        foreach (var (page, row) in _rows)
            row.Get("Chosen")!.SetActive(page == Page.Name);
    }

    Node ContentOf(string list) => _link.Get(list)!.Get<ScrollView>()!.Content!;

    UILink AddRow(string list, string kind, string text, Action click)
    {
        var row = _link.Get($"{kind}Row")!.Copy(ContentOf(list)).Get<UILink>()!;
        row.Node.Name = text;
        row.Node.SetActive(true);
        row.Get<Text>($"Txt{kind}").Content = text;
        row.AddClickEvent($"Btn{kind}", click);
        return row;
    }
}

namespace Mirevo.Desktop;

/// <summary>Shows a window, panel or row, with sample data if available.</summary>
static class WindowShow
{
    const string Templates = "ui/templates/", GalleryPages = Templates + "gallery/";

    /// <summary>Those of the client and of the program, ignoring case.</summary>
    static readonly Lazy<Dictionary<string, Action>> _samples = new(() => new(
        ClientCode.Floors.Append(typeof(WindowShow).Assembly).SelectMany(static place => place.GetTypes())
            .Where(static type => type.IsSubclassOf(typeof(WindowSamples)))
            .SelectMany(static type => ((WindowSamples)Activator.CreateInstance(type)!).All), StringComparer.OrdinalIgnoreCase));

    /// <summary>All windows except the gallery pages.</summary>
    public static IEnumerable<string> Names
        => Windows.Where(static window => !window.Name.StartsWith(GalleryPages, StringComparison.Ordinal))
            .Select(static window => window.Assets[0]);

    /// <summary>All packaged templates. Each is in its own bundle.</summary>
    static IEnumerable<AbEntryInfo> Windows
    {
        get
        {
            Backstage.Open();
            return ABLoaderVersion.Instance.EntryInfos.Values.Where(
                static bundle => bundle.Name.StartsWith(Templates, StringComparison.Ordinal));
        }
    }

    /// <returns>False if there is no such window.</returns>
    public static bool Build(string name)
    {
        Backstage.Open();
        if (_samples.Value.TryGetValue(name, out var open))
        {
            open();
            return true;
        }
        if (Windows.FirstOrDefault(window => window.Assets[0].Equals(name, StringComparison.OrdinalIgnoreCase)) is not { } found)
            return false;
        if (EngineResLoader.LoadAsset(found.Name) is not { } template)
            return false;
        if (template.Get<Canvas>() is not null || template is not RectNode)
            template.Copy();
        else
            template.Copy(AddCanvas("canvas"));
        return true;
    }

    /// <param name="name">Relative to the folder of templates, such as "Samples/SampleLifeBar".</param>
    public static Node Template(string name)
    {
        Backstage.Open();
        return EngineResLoader.LoadAsset("UI/Templates/" + name)
            ?? throw new FileNotFoundException($"There is no content/ui/Templates/{name}.xml");
    }

    /// <summary>Adds a canvas for panels and rows.</summary>
    public static RectNode AddCanvas(string name, int order = 0)
    {
        var root = new RectNode(name);
        root.Add<Canvas>().SortOrder = order;
        return root;
    }
}

using Mirevo.Client.Assets;
using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>A window, panel or row as the game opens it, filled with samples where there are some.</summary>
static class WindowShow
{
    const string Folder = "artresources/", Templates = Folder + "ui/templates/", Ending = ".ab";

    static readonly string package = Path.Combine(AppContext.BaseDirectory, "StreamingAssets");

    public static IEnumerable<string> Names => Find("").Select(bundle => Path.GetFileNameWithoutExtension(bundle));

    /// <returns>False when there is no such window.</returns>
    public static bool Build(string name)
    {
        if (Find(name.Split('-')[0]).FirstOrDefault() is not { } bundle) return false;
        Backstage.Open();
        if (WindowSamples.Open(name)) return true;

        var key = bundle[Folder.Length..(bundle.LastIndexOf('/') + 1)] + name;
        if (EngineResLoader.LoadAsset(key) is not { } template) return false;
        if (template.Get<Canvas>() is not null || template is not RectNode) template.Copy();
        else template.Copy(AddCanvas("canvas"));
        return true;
    }

    /// <param name="name">As it is below the folder of templates: "Samples/SampleLifeBar".</param>
    public static Node Template(string name)
    {
        Backstage.Open();
        return EngineResLoader.LoadAsset("UI/Templates/" + name) ?? throw new FileNotFoundException($"There is no content/ui/Templates/{name}.xml");
    }

    /// <summary>What panels and rows can lie on.</summary>
    public static RectNode AddCanvas(string name, int order = 0)
    {
        var root = new RectNode(name);
        root.Add<Canvas>().SortOrder = order;
        return root;
    }

    static IEnumerable<string> Find(string name) => new PackagedContent(package).BundleNames.Where(bundle =>
        bundle.StartsWith(Templates, StringComparison.Ordinal) && (name == "" || bundle.EndsWith($"/{name}{Ending}", StringComparison.OrdinalIgnoreCase)));
}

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
        StartLoaders();
        GlyphStore.TimePerFrame = double.MaxValue;
        if (WindowSamples.Open(name)) return true;

        var key = bundle[Folder.Length..(bundle.LastIndexOf('/') + 1)] + name;
        if (EngineResLoader.LoadAsset(key) is not { } template) return false;
        if (template.Get<Canvas>() is not null || template is not RectNode) template.Copy();
        else
        {
            // Panels and rows need a canvas to lie on.
            var root = new RectNode("canvas");
            root.Add<Canvas>();
            template.Copy(root);
        }
        return true;
    }

    static void StartLoaders()
    {
        if (ABLoader.HasInstance) return;
        BuiltInContent.Open(package);
        ABLoader.CreateInstance();
        ABLoaderVersion.Instance.loaderCallbackMap = new ABPathSwichMap();
        ABLoader.Instance.Reload();
        EngineResLoader.CreateInstance();
        SceneObjectPoolMgr.CreateInstance();
    }

    static IEnumerable<string> Find(string name) => new PackagedContent(package).BundleNames.Where(bundle =>
        bundle.StartsWith(Templates, StringComparison.Ordinal) && (name == "" || bundle.EndsWith($"/{name}{Ending}", StringComparison.OrdinalIgnoreCase)));
}

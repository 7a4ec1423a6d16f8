using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>A window, panel or row as the build has packed it.</summary>
static class WindowShow
{
    static readonly string package = Path.Combine(AppContext.BaseDirectory, "StreamingAssets");

    public static IEnumerable<string> Names => Find("").Select(bundle => Path.GetFileNameWithoutExtension(bundle));

    /// <returns>False when there is no such window.</returns>
    public static bool Build(string name)
    {
        if (Find(name).FirstOrDefault() is not { } bundle) return false;
        BuiltInContent.Open(package);
        GlyphStore.TimePerFrame = double.MaxValue;
        if (new PackagedContent(package).Open(bundle)?.Load<Node>(name) is not { } template) return false;
        if (template.Get<Canvas>() is not null) template.Copy();
        else
        {
            // Panels and rows need a canvas to lie on.
            var root = new RectNode("canvas");
            root.Add<Canvas>();
            template.Copy(root);
        }
        return true;
    }

    static IEnumerable<string> Find(string name) => new PackagedContent(package).BundleNames.Where(bundle =>
        bundle.StartsWith("artresources/ui/templates/", StringComparison.Ordinal) && (name == "" || bundle.EndsWith($"/{name}.ab", StringComparison.OrdinalIgnoreCase)));
}

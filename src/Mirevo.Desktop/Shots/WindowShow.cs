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
        if (Template(name) is not { } template) return false;
        if (template.Get<Canvas>() is not null) template.Copy();
        else template.Copy(AddCanvas("canvas")); // panels and rows need one to lie on
        return true;
    }

    /// <summary>None when there is no such window.</summary>
    public static Node? Template(string name)
    {
        if (Find(name).FirstOrDefault() is not { } bundle) return null;
        BuiltInContent.Open(package);
        GlyphStore.TimePerFrame = double.MaxValue;
        return new PackagedContent(package).Open(bundle)?.Load<Node>(name);
    }

    public static RectNode AddCanvas(string name, int order = 0)
    {
        var root = new RectNode(name);
        root.Add<Canvas>().SortOrder = order;
        return root;
    }

    static IEnumerable<string> Find(string name) => new PackagedContent(package).BundleNames.Where(bundle =>
        bundle.StartsWith("artresources/ui/templates/", StringComparison.Ordinal) && (name == "" || bundle.EndsWith($"/{name}.ab", StringComparison.OrdinalIgnoreCase)));
}

using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>A bundle that is not packed yet.</summary>
/// <param name="Name">As the game asks for it: lower case, ending in ".ab".</param>
/// <param name="Key">Changes whenever the bundle's content does.</param>
/// <param name="Assets">Names of all assets, aliases included.</param>
/// <param name="Needs">Bundles that its assets refer to.</param>
public sealed record BundlePlan(string Name, string Key, IReadOnlyCollection<string> Assets, IReadOnlyCollection<string> Needs,
    Action<BundleWriter> Fill)
{
    const string Root = "artresources/";

    public const string Folder = "Assetbundles/Android_Assetbundles/";

    /// <summary>Bundle of a resource key without its asset: "Sound/UI" gives "artresources/sound/ui.ab".</summary>
    public static string NameOf(string key) => Root + key.ToLowerInvariant() + ".ab";

    /// <summary>The key's own form in the list of entries: neither root nor ending.</summary>
    public string ShortName => Name[Root.Length..^".ab".Length];

    public string Path => $"{Folder}artbase/{PackagedContent.FileOf(Name)}";

    public byte[] Pack(IEnumerable<string> dependencies)
    {
        var writer = new BundleWriter(Name, dependencies);
        Fill(writer);
        return writer.ToBytes();
    }
}

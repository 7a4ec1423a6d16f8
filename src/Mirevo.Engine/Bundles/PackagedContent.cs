namespace Mirevo.Engine;

/// <summary>
/// Opens bundles of a package by the names of their assets, with all that they need. For tools, tests and first steps: the game
/// itself counts its references and gives bundles back.
/// </summary>
public sealed class PackagedContent
{
    readonly string _folder;
    readonly Dictionary<string, BundleEntry> _entries = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="root">The folder with "files.txt".</param>
    public PackagedContent(string root)
    {
        _folder = Path.Combine(root, "Assetbundles", "Android_Assetbundles");
        if (Bundle.Open(Path.Combine(_folder, "Android_Assetbundles"))?.Load<TextAsset>(BundleEntry.ManifestAsset) is not { } manifest)
            return;
        foreach (var entry in BundleEntry.Read(manifest.Bytes))
            _entries.Add(entry.Name, entry);
    }

    /// <param name="bundle">Such as "artresources/ui/templates/common/uipopuptips.ab".</param>
    public Bundle? Open(string bundle)
    {
        if (Bundle.Find(bundle) is { } open)
            return open;
        if (!_entries.TryGetValue(bundle, out var entry))
            return null;
        foreach (var needed in entry.Dependencies)
            Open(needed);
        return Bundle.Open(Path.Combine(_folder, "artbase", FileOf(entry.Name)));
    }

    /// <summary>Bundles lie in the package under the digests of their names.</summary>
    public static string FileOf(string bundle)
    {
        var name = System.Text.Encoding.UTF8.GetBytes(Path.ChangeExtension(bundle, null));
        return Convert.ToHexString(System.Security.Cryptography.MD5.HashData(name)).ToLowerInvariant() + ".ab";
    }
}

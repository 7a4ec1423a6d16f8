using Mirevo.Client.Assets;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Where the game looks for a resource key. It replaces art that small packages lack, so this is not always what the key says.
/// </summary>
readonly record struct LoaderKey(string Bundle, string Asset)
{
    public static LoaderKey Of(string key)
    {
        var path = EngineResLoader.GetResABPathByResName(key);
        return new LoaderKey(path.ABName, path.AssetName);
    }

    /// <summary>Whether it leads to the art that the key names, in whatever quality.</summary>
    public bool Serves(string key)
    {
        var name = key[(key.LastIndexOfAny(['/', ':']) + 1)..];
        return Asset.StartsWith(name, StringComparison.OrdinalIgnoreCase) || name.StartsWith(Asset, StringComparison.OrdinalIgnoreCase);
    }
}

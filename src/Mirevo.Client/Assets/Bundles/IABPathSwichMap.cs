namespace Mirevo.Client.Assets;

/// <summary>Finds the folder of a bundle.</summary>
public interface IABPathSwichMap
{
    /// <param name="md5key">The name under which the bundle was looked up.</param>
    /// <returns>False for a bundle that the package does not list.</returns>
    bool TryGetFolderPath(string key, out string? foderName, out string md5key);

    void ResetMap();
}

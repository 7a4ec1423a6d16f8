/*
 * Reads the file list into a map from bundle key to "artbase" or "artexternal". ResetMap must run
 * again after the list changes, since lookups use only the map. KeyOf and TryGetFolderPath must
 * form keys alike, by MD5 name or by path depending on the platform's mode.
 */
namespace Mirevo.Client.Assets;

/// <summary>Finds the folder of each bundle in the list of all files.</summary>
public class ABPathSwichMap : IABPathSwichMap
{
    const string Base = "artbase";
    const string External = "artexternal";

    Dictionary<string, string> _resTypeMap = [];

    public ABPathSwichMap() => ResetMap();

    public void ResetMap()
    {
        var map = new Dictionary<string, string>();
        foreach (var line in ReadList().Split('\n'))
        {
            var fields = line.Split('|');
            if (KeyOf(fields[0]) is not { } key || !key.Contains('.'))
                continue;
            // Only a last field of "1" means external; Trim also removes the carriage return of
            // Windows line ends.
            var folder = fields[^1].Trim() == "1" ? External : Base;
            if (!map.TryAdd(key, folder))
            {
                // A name listed twice counts as base art, whatever its entries say.
                map[key] = Base;
                Log.Info("~~~abName duplicate ==" + key);
            }
        }
        _resTypeMap = map;
    }

    public bool TryGetFolderPath(string key, out string? foderName, out string md5key)
    {
        md5key = ABPlatform.Instance.IsMD5BundleMode() ? ABPlatform.GetAbMd5Name(key) : key;
        return _resTypeMap.TryGetValue(md5key, out foderName);
    }

    static string ReadList()
    {
        var copy = ResUtility.LocalizeDataReadEnable ? Utility.SafeReadAllText(ResUtility.LocalizedDataPath + ResUtility.FilesName) : null;
        return copy ?? Utility.ReadStreamingAssetsText(ResUtility.FilesName) ?? "";
    }

    static string? KeyOf(string name)
    {
        // For example, "Assetbundles/x/ab12.ab" gives "ab12.ab".
        if (ABPlatform.Instance.IsMD5BundleMode() && name.Contains("Assetbundles"))
            return name[(name.LastIndexOf('/') + 1)..];
        return name.IndexOf("artresource", StringComparison.Ordinal) is var at and >= 0 ? name[at..] : null;
    }
}

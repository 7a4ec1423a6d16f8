using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Assets;

/// <summary>Finds, downloads and loads pictures that aren't in the package.</summary>
static class NetPictures
{
    const string CDN_Texture_CACHE_PATH = "cdn/Texture/";

    /// <summary>
    /// Local path of a picture from the content network. Some come with the game, one for all languages, until there is a newer one.
    /// </summary>
    /// <returns>Empty for a name that would lead out of the folder.</returns>
    public static string FileOf(string? name)
    {
        if (!SafePath.TryJoin(FileDownloadMgr.Instance.BaseSavePath + FileDownloadMgr.NotVerFolder, name, out var path))
            return "";
        return !IsHere(path) && (PackagedAs(name!) ?? PackagedAs(Util.DeleteLagUrl(name!))) is { } packaged ? packaged : path;
    }

    /// <summary>Local path of a picture from any other address.</summary>
    public static string FileOfUrl(string url) => FileDownloadMgr.Instance.BaseSavePath + KeyOfUrl(url);

    public static string KeyOfUrl(string url) => CDN_Texture_CACHE_PATH + Utility.GetMd5(url);

    public static bool IsHere(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };

    static string? PackagedAs(string name) =>
        SafePath.TryJoin(Utility.StreamingAssetsPath + "/splash/", name, out var path) && File.Exists(path) ? path : null;

    /// <param name="cdn">Base address.</param>
    public static void Fetch(string cdn, string name, string file, Action<NotiData>? callback = null) =>
        FileDownloadMgr.Instance.AddEvent(ThreadEvent.Download($"{cdn}{FileDownloadMgr.VirtualRes}{FileDownloadMgr.NotVerFolder}{name}",
            file, callback));

    /// <summary>Accepts only web addresses. Others come from outside too, and could read files of this device.</summary>
    public static void FetchUrl(string url, Action<NotiData>? callback = null)
    {
        if (url.StartsWith("http://", StringComparison.OrdinalIgnoreCase) || url.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
            FileDownloadMgr.Instance.AddEvent(ThreadEvent.Download(url, FileOfUrl(url), callback));
        else
            Log.Warning($"Ignored the picture '{url}': only http and https addresses are allowed.");
    }

    /// <summary>Whether a picture from the content network has been downloaded.</summary>
    /// <param name="bDown">Downloads it if missing.</param>
    public static bool CheckFileInLocal(string? res, bool bDown)
    {
        if (FileOf(res) is not { Length: > 0 } file)
            return false;
        var isHere = IsHere(file);
        if (!isHere && bDown)
            Fetch(CdnConfig.MasterCdn(CdnConfig.DefaultCdns), res!, file);
        return isHere;
    }

    /// <summary>The same for a whole address.</summary>
    public static bool CheckFixedCDNFileInLocal(string? url, bool bDown)
    {
        if (string.IsNullOrEmpty(url))
            return false;
        var isHere = IsHere(FileOfUrl(url));
        if (!isHere && bDown)
            FetchUrl(url);
        return isHere;
    }

    /// <summary>Deletes a file that isn't a picture.</summary>
    /// <param name="refused">Called while it is drawn, if only then it turns out to be damaged.</param>
    public static bool TryLoad(string file, byte[] bytes, [NotNullWhen(true)] out Texture? texture, Action refused)
    {
        try
        {
            texture = Texture.Open(bytes, file, fault =>
            {
                Refuse(file, fault);
                refused();
            });
            return true;
        }
        catch (InvalidDataException fault)
        {
            Refuse(file, fault);
            texture = null;
            return false;
        }
    }

    /// <summary>Has a file fetched again, because some networks answer every request with their own web page.</summary>
    public static void Refuse(string file, Exception fault)
    {
        Log.Error($"{file}: {fault.Message}; it is fetched again.");
        Utility.SafeDeleteFile(file);
    }

    /// <summary>Scales a picture down to fit, but never up.</summary>
    /// <param name="maxWidth">0 for no limit. The same goes for the height.</param>
    public static Vector2 Fit(Texture texture, int maxWidth, int maxHeight)
    {
        var size = new Vector2(texture.Width, texture.Height);
        var scale = Math.Min(maxWidth > 0 ? maxWidth / size.X : 1, maxHeight > 0 ? maxHeight / size.Y : 1);
        return size * Math.Min(1, scale);
    }
}

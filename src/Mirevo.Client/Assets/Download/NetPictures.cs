using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Assets;

/// <summary>Pictures that are not in the package: where their files are kept, and from where they come.</summary>
static class NetPictures
{
    const string CDN_Texture_CACHE_PATH = "cdn/Texture/";

    /// <summary>The file of a picture of the content network.</summary>
    /// <returns>Empty for a name that would leave its folder.</returns>
    public static string FileOf(string? name) =>
        SafePath.TryJoin(FileDownloadMgr.Instance.BaseSavePath + FileDownloadMgr.NotVerFolder, name, out var path) ? path : "";

    /// <summary>The file of a picture of any other address.</summary>
    public static string FileOfUrl(string url) => FileDownloadMgr.Instance.BaseSavePath + KeyOfUrl(url);

    public static string KeyOfUrl(string url) => CDN_Texture_CACHE_PATH + Utility.GetMd5(url);

    public static bool IsHere(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };

    /// <param name="cdn">Base address.</param>
    public static void Fetch(string cdn, string name, string file, Action<NotiData>? callback = null) =>
        FileDownloadMgr.Instance.AddEvent(ThreadEvent.Download($"{cdn}{FileDownloadMgr.VirtualRes}{FileDownloadMgr.NotVerFolder}{name}", file, callback));

    /// <summary>Only from the web: the address comes from outside, and a file of this device would be read as well.</summary>
    public static void FetchUrl(string url, Action<NotiData>? callback = null)
    {
        if (url.StartsWith("http://", StringComparison.OrdinalIgnoreCase) || url.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
            FileDownloadMgr.Instance.AddEvent(ThreadEvent.Download(url, FileOfUrl(url), callback));
        else
            Log.Warning($"A picture was wanted from '{url}', which is no web address.");
    }

    /// <summary>Whether a picture of the content network is here.</summary>
    /// <param name="bDown">Fetches a missing one.</param>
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

    /// <summary>A file that is no picture goes: some networks answer everything with a page of their own.</summary>
    public static bool TryLoad(string file, byte[] bytes, [NotNullWhen(true)] out Texture? texture)
    {
        try
        {
            texture = new Texture(Picture.Decode(bytes), file);
            return true;
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"{file}: {fault.Message}; it is fetched again.");
            Utility.SafeDeleteFile(file);
            texture = null;
            return false;
        }
    }

    /// <summary>Makes it smaller until it fits, never larger.</summary>
    /// <param name="maxWidth">0 for no limit, like the height.</param>
    public static Vector2 Fit(Texture texture, int maxWidth, int maxHeight)
    {
        var size = new Vector2(texture.Width, texture.Height);
        var scale = Math.Min(maxWidth > 0 ? maxWidth / size.X : 1, maxHeight > 0 ? maxHeight / size.Y : 1);
        return size * Math.Min(1, scale);
    }
}

using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Notices shown before the login, one file per list of regions. Keeps the last valid one.</summary>
[AutoCreateSingleton]
public class CDNDownLoadNotice : Singleton<CDNDownLoadNotice>
{
    const string CDN_Notice_CACHE_PATH = "cdn/Notice/";

    public readonly string CDNRes = AppUtil.GetRegionsFileName() + "_notice.txt";

    string _cDNJsonString = "";

    string LocalPath => ResUtility.LocalizedDataPath + CDN_Notice_CACHE_PATH + CDNRes;

    /// <summary>Empty without a content network.</summary>
    static string Folder => CdnConfig.MasterCdn(CdnConfig.DefaultCdns) is { Length: > 0 } master
        ? $"{master}{FileDownloadMgr.VirtualRes}{FileDownloadMgr.NotVerFolder}{FileDownloadMgr.CDNBeforeLoginNotice}{(DebugConfig.IsDebugMode ? "Debug/" : "")}"
        : "";

    /// <summary>Downloads the file again, bypassing all caches.</summary>
    public void ReqNetRes() => Download($"{CDNRes}{(CDNRes.Contains('?') ? '&' : '?')}curtime={DateTime.UtcNow.Ticks}");

    /// <summary>Whether there is a local copy that isn't empty.</summary>
    /// <param name="bDown">Starts downloading it if missing.</param>
    public bool CheckFileInLocal(bool bDown)
    {
        var isHere = !string.IsNullOrEmpty(Utility.SafeReadAllText(LocalPath));
        if (!isHere && bDown)
            Download(CDNRes);
        return isHere;
    }

    /// <summary>The last valid content; empty if there is none.</summary>
    public string GetCDNNoticeJsonString() =>
        Utility.SafeReadAllText(LocalPath) is { Length: > 0 } text ? _cDNJsonString = text : _cDNJsonString;

    void Download(string name)
    {
        if (Folder is { Length: > 0 } folder)
            Scheduler.Instance.StartRoutine(Fetch(folder + name));
    }

    IEnumerator Fetch(string address)
    {
        using var request = WebRequest.Get(address).Send();
        yield return request;
        if (request.Failure == WebFailure.None && request.Bytes.Length > 0)
            Utility.SafeWriteAllBytes(LocalPath, request.Bytes);
    }
}

/*
 * Runs downloads that each write to a path, keyed by address, on a component that creates its own
 * node on first use. StartDownload sends the request and hands back its handler, HookUpdate clears
 * away finished requests, and StopDownload or HookDestroy ends those still running. Nobody is
 * called back, so the caller has to watch the handler it was given.
 */
namespace Mirevo.Client.Assets;

/// <summary>Downloads single files and resumes interrupted ones.</summary>
public class DownlaodFile : Component
{
    static DownlaodFile? _instance;

    readonly Dictionary<string, (WebRequest Request, _DownloadHandler Handler)> _listRequest = [];

    public static DownlaodFile _Instance => _instance != null ? _instance : _instance = new Node("Download").Add<DownlaodFile>();

    /// <returns>Reports the progress. Null if the address is already being downloaded.</returns>
    public _DownloadHandler? StartDownload(string url, string savePath)
    {
        if (_listRequest.ContainsKey(url))
            return null;
        var handler = new _DownloadHandler(savePath);
        _listRequest[url] = (WebRequest.Get(url).Into(handler).Send(), handler);
        return handler;
    }

    public void StopDownload(string url)
    {
        if (_listRequest.Remove(url, out var download))
            Close(download);
        else
            Log.Info("不存在下载的请求=>" + url);
    }

    protected override void HookUpdate()
    {
        foreach (var (url, download) in _listRequest)
        {
            if (!download.Request.IsDone)
                continue;
            Log.Info($"{url}: {download.Request.Status} {download.Request.Error}");
            // Dictionary permits Remove during enumeration in modern .NET, while adding an entry
            // here would make the loop throw.
            _listRequest.Remove(url);
            Close(download);
        }
    }

    protected override void HookDestroy()
    {
        foreach (var download in _listRequest.Values)
            Close(download);
        _listRequest.Clear();
    }

    static void Close((WebRequest Request, _DownloadHandler Handler) download)
    {
        download.Request.Dispose();
        download.Handler.OnDispose();
    }
}

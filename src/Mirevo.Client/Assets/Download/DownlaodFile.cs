namespace Mirevo.Client.Assets;

/// <summary>Downloads single files and resumes interrupted ones.</summary>
public class DownlaodFile : Component
{
    static DownlaodFile? instance;

    readonly Dictionary<string, (WebRequest Request, _DownloadHandler Handler)> listRequest = [];

    public static DownlaodFile _Instance => instance != null ? instance : instance = new Node("Download").Add<DownlaodFile>();

    /// <returns>Reports the progress. Null if the address is already being downloaded.</returns>
    public _DownloadHandler? StartDownload(string url, string savePath)
    {
        if (listRequest.ContainsKey(url))
            return null;
        var handler = new _DownloadHandler(savePath);
        listRequest[url] = (WebRequest.Get(url).Into(handler).Send(), handler);
        return handler;
    }

    public void StopDownload(string url)
    {
        if (listRequest.Remove(url, out var download))
            Close(download);
        else
            Log.Info("不存在下载的请求=>" + url);
    }

    protected override void HookUpdate()
    {
        foreach (var (url, download) in listRequest)
        {
            if (!download.Request.IsDone)
                continue;
            Log.Info($"{url}: {download.Request.Status} {download.Request.Error}");
            listRequest.Remove(url);
            Close(download);
        }
    }

    protected override void HookDestroy()
    {
        foreach (var download in listRequest.Values)
            Close(download);
        listRequest.Clear();
    }

    static void Close((WebRequest Request, _DownloadHandler Handler) download)
    {
        download.Request.Dispose();
        download.Handler.OnDispose();
    }
}

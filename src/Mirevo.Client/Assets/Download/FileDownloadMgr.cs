namespace Mirevo.Client.Assets;

/// <summary>
/// Fetches files of the content network and of other addresses while the game runs. A transfer that broke off goes on when the file is
/// asked for again.
/// </summary>
[AutoCreateSingleton]
public class FileDownloadMgr : FileQueue<FileDownloadMgr>
{
    /// <summary>For files that don't belong to a version.</summary>
    public const string NotVerFolder = "NotVer/";
    /// <summary>Root of all resources on the content network.</summary>
    public const string VirtualRes = "/Res/";
    public const string CDNBeforeLoginNotice = "BeforeLoginNotice/";

    const float TimeOut = 10;

    /// <summary>Pictures that a share card still waits for.</summary>
    public static readonly List<string> NeedDoneCDNRes = [];

    /// <summary>A share card collects the pictures that it waits for.</summary>
    public static bool IsLoading;

    readonly Dictionary<string, _DownloadHandler> _downloadHanders = [];
    Action? _CallBack;
    Action<NotiData>? _func;

    /// <summary>Where downloaded files are kept; ends with '/'.</summary>
    public string BaseSavePath
    {
        get => field == "" ? ResUtility.LocalizedDataPath : field;
        set;
    } = "";

    /// <summary>Queues a file of its own path, whoever else wants it.</summary>
    /// <param name="func">Hears of all files from now on that nobody else waits for.</param>
    public void AddEvent(ThreadEvent ev, Action<NotiData>? func)
    {
        _func = func;
        AddWithoutJoining(ev);
    }

    public void ClearCallBack() => _func = null;

    /// <summary>Called when no picture is missing any more.</summary>
    public void SetCallBack(Action? callBack) => _CallBack = callBack;

    /// <summary>A picture is here.</summary>
    public void CheckNeedDoneRes(string? res)
    {
        if (res == null || !IsLoading)
            return;
        NeedDoneCDNRes.Remove(res);
        if (NeedDoneCDNRes.Count == 0)
            _CallBack?.Invoke();
    }

    public void ClearNeedDoneRes()
    {
        _CallBack = null;
        IsLoading = false;
        NeedDoneCDNRes.Clear();
    }

    /// <summary>One address can fill several paths: languages without a picture of their own share one.</summary>
    protected override bool IsSameFile(ThreadEvent queued, ThreadEvent ev) => queued.SavePath == ev.SavePath;

    protected override void Prepare(WebRequest request, string savePath)
    {
        var continues = _downloadHanders.Remove(savePath, out var last);
        last?.OnDispose();
        var handler = _downloadHanders[savePath] = new _DownloadHandler(savePath, _DownloadHandler.BF_1M, continues);
        request.Timeout = TimeOut;
        request.Into(handler);
    }

    /// <summary>The handler has put a download in place already.</summary>
    protected override bool Store(FileDownloadData data) => data.TagExtract ? base.Store(data) : _downloadHanders.Remove(data.SavePath);

    protected override void Fail(FileDownloadData data, NotiData notice)
    {
        notice.responseCode = data.uwr.Status;
        if (data.uwr.Status != 206 && _downloadHanders.Remove(data.SavePath, out var handler))
            handler.DeleteTempFile();
    }

    protected override void DeliverUnclaimed(NotiData notice) => _func?.Invoke(notice);
}

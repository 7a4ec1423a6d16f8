namespace Mirevo.Client.Assets;

/// <summary>
/// Downloads files from the content network and other addresses while the game runs. An interrupted download resumes when the file is
/// requested again.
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

    /// <summary>Pictures that a share card is still waiting for.</summary>
    public static readonly List<string> NeedDoneCDNRes = [];

    /// <summary>A share card is currently collecting the pictures it needs.</summary>
    public static bool IsLoading;

    readonly Dictionary<string, _DownloadHandler> _downloadHanders = [];
    Action? _callBack;
    Action<NotiData>? _func;

    /// <summary>Where downloaded files are kept; ends with '/'.</summary>
    public string BaseSavePath
    {
        get => field == "" ? ResUtility.LocalizedDataPath : field;
        set;
    } = "";

    /// <summary>Queues a file even if others are already waiting for the same one.</summary>
    /// <param name="func">From now on called for every file that nobody else is waiting for.</param>
    public void AddEvent(ThreadEvent ev, Action<NotiData>? func)
    {
        _func = func;
        AddWithoutJoining(ev);
    }

    public void ClearCallBack() => _func = null;

    /// <summary>Sets what to call once no picture is missing.</summary>
    public void SetCallBack(Action? callBack) => _callBack = callBack;

    /// <summary>Call when a picture has arrived.</summary>
    public void CheckNeedDoneRes(string? res)
    {
        if (res == null || !IsLoading)
            return;
        NeedDoneCDNRes.Remove(res);
        if (NeedDoneCDNRes.Count == 0)
            _callBack?.Invoke();
    }

    public void ClearNeedDoneRes()
    {
        _callBack = null;
        IsLoading = false;
        NeedDoneCDNRes.Clear();
    }

    /// <summary>One address can be saved to several paths, because languages share pictures.</summary>
    protected override bool IsSameFile(ThreadEvent queued, ThreadEvent ev) => queued.SavePath == ev.SavePath;

    protected override void Prepare(WebRequest request, string savePath)
    {
        var continues = _downloadHanders.Remove(savePath, out var last);
        last?.OnDispose();
        var handler = _downloadHanders[savePath] = new _DownloadHandler(savePath, _DownloadHandler.BF_1M, continues);
        request.Timeout = TimeOut;
        request.Into(handler);
    }

    /// <summary>Downloads were already moved into place by their handler.</summary>
    protected override bool Store(FileDownloadData data) => data.TagExtract ? base.Store(data) : _downloadHanders.Remove(data.SavePath);

    protected override void Fail(FileDownloadData data, NotiData notice)
    {
        notice.responseCode = data.uwr.Status;
        if (data.uwr.Status != 206 && _downloadHanders.Remove(data.SavePath, out var handler))
            handler.DeleteTempFile();
    }

    protected override void DeliverUnclaimed(NotiData notice) => _func?.Invoke(notice);
}

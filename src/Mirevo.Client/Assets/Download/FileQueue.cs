namespace Mirevo.Client.Assets;

/// <summary>
/// Downloads files, a few at a time and each only once, however many callers are waiting for it. They are called back on the main
/// thread, one file per frame.
/// </summary>
public abstract class FileQueue<T> : Singleton<T> where T : FileQueue<T>, new()
{
    const int MostRequests = 5;

    readonly LinkedList<ThreadEvent> _events = new();
    readonly Queue<NotiData> _msgQueue = new();
    readonly List<FileDownloadData> _downloadDatas = [];

    public override void Initialize() => Repeat(Pump);

    /// <summary>Queues a file, or joins an existing request for it. Does nothing without an address and path.</summary>
    public void AddEvent(ThreadEvent? ev)
    {
        if (ev is not { evParams.Count: >= 2 } || Join(ev))
            return;
        _events.AddLast(ev);
    }

    protected void AddWithoutJoining(ThreadEvent ev) => _events.AddLast(ev);

    protected abstract bool IsSameFile(ThreadEvent queued, ThreadEvent ev);

    /// <summary>Sets up the request. Without a receiver of its own, the file is loaded into memory.</summary>
    protected abstract void Prepare(WebRequest request, string savePath);

    /// <summary>Saves the file to its final path.</summary>
    /// <returns>False if that failed.</returns>
    protected virtual bool Store(FileDownloadData data) => Utility.SafeWriteAllBytes(data.SavePath, data.uwr.Bytes);

    protected virtual void Fail(FileDownloadData data, NotiData notice) { }

    /// <summary>Called for a file that nobody is waiting for.</summary>
    protected virtual void DeliverUnclaimed(NotiData notice) { }

    protected virtual void Pump()
    {
        if (_msgQueue.TryDequeue(out var notice))
            Deliver(notice);
        if (_downloadDatas.Count < MostRequests && _events.First is { } first)
        {
            _events.RemoveFirst();
            Start(first.Value);
        }
        for (var i = _downloadDatas.Count - 1; i >= 0; i--)
        {
            var data = _downloadDatas[i];
            if (!data.uwr.IsDone)
                continue;
            _downloadDatas.RemoveAt(i);
            Finish(data);
            data.uwr.Dispose();
        }
    }

    void Deliver(NotiData notice)
    {
        if (notice.Callback == null)
            DeliverUnclaimed(notice);
        foreach (var callback in Delegate.EnumerateInvocationList(notice.Callback))
            Utility.TryCatch(callback, notice);
    }

    /// <summary>Adds the callback to a request for the same file, if there is one.</summary>
    bool Join(ThreadEvent ev)
    {
        foreach (var queued in _events)
            if (IsSameFile(queued, ev))
            {
                queued.Callback += ev.Callback;
                return true;
            }
        if (_downloadDatas.Find(data => data.SavePath == ev.SavePath) is { } running)
        {
            running.Callback += ev.Callback;
            return true;
        }
        foreach (var notice in _msgQueue)
            if (notice.Evt != null && IsSameFile(notice.Evt, ev))
            {
                notice.Callback += ev.Callback;
                return true;
            }
        return false;
    }

    void Start(ThreadEvent ev)
    {
        if (ev.Key is not (ThreadEvent.UpdateDownload or ThreadEvent.ResourceExtract))
            return;
        var request = WebRequest.Get(ev.Url);
        var data = new FileDownloadData(ev, request);
        try
        {
            if (!data.TagExtract)
                Prepare(request, data.SavePath);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            LogHandler.Instance.AddException(exception);
            Tell(data, NotiData.UPDATE_ERROR, "Write Failed!");
            return;
        }
        request.Send();
        _downloadDatas.Add(data);
    }

    void Finish(FileDownloadData data)
    {
        var request = data.uwr;
        if (request.Failure != WebFailure.None)
        {
            var notice = Tell(data, NotiData.UPDATE_ERROR, $"{request.Error} responseCode:{request.Status} len:{request.Received}");
            Fail(data, notice);
            Count(data);
        }
        else if (Store(data))
        {
            Tell(data, NotiData.UPDATE_FINISH_ONE, "");
        }
        else
        {
            Log.Error($"{data.Evt.Url} was downloaded but can't be written to {data.SavePath}. Check free space and permissions.");
            Tell(data, NotiData.UPDATE_ERROR, "Write Failed!");
            if (!data.TagExtract)
                Count(data);
        }
    }

    /// <summary>Reports a download to the statistics. A failure there doesn't matter.</summary>
    static void Count(FileDownloadData data) =>
        Utility.TryCatch(() => Usage.DownloadFailed(data.Evt.Url, data.uwr.Error, data.uwr.Status));

    NotiData Tell(FileDownloadData data, string name, string reason)
    {
        var (url, path) = (data.Evt.Url, data.SavePath);
        var notice = new NotiData(name, reason == "" ? path : new[] { url, path, reason }) { Evt = data.Evt, Url = url, SavePath = path,
            Callback = data.Callback };
        _msgQueue.Enqueue(notice);
        return notice;
    }
}

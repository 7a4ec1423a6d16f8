namespace Mirevo.Client.Assets;

/// <summary>
/// Downloads the files of an update, several at a time. Nothing is retried automatically, but a download that is queued
/// again under the same key resumes where it stopped. Callbacks run on the main thread.
/// </summary>
[AutoCreateSingleton]
public partial class DownloadManager : Singleton<DownloadManager>
{
    public enum Type
    {
        /// <summary>Into memory.</summary>
        DOWNLOAD_ONLY = 0,
        /// <summary>Into a file, which is compared with its digest.</summary>
        DOWNLOAD_AND_WRITE = 1,
        /// <summary>Into memory and then into a file.</summary>
        RES_EXTRACT = 2,
        UNKNOW = 3,
    }

    public enum NoticeType { UPDATING = 0, UPDATE_OK = 1, UPDATE_ERROR = 2 }

    const float REQUEST_TIME_OUT = 10;

    readonly LinkedList<Node> _downloadNodes = new();
    readonly List<Node> _workNodes = [];
    readonly Dictionary<string, DownloadRangeNode> _rangeDownloadNodes = [];
    readonly Dictionary<string, _DownloadHandler> _downloadHanders = [];
    int _workerLimitCnt;
    Clearing _clearFlag;

    enum Clearing { None, Downloads, Everything }

    public override void Initialize()
    {
        SetWorkerCnt(bBattle: false);
        Repeat(Pump);
    }

    public override void Uninitialize() => Cancel();

    /// <param name="key">Identifies the data kept between attempts. Empty uses the address.</param>
    /// <param name="maxBufferSize">Total size in bytes, or −1 if unknown.</param>
    public void AddDownloadOnly(Action<NoticeData>? calllback, string url, string key = "",
        object? userParameter = null, int maxBufferSize = -1)
    {
        var node = new Node(Type.DOWNLOAD_ONLY, url, key == "" ? url : key, "", "", userParameter, calllback);
        _rangeDownloadNodes.TryAdd(node.key, new DownloadRangeNode(maxBufferSize));
        _downloadNodes.AddLast(node);
    }

    /// <param name="key">Identifies the partial file kept between attempts. Empty uses the address.</param>
    /// <param name="md5">Lower case; empty for no check.</param>
    /// <param name="size">In bytes; more isn't read. Below 1 if unknown.</param>
    public void AddDownloadAndWrite(Action<NoticeData>? calllback, string url, string fileWriteUrl, string key = "", string md5 = "",
        object? userParameter = null, int size = -1) =>
        _downloadNodes.AddLast(new Node(Type.DOWNLOAD_AND_WRITE, url, key == "" ? url : key, fileWriteUrl, md5, userParameter,
            calllback) { size = size });

    public void AddResExtract(Action<NoticeData>? calllback, string url, string fileWriteUrl, object? userParameter = null) =>
        _downloadNodes.AddLast(new Node(Type.RES_EXTRACT, url, "", fileWriteUrl, "", userParameter, calllback));

    /// <summary>Stops all downloads in the next frame, without calling back.</summary>
    /// <param name="isClearPool">Also drops data kept in memory.</param>
    public void ClearAllNodes(bool isClearPool) => _clearFlag = isClearPool ? Clearing.Everything : Clearing.Downloads;

    /// <summary>Drops data kept in memory between attempts.</summary>
    public void ClearPool() => _rangeDownloadNodes.Clear();

    /// <summary>Sets how many downloads run at the same time.</summary>
    public void SetWorkerCnt(bool bBattle) =>
        _workerLimitCnt = bBattle ? GlobalConfig.Instance.GetBattleDownloadWorkerCnt() : GlobalConfig.Instance.GetNormalDownloadWorkerCnt();

    public string DebugInfo() => $"download count: {_downloadNodes.Count} workNodes: {_workNodes.Count}";

    void Pump()
    {
        if (_clearFlag != Clearing.None)
        {
            Cancel();
            if (_clearFlag == Clearing.Everything)
                ClearPool();
            _clearFlag = Clearing.None;
            return;
        }
        while (_workNodes.Count < _workerLimitCnt && _downloadNodes.First is { } first)
        {
            _downloadNodes.RemoveFirst();
            if (Start(first.Value))
                _workNodes.Add(first.Value);
        }
        for (var i = 0; i < _workNodes.Count;)
            if (Poll(_workNodes[i]))
                _workNodes.RemoveAt(i);
            else
                i++;
    }

    void Cancel()
    {
        foreach (var node in _workNodes)
            node.loader.Dispose();
        foreach (var handler in _downloadHanders.Values)
            handler.DeleteTempFile();
        _downloadHanders.Clear();
        _downloadNodes.Clear();
        _workNodes.Clear();
    }

    /// <param name="noticeType">What has happened.</param>
    /// <param name="parameters">The object passed in with the download.</param>
    /// <param name="currentBytes">Received so far.</param>
    /// <param name="bytes">The content, if it was downloaded into memory.</param>
    public readonly record struct NoticeData(NoticeType noticeType, object? parameters, int currentBytes, byte[]? bytes = null);

    sealed record Node(Type type, string url, string key, string fileUrl, string md5, object? parameter, Action<NoticeData>? calllback)
    {
        public WebRequest loader = null!;
        public MemoryReceiver? memory;
        public int size;
        /// <summary>The file couldn't be written.</summary>
        public bool isStuck;
    }
}

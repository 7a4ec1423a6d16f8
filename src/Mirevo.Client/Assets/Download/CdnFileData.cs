namespace Mirevo.Client.Assets;

/// <summary>A file from the content network, cached on the device. Loads once and calls back once.</summary>
public class CdnFileData<T> where T : class
{
    string[] _cdnUrls = [];
    int _retryCnt, _maxRetryCnt;

    public enum DataState { Idle = 0, Downloading = 1, Loaded = 2, Error = 3 }

    /// <summary>Called with the content, or null if the file doesn't exist.</summary>
    public Action<T?>? ResultCallback;

    public DataState State { get; private set; }

    public string RelativeFilePath { get; private set; } = "";

    /// <summary>Empty for a path that would lead out of the folder.</summary>
    public string AbsFilePath { get; private set; } = "";

    public T? Data { get; private set; }

    /// <param name="cdnUrls">Tried in turn, starting with the second.</param>
    /// <param name="inCache">Stores it in the cache folder, which may be emptied.</param>
    /// <param name="maxRetryCnt">Total number of attempts.</param>
    public static CdnFileData<T> ReqFileData(string[] cdnUrls, string relativePath, Action<T?>? callback,
        bool inCache = false, int maxRetryCnt = 1)
    {
        var file = new CdnFileData<T>();
        file.Init(cdnUrls, relativePath, callback, inCache, maxRetryCnt);
        return file;
    }

    public static void DeleteFile(string relativePath, bool inCache)
    {
        if (PathOf(relativePath, inCache) is { Length: > 0 } path)
            Utility.SafeDeleteFile(path);
    }

    /// <returns>Null for damaged bytes.</returns>
    protected virtual T? ConvertData(byte[] bytes) => bytes as T;

    protected void Init(string[] cdnUrls, string relativePath, Action<T?>? callback, bool inCache, int maxRetryCnt)
    {
        (_cdnUrls, RelativeFilePath, ResultCallback, _maxRetryCnt) = (cdnUrls, relativePath, callback, maxRetryCnt);
        AbsFilePath = PathOf(relativePath, inCache);
        if (File.Exists(AbsFilePath))
            LoadLocalFile();
        else
            TryDownload();
    }

    static string PathOf(string relativePath, bool inCache) =>
        SafePath.TryJoin((inCache ? Utility.CachePath : Utility.PersistentDataPath) + "/cdn", relativePath, out var path) ? path : "";

    void LoadLocalFile()
    {
        Data = Utility.SafeReadAllBytes(AbsFilePath) is { } bytes ? ConvertData(bytes) : null;
        if (Data == null)
            Utility.SafeDeleteFile(AbsFilePath);
        NotifyResult();
    }

    void TryDownload()
    {
        _retryCnt++;
        if (_cdnUrls.Length == 0 || AbsFilePath == "")
        {
            NotifyResult();
            return;
        }
        State = DataState.Downloading;
        var url = $"{CdnConfig.GetCdnRepeat(_cdnUrls, _retryCnt)}/{RelativeFilePath}";
        FileDownloadMgr.Instance.AddEvent(ThreadEvent.Download(url, AbsFilePath, OnFileDownload));
    }

    void OnFileDownload(NotiData data)
    {
        if (data.IsFinished)
            LoadLocalFile();
        else if (_retryCnt < _maxRetryCnt)
            TryDownload();
        else
            NotifyResult();
    }

    void NotifyResult()
    {
        State = Data == null ? DataState.Error : DataState.Loaded;
        var callback = ResultCallback;
        ResultCallback = null;
        callback?.Invoke(Data);
    }
}

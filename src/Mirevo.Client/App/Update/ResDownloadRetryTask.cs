namespace Mirevo.Client.App;

/// <summary>Retries failed downloads, several times per address and then with the next one.</summary>
public class ResDownloadRetryTask : RetryRunner.ITaskNode
{
    /// <summary>Maximum attempts for a list of files.</summary>
    public const int MAX_RETRY_DOWNLOAD_COUNT = 10;
    /// <summary>Attempts before switching to the next address.</summary>
    public const int CHANGE_CDN_COUNT = 5;

    /// <summary>Seconds between attempts once every address has failed, so as not to flood a recovering network.</summary>
    const float Pause = 1;

    /// <param name="url">At least one address.</param>
    /// <param name="callback">Called with the progress, and with an error only after the last attempt.</param>
    /// <param name="maxRetryCount">Total number of attempts; −1 for no limit.</param>
    public void AddRetryDownloadRes(DownloadManager.Type downloadType, string[] url, string fileUrl, string key,
        Action<DownloadManager.NoticeData>? callback, string md5 = "", int maxBufferSize = -1, object? userParameters = null,
        int maxRetryCount = -1) =>
        RetryRunner.Instance.AddTask(this,
            new Request(downloadType, url, fileUrl, key, callback, md5, maxBufferSize, userParameters), maxRetryCount);

    public void OnStart(LinkedListNode<RetryRunner.RetryNode> taskHandle, int retryCount, object? parameter)
    {
        if (parameter is not Request request)
            return;
        if (retryCount < request.Url.Length * CHANGE_CDN_COUNT)
            Start(taskHandle, retryCount, request);
        else
            Scheduler.Instance.AddSingleTask(() => Start(taskHandle, retryCount, request), Pause);
    }

    static void Start(LinkedListNode<RetryRunner.RetryNode> taskHandle, int retryCount, Request request)
    {
        var address = request.Url[retryCount / CHANGE_CDN_COUNT % request.Url.Length];
        var downloads = DownloadManager.Instance;
        if (request.Type == DownloadManager.Type.DOWNLOAD_AND_WRITE)
            downloads.AddDownloadAndWrite(Hear, address, request.FileUrl, request.Key, request.Md5, request.User, request.Size);
        else
            downloads.AddDownloadOnly(Hear, address, request.Key, request.User, request.Size);

        void Hear(DownloadManager.NoticeData notice)
        {
            if (notice.noticeType == DownloadManager.NoticeType.UPDATE_OK)
                RetryRunner.Instance.SetTaskComplete(taskHandle);
            else if (notice.noticeType == DownloadManager.NoticeType.UPDATE_ERROR && RetryRunner.Instance.SetTaskError(taskHandle))
                return;
            request.Callback?.Invoke(notice);
        }
    }

    sealed record Request(DownloadManager.Type Type, string[] Url, string FileUrl, string Key, Action<DownloadManager.NoticeData>? Callback,
        string Md5, int Size, object? User);
}

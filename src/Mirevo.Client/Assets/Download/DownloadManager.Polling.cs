/*
 * Carries one queued download from its request to the final notice. Pump calls Start once per node
 * and then Poll until it returns true, which frees the worker slot. Poll passes a running node to
 * Progress and an ended one to Finish or Fail, and these report through Notify. What an
 * interrupted attempt received can outlive its node under the node's key, in _rangeDownloadNodes
 * for memory and in _downloadHanders for files, so that a later node with the same key continues
 * from there.
 */
namespace Mirevo.Client.Assets;

public partial class DownloadManager
{
    /// <returns>False if the partial data was dropped in the meantime.</returns>
    bool Start(Node node)
    {
        node.loader = WebRequest.Get(node.url);
        switch (node.type)
        {
            case Type.DOWNLOAD_ONLY:
                if (!_rangeDownloadNodes.TryGetValue(node.key, out var range))
                    return false;
                node.memory = new MemoryReceiver(range.GetBuffer());
                node.loader.Timeout = REQUEST_TIME_OUT;
                node.loader.Into(node.memory);
                break;
            case Type.DOWNLOAD_AND_WRITE:
                if (OpenFile(node) is not { } handler)
                {
                    // The request is never sent, so waiting for IsDone would be no use. The flag
                    // makes the next Poll go to Fail, which reports the error with 0 bytes.
                    node.isStuck = true;
                    return true;
                }
                node.loader.Timeout = REQUEST_TIME_OUT;
                node.loader.Into(handler);
                break;
        }
        node.loader.Send();
        return true;
    }

    /// <summary>Opens the partial file of the last attempt, if there is one.</summary>
    _DownloadHandler? OpenFile(Node node)
    {
        try
        {
            // An entry under this key means that the last attempt left a partial file. It is taken
            // out first, so no disposed handler stays behind if the constructor throws.
            var continues = _downloadHanders.Remove(node.key, out var last);
            last?.OnDispose();
            return _downloadHanders[node.key] = new _DownloadHandler(node.fileUrl, _DownloadHandler.BF_400K, continues);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            LogHandler.Instance.AddException(exception);
            return null;
        }
    }

    /// <returns>Whether the download has ended.</returns>
    bool Poll(Node node)
    {
        if (!node.loader.IsDone && !node.isStuck)
            return Progress(node);
        if (!node.isStuck && node.loader.Failure == WebFailure.None)
        {
            Finish(node);
            return true;
        }
        Fail(node);
        // A download that the callback queued again comes next.
        if (_downloadNodes.Count > 1)
        {
            // With A and B waiting and C queued again, the order changes from A, B, C to C, A, B.
            var last = _downloadNodes.Last!;
            _downloadNodes.RemoveLast();
            _downloadNodes.AddFirst(last);
        }
        return true;
    }

    bool Progress(Node node)
    {
        var length = node.memory?.Length
            ?? (int?)_downloadHanders.GetValueOrDefault(node.key)?.DownedLength
            ?? (int)node.loader.Received;
        if (node.memory != null && _rangeDownloadNodes.TryGetValue(node.key, out var range) && range.IsTooLong(length))
        {
            // With a total of 1000, a length of 1001 can't be right, so the held bytes go too and
            // the next attempt starts from 0.
            range.Reset();
            Notify(node, NoticeType.UPDATE_ERROR, 0);
            return true;
        }
        if (node.size > 0 && length > node.size && _downloadHanders.Remove(node.key, out var handler))
        {
            handler.DeleteTempFile();
            Notify(node, NoticeType.UPDATE_ERROR, 0);
            return true;
        }
        Notify(node, NoticeType.UPDATING, length);
        return false;
    }

    void Fail(Node node)
    {
        switch (node.type)
        {
            case Type.DOWNLOAD_ONLY:
                if (!_rangeDownloadNodes.TryGetValue(node.key, out var range))
                {
                    node.loader.Dispose();
                    return;
                }
                // The memory already began with the held bytes, so this replaces them instead of
                // adding: 300 held and 200 appended give 500.
                range.Keep(node.memory!.ToArray());
                // A request can fail after its last byte has arrived, so 500 bytes of an expected
                // 500 count as success.
                if (range.CheckDownloadComplete())
                    FinishMemory(node);
                else
                    Notify(node, NoticeType.UPDATE_ERROR, range.writeOffset);
                break;
            case Type.DOWNLOAD_AND_WRITE:
                var kept = 0;
                if (_downloadHanders.TryGetValue(node.key, out var handler))
                    if (node.loader.Status == 206)
                    {
                        kept = (int)handler.DownedLength;
                    }
                    else
                    {
                        handler.DeleteTempFile();
                        _downloadHanders.Remove(node.key);
                    }
                Notify(node, NoticeType.UPDATE_ERROR, kept);
                break;
            default:
                Notify(node, NoticeType.UPDATE_ERROR, (int)node.loader.Received);
                break;
        }
    }

    void Finish(Node node)
    {
        switch (node.type)
        {
            case Type.DOWNLOAD_ONLY:
                FinishMemory(node);
                break;
            case Type.DOWNLOAD_AND_WRITE:
                _downloadHanders.Remove(node.key, out var handler);
                var length = (int)(handler?.DownedLength ?? 0);
                if (IsIntact(node))
                {
                    Notify(node, NoticeType.UPDATE_OK, length);
                    break;
                }
                Log.Error($"DownloadManager(Done): {node.url} md5 error");
                Utility.SafeDeleteFile(node.fileUrl);
                Notify(node, NoticeType.UPDATE_ERROR, length);
                break;
            case Type.RES_EXTRACT:
                var bytes = node.loader.Bytes;
                var isWritten = Utility.SafeWriteAllBytes(node.fileUrl, bytes);
                Notify(node, isWritten ? NoticeType.UPDATE_OK : NoticeType.UPDATE_ERROR, bytes.Length, bytes);
                break;
        }
    }

    void FinishMemory(Node node)
    {
        // Must come before the callback, because AddDownloadOnly uses TryAdd and would otherwise
        // reuse the old entry for a new download under this key.
        _rangeDownloadNodes.Remove(node.key);
        var bytes = node.memory!.ToArray();
        Notify(node, NoticeType.UPDATE_OK, bytes.Length, bytes);
    }

    static bool IsIntact(Node node)
    {
        try
        {
            return node.md5 == "" || ResUtility.md5file(node.fileUrl) == node.md5;
        }
        catch (IOException)
        {
            return false; // deleted in the meantime
        }
    }

    static void Notify(Node node, NoticeType type, int currentBytes, byte[]? bytes = null)
    {
        // A final notice releases the request before the callback runs, so callers read Status,
        // Received or Bytes beforehand.
        if (type != NoticeType.UPDATING)
            node.loader.Dispose();
        try
        {
            node.calllback?.Invoke(new NoticeData(type, node.parameter, currentBytes, bytes));
        }
        catch (Exception exception)
        {
            // If this escaped, Pump would stop before removing the ended node and would poll it
            // again.
            LogHandler.Instance.AddException(exception);
        }
    }
}

namespace Mirevo.Client.Assets;

/// <summary>
/// Downloads into a partial file next to the target, and replaces the target when complete. The partial file of an interrupted
/// download is kept for the next attempt.
/// </summary>
public class _DownloadHandler : IWebReceiver
{
    // Buffer sizes in bytes: what can arrive between two frames.
    public const int BF_200K = 200 << 10;
    public const int BF_400K = 400 << 10;
    public const int BF_1M = 1 << 20;
    public const int BF_2M = 2 << 20;

    const string PartialSuffix = ".tempac";
    const string NumberSuffix = ".num";
    const string AddressFile = "url";

    readonly string _savePath;
    readonly bool _isNumbered;
    string _tmpFilePath;
    FileStream? _fs;

    /// <summary>Always continues.</summary>
    public _DownloadHandler(string filePath) : this(filePath, BF_200K) => Open(_savePath + PartialSuffix, continues: true);

    /// <summary>Numbers its partial files, so that a new download doesn't collide with one that is still in use.</summary>
    /// <param name="bBreakpint">Resumes the last download.</param>
    public _DownloadHandler(string sPath, int bufferSize, bool bBreakpint) : this(sPath, bufferSize)
    {
        _isNumbered = true;
        _ = int.TryParse(Utility.SafeReadAllText(_savePath + NumberSuffix), out var number);
        if (!bBreakpint)
        {
            Utility.SafeDeleteFile(Numbered(number));
            number = number >= int.MaxValue - 1 ? 0 : number + 1;
            Utility.SafeWriteAllText(_savePath + NumberSuffix, $"{number}");
        }
        Open(Numbered(number), bBreakpint);
    }

    /// <summary>Resumes a file only if it came from the same address, which is stored next to it.</summary>
    public _DownloadHandler(string url, string filePath) : this(filePath, BF_200K)
    {
        var address = $"{DirectoryPath}/{AddressFile}";
        var continues = Utility.SafeReadAllText(address)?.Trim() == url;
        if (!continues)
            Utility.SafeWriteAllText(address, url);
        Open(_savePath + PartialSuffix, continues);
    }

    _DownloadHandler(string path, int room)
    {
        _savePath = path.Replace('\\', '/');
        _tmpFilePath = "";
        Room = room;
        Utility.EnsureParentFolder(_savePath);
    }

    event Action<ulong>? _eventTotalLength;
    event Action<float>? _eventProgress;
    event Action<string>? _eventComplete;

    /// <summary>Total size, if the server sends it.</summary>
    public ulong ContentLength { get; private set; }

    /// <summary>Bytes in the partial file.</summary>
    public ulong DownedLength { get; private set; }

    public string FileName => _savePath[(_savePath.LastIndexOf('/') + 1)..];

    public string FileNameTemp => FileName + PartialSuffix;

    public string DirectoryPath => _savePath.LastIndexOf('/') is >= 0 and var slash ? _savePath[..slash] : "";

    public long Kept => (long)DownedLength;

    public int Room { get; }

    /// <summary>Called with the total size.</summary>
    public void RegisteReceiveTotalLengthBack(Action<ulong>? back) => _eventTotalLength += back;

    /// <summary>Called with the progress, from 0 to 1.</summary>
    public void RegisteProgressBack(Action<float>? back) => _eventProgress += back;

    /// <summary>Called with the path of the complete file.</summary>
    public void RegisteCompleteBack(Action<string>? back) => _eventComplete += back;

    public void Begin(bool continues, long length)
    {
        if (!continues)
        {
            _fs?.SetLength(0);
            DownedLength = 0;
        }
        ContentLength = DownedLength + (ulong)Math.Max(0, length);
        _eventTotalLength?.Invoke(ContentLength);
    }

    public bool Take(ReadOnlySpan<byte> piece)
    {
        if (_fs == null)
            return false;
        _fs.Write(piece);
        DownedLength += (ulong)piece.Length;
        if (ContentLength != 0)
            _eventProgress?.Invoke(DownedLength / (float)ContentLength);
        return true;
    }

    public void End()
    {
        _fs?.Flush(flushToDisk: true); // before it replaces the old file
        OnDispose();
        if (File.Exists(_tmpFilePath))
            File.Move(_tmpFilePath, _savePath, overwrite: true);
        else
            Log.Error("生成文件失败=>下载的文件不存在！");
        ForgetNumber();
        _eventComplete?.Invoke(_savePath);
    }

    /// <summary>Closes the partial file but keeps it.</summary>
    public void OnDispose()
    {
        _fs?.Dispose();
        _fs = null;
    }

    /// <summary>Deletes the partial file.</summary>
    public void DeleteTempFile()
    {
        OnDispose();
        Utility.SafeDeleteFile(_tmpFilePath);
        ForgetNumber();
    }

    void ForgetNumber()
    {
        if (_isNumbered)
            Utility.SafeDeleteFile(_savePath + NumberSuffix);
    }

    string Numbered(int number) => $"{_savePath}{PartialSuffix}.{number}";

    void Open(string path, bool continues)
    {
        _tmpFilePath = path;
        _fs = new FileStream(path, continues ? FileMode.OpenOrCreate : FileMode.Create, FileAccess.Write,
            FileShare.ReadWrite | FileShare.Delete);
        DownedLength = (ulong)_fs.Seek(0, SeekOrigin.End);
    }
}

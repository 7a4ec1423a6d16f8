namespace Mirevo.Engine;

/// <summary>
/// A file that follows what the program remembers. Whoever changes something says so; the file is then written beside the game: whole,
/// at most once a frame, and only after the last writing has ended. Main thread only.
/// </summary>
/// <param name="content">Asked for on the main thread, at the end of a frame with changes.</param>
public sealed class KeptFile(string path, Func<byte[]> content)
{
    /// <summary>Those with changes that don't lie on the disk yet.</summary>
    static readonly List<KeptFile> _unfinished = [];

    Task _writing = Task.CompletedTask;
    bool _isChanged, _hasFailed;

    static KeptFile() => Frame.On(FrameStep.Cleaning, WriteChanged);

    public void Change()
    {
        _isChanged = true;
        if (!_unfinished.Contains(this))
            _unfinished.Add(this);
    }

    /// <summary>Waits until all changes lie on the disk. What could not be written is tried once more.</summary>
    public void Finish()
    {
        _writing.Wait();
        if (_isChanged || _hasFailed)
        {
            Begin();
            _writing.Wait();
        }
        _unfinished.Remove(this);
    }

    /// <summary>Before the program ends.</summary>
    public static void FinishAll()
    {
        while (_unfinished is [var file, ..])
            file.Finish();
    }

    static void WriteChanged()
    {
        for (var i = _unfinished.Count - 1; i >= 0; i--)
        {
            var file = _unfinished[i];
            if (!file._writing.IsCompleted)
                continue;
            if (file._isChanged)
                file.Begin();
            else if (!file._hasFailed)
                _unfinished.RemoveAt(i);
        }
    }

    void Begin()
    {
        var bytes = content();
        _isChanged = false;
        _writing = Task.Run(() => Write(bytes));
    }

    void Write(byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            WholeFile.Write(path, stream => stream.Write(bytes));
            _hasFailed = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            if (!_hasFailed)
                Log.Error($"{path} can't be written: {fault.Message} Each change tries again.");
            _hasFailed = true;
        }
    }
}

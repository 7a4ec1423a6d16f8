namespace Mirevo.Desktop;

/// <summary>
/// A log file. Never throws, because a full disk must not stop the game, and an error while logging must not cause
/// another. Repeated lines are counted instead of written.
/// </summary>
sealed class TextLog(string path)
{
    const long LongestFile = 4 << 20;

    readonly Lock _gate = new();
    string _last = "";
    int _repeats;

    public string Path => path;

    /// <summary>Can be called from any thread.</summary>
    public void Write(string text)
    {
        lock (_gate)
        {
            if (text == _last)
            {
                _repeats++;
                return;
            }
            CloseRepeats();
            _last = text;
            Append($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {text}");
        }
    }

    /// <summary>Call when the program exits.</summary>
    public void Close()
    {
        lock (_gate)
            CloseRepeats();
    }

    void CloseRepeats()
    {
        if (_repeats > 0)
            Append($"                    … and {_repeats} times more");
        _repeats = 0;
    }

    void Append(string line)
    {
        try
        {
            var file = new FileInfo(path);
            if (!file.Exists)
                file.Directory!.Create();
            else if (file.Length > LongestFile)
                File.Move(path, path + ".old", overwrite: true);
            File.AppendAllText(path, line + Environment.NewLine);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Nowhere left to report it.
        }
    }
}

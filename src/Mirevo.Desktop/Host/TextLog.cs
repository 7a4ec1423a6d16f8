namespace Mirevo.Desktop;

/// <summary>
/// A log file. Never throws, because a full disk must not stop the game, and an error while logging must not cause
/// another. Repeated lines are counted instead of written.
/// </summary>
sealed class TextLog(string path)
{
    const long LongestFile = 4 << 20;

    readonly Lock gate = new();
    string last = "";
    int repeats;

    /// <summary>Can be called from any thread.</summary>
    public void Write(string text)
    {
        lock (gate)
        {
            if (text == last)
            {
                repeats++;
                return;
            }
            CloseRepeats();
            last = text;
            Append($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {text}");
        }
    }

    /// <summary>Call when the program exits.</summary>
    public void Close()
    {
        lock (gate)
            CloseRepeats();
    }

    void CloseRepeats()
    {
        if (repeats > 0)
            Append($"                    … and {repeats} times more");
        repeats = 0;
    }

    void Append(string line)
    {
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: > LongestFile })
                File.Move(path, path + ".old", overwrite: true);
            File.AppendAllText(path, line + Environment.NewLine);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Nowhere left to report it.
        }
    }
}

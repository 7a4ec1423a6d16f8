namespace Mirevo.Desktop;

/// <summary>
/// A text file of the program's own. It never fails: a full disk must not stop the game, nor may an error in the log of errors call
/// itself. Lines that repeat are counted.
/// </summary>
sealed class TextLog(string path)
{
    const long LongestFile = 4 << 20;

    readonly Lock gate = new();
    string last = "";
    int repeats;

    /// <summary>Any thread may write.</summary>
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

    /// <summary>At the end of the program.</summary>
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
            // There is nobody left to tell.
        }
    }
}

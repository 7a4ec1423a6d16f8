namespace Mirevo.LocalServer.Battles;

/// <summary>
/// Everything that has come into a match from outside, written as it comes. Played again from the same opening, the match takes the same
/// course. Belongs to the thread of its match.
/// </summary>
/// <param name="past">What was in the file already.</param>
sealed class MatchJournal(FileStream file, IReadOnlyList<MatchEntry> past, Action<string> log) : IDisposable
{
    /// <summary>Several times what eight people could send in the longest match.</summary>
    const long MostBytes = 100 << 20;

    bool _isBroken;

    public IReadOnlyList<MatchEntry> Past => past;

    public void Add(MatchEntry entry)
    {
        if (_isBroken)
            return;
        try
        {
            if (file.Position > MostBytes)
                throw new IOException("it has become too long");
            RecordFile.Write(file, entry);
            file.Flush();
        }
        catch (IOException error)
        {
            _isBroken = true;
            log($"{file.Name} can't be written ({error.Message}). The match goes on, but it would be lost if the server ended now.");
        }
    }

    public void Dispose()
    {
        _isBroken = true;
        try { file.Dispose(); }
        catch (IOException) { } // the rest of it found no space either
    }
}

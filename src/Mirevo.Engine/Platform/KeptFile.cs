namespace Mirevo.Engine;

/// <summary>
/// A file that follows what the program remembers. Whoever changes something says so; the file is then written beside the game: whole,
/// at most once a frame, and only after the last writing has ended. Main thread only.
/// </summary>
/// <param name="content">Asked for on the main thread, at the end of a frame with changes.</param>
public sealed class KeptFile(string path, Func<byte[]> content)
{
    /// <summary>Those with changes that don't lie on the disk yet.</summary>
    static readonly List<KeptFile> unfinished = [];

    Task writing = Task.CompletedTask;
    bool isChanged, hasFailed;

    static KeptFile() => Frame.On(FrameStep.Cleaning, WriteChanged);

    public void Change()
    {
        isChanged = true;
        if (!unfinished.Contains(this))
            unfinished.Add(this);
    }

    /// <summary>Waits until all changes lie on the disk. What could not be written is tried once more.</summary>
    public void Finish()
    {
        writing.Wait();
        if (isChanged || hasFailed)
        {
            Begin();
            writing.Wait();
        }
        unfinished.Remove(this);
    }

    /// <summary>Before the program ends.</summary>
    public static void FinishAll()
    {
        while (unfinished is [var file, ..])
            file.Finish();
    }

    static void WriteChanged()
    {
        for (var i = unfinished.Count - 1; i >= 0; i--)
        {
            var file = unfinished[i];
            if (!file.writing.IsCompleted)
                continue;
            if (file.isChanged)
                file.Begin();
            else if (!file.hasFailed)
                unfinished.RemoveAt(i);
        }
    }

    void Begin()
    {
        var bytes = content();
        isChanged = false;
        writing = Task.Run(() => Write(bytes));
    }

    void Write(byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            WholeFile.Write(path, stream => stream.Write(bytes));
            hasFailed = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed)
                Log.Error($"{path} can't be written: {fault.Message} Each change tries again.");
            hasFailed = true;
        }
    }
}

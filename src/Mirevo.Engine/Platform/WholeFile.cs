using System.Text;

namespace Mirevo.Engine;

/// <summary>Writes files that are there completely or not at all, whatever happens meanwhile.</summary>
public static class WholeFile
{
    const string UnfinishedSuffix = ".unfinished";

    /// <summary>Virus scanners and backups hold a file for moments only.</summary>
    const int MostTries = 10, PauseMilliseconds = 20;

    /// <summary>Replaces the file only when its new content lies on the disk.</summary>
    public static void Write(string path, Action<Stream> write)
    {
        var unfinished = path + UnfinishedSuffix;
        // Fails while another thread writes the same file.
        var stream = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None);
        try
        {
            using (stream)
            {
                write(stream);
                stream.Flush(flushToDisk: true);
            }
            Patiently(() => File.Move(unfinished, path, overwrite: true));
        }
        catch
        {
            File.Delete(unfinished);
            throw;
        }
    }

    /// <summary>Tries again for a moment while another program holds the file.</summary>
    internal static void Patiently(Action action)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                action();
                return;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException
                && tries < MostTries) { Thread.Sleep(PauseMilliseconds); }
        }
    }

    /// <inheritdoc cref="Write(string, Action{Stream})"/>
    public static void Write(string path, string text) => Write(path, stream => stream.Write(Encoding.UTF8.GetBytes(text)));

    public static void Copy(string from, string to)
    {
        using var source = File.OpenRead(from);
        Write(to, source.CopyTo);
    }
}

namespace Mirevo.ContentBuilder;

/// <summary>
/// Results that are dear to make, by key: pictures, sounds, music. All checkouts of a user share it, so a new one builds fast.
/// Deleting the folder costs time and nothing else.
/// </summary>
public sealed class Store(string folder)
{
    const int DaysToKeep = 30;

    public static string DefaultFolder
        => Environment.GetEnvironmentVariable("MIREVO_CONTENT_STORE") is { Length: > 0 } chosen
            ? chosen
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.Create), "mirevo-content");

    public byte[] Get(string key, Func<byte[]> make)
    {
        var path = Path.Combine(folder, key[..2], key);
        if (File.Exists(path))
        {
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            return File.ReadAllBytes(path);
        }
        var bytes = make();
        WriteWhole(path, bytes);
        return bytes;
    }

    /// <summary>Removes what no build has asked for in a month.</summary>
    public void Clean()
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            if (File.GetLastWriteTimeUtc(file) < DateTime.UtcNow.AddDays(-DaysToKeep))
                File.Delete(file);
    }

    /// <summary>Readers see the old file or the new one, never a part.</summary>
    public static void WriteWhole(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var draft = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}.tmp";
        File.WriteAllBytes(draft, bytes);
        File.Move(draft, path, overwrite: true);
    }
}

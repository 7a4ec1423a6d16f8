namespace Mirevo.Desktop;

/// <summary>Two programs must not write the same files. The system gives the lock back even after a crash.</summary>
sealed class InstanceLock : IDisposable
{
    readonly FileStream file;

    InstanceLock(FileStream file) => this.file = file;

    /// <returns>Null while another program holds the folder.</returns>
    /// <exception cref="FormatException">Nothing can be written there. With a sentence for the player.</exception>
    public static InstanceLock? Take(HostFolders folders)
    {
        try
        {
            Directory.CreateDirectory(folders.Client);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new FormatException($"The game cannot keep its files in {folders.Root}: {fault.Message}");
        }
        try
        {
            return new(new FileStream(Path.Combine(folders.Root, "instance.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException)
        {
            return null;
        }
    }

    public void Dispose() => file.Dispose();
}

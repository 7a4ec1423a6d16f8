namespace Mirevo.Desktop;

/// <summary>Two programs must not write the same files. The system gives the lock back even after a crash.</summary>
sealed class InstanceLock : IDisposable
{
    readonly FileStream file;

    InstanceLock(FileStream file) => this.file = file;

    /// <returns>Null while another program holds the folder.</returns>
    public static InstanceLock? Take(HostFolders folders)
    {
        Directory.CreateDirectory(folders.Root);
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

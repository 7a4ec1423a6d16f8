namespace Mirevo.Desktop;

/// <summary>Prevents two programs from using the same folder. The system releases the lock even after a crash.</summary>
sealed class InstanceLock : IDisposable
{
    readonly FileStream _file;

    InstanceLock(FileStream file) => _file = file;

    /// <returns>Null if another program is using the folder.</returns>
    /// <exception cref="FormatException">The folder isn't writable. The message is meant for the player.</exception>
    public static InstanceLock? Take(HostFolders folders)
    {
        try
        {
            Directory.CreateDirectory(folders.Client);
            return new(new FileStream(Path.Combine(folders.Root, "instance.lock"), FileMode.OpenOrCreate,
                FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException fault) when (IsTaken(fault))
        {
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new FormatException($"The game can't write to {folders.Root}. Choose another folder with --data. {fault.Message}");
        }
    }

    public void Dispose() => _file.Dispose();

    /// <summary>Windows calls it a sharing violation; on Linux and macOS, waiting for the lock would block.</summary>
    static bool IsTaken(IOException fault) => (fault.HResult & 0xFFFF) is 32 or 11 or 35;
}

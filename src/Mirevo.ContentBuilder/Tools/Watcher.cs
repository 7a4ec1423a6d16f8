namespace Mirevo.ContentBuilder;

/// <summary>Builds again whenever a source changes, until it is stopped.</summary>
static class Watcher
{
    /// <summary>Editors write a file in several steps.</summary>
    static readonly TimeSpan _quiet = TimeSpan.FromMilliseconds(150);

    public static void Run(string folder, Action build)
    {
        using var changed = new AutoResetEvent(true);
        using var watcher = new FileSystemWatcher(folder) { IncludeSubdirectories = true, EnableRaisingEvents = true };
        FileSystemEventHandler note = (_, _) => changed.Set();
        watcher.Changed += note;
        watcher.Created += note;
        watcher.Deleted += note;
        watcher.Renamed += (_, _) => changed.Set();
        while (true)
        {
            changed.WaitOne();
            while (changed.WaitOne(_quiet))
            {
            }
            build();
        }
    }
}

/*
 * Keeps each named state as a sealed file in one folder, with the copy before it beside it. Reads
 * and writes both go through the SaveWriter, so a state that is still queued is already seen here.
 * Load and the two Peeks walk the same lazy list of copies, newest first, and only Load moves a
 * damaged file.
 */
namespace Mirevo.LocalServer.Accounts;

/// <summary>One file for each state, and the one before it.</summary>
sealed class FileStore(string folder, SaveWriter writer) : IStateStore
{
    const string Suffix = ".save";

    /// <summary>
    /// The suffix leaves out copies such as "a.save.before" and "a.save.broken1".
    /// </summary>
    public IReadOnlyList<string> Names =>
        [.. writer.FilesIn(folder).Where(path => path.EndsWith(Suffix, StringComparison.Ordinal))
            .Select(path => Path.GetFileNameWithoutExtension(path))];

    public static string CopyOf(string path) => path + ".before";

    public Loaded<T> Load<T>(string name, Predicate<T> isWhole) where T : class, IMessage<T>, new()
    {
        string? aside = null;
        foreach (var (path, state) in Copies(name, isWhole))
        {
            if (state != null)
                return new(state, aside);
            // Moved away because the next write would otherwise turn the damaged file into the
            // ".before" copy, over the good one. Only the first damaged copy is moved.
            aside ??= SetAside(path);
        }
        return new(null, aside);
    }

    public T? Peek<T>(string name, Predicate<T> isWhole) where T : class, IMessage<T>, new() =>
        Copies(name, isWhole).Select(copy => copy.State).FirstOrDefault(state => state != null);

    public T? PeekNewest<T>(string name, Predicate<T> isWhole) where T : class, IMessage<T>, new() =>
        Copies(name, isWhole).FirstOrDefault().State;

    /// <summary>
    /// Only queued here; it goes to disk after the writer's Commit.
    /// </summary>
    public void Save(string name, byte[] state) => writer.Write(PathOf(name), SaveSeal.Close(state));

    public void Delete(string name)
    {
        // Both have to go, or Load would bring back the older copy.
        writer.Write(PathOf(name), null);
        writer.Write(CopyOf(PathOf(name)), null);
    }

    /// <summary>
    /// Shares the writer, so changes in several folders can be committed together.
    /// </summary>
    public IStateStore Folder(string name) => new FileStore(Path.Combine(folder, name), writer);

    /// <summary>The newest first; those that can't be read are null.</summary>
    IEnumerable<(string Path, T? State)> Copies<T>(string name, Predicate<T> isWhole) where T : class, IMessage<T>, new() =>
        from path in new[] { PathOf(name), CopyOf(PathOf(name)) }
        let file = writer.Read(path)
        where file != null
        select (path, Read(file, isWhole));

    static T? Read<T>(byte[] file, Predicate<T> isWhole) where T : class, IMessage<T>, new()
    {
        if (!SaveSeal.TryOpen(file, out var message))
            return null;
        try
        {
            var state = new T();
            state.MergeFrom(message);
            // A message can parse well and still lack parts, so the caller's check decides too.
            return isWhole(state) ? state : null;
        }
        catch (InvalidProtocolBufferException)
        {
            return null;
        }
    }

    static string SetAside(string path)
    {
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.broken{number}").First(name => !File.Exists(name));
        try
        {
            File.Move(path, aside);
            return aside;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return path; // where nothing can be moved, nothing is overwritten either
        }
    }

    // Account names are checked at login: letters, digits, '-' and '_'.
    string PathOf(string name) => Path.Combine(folder, name + Suffix);
}

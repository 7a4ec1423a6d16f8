namespace Mirevo.LocalServer.Accounts;

/// <summary>One file per account, replaced as a whole, so that a crash leaves the old or the new one.</summary>
sealed class FileStore(string folder) : IStateStore
{
    public byte[]? Load(string account)
    {
        var path = PathOf(account);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }

    public void Save(string account, byte[] state)
    {
        Directory.CreateDirectory(folder);
        var path = PathOf(account);
        var fresh = path + ".new";
        using (var file = File.Create(fresh))
        {
            file.Write(state);
            file.Flush(flushToDisk: true);
        }
        File.Move(fresh, path, overwrite: true);
    }

    public void Delete(string account) => File.Delete(PathOf(account));

    public string SetAside(string account)
    {
        var path = PathOf(account);
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.broken{number}").First(name => !File.Exists(name));
        File.Move(path, aside);
        return aside;
    }

    public IStateStore Folder(string name) => new FileStore(Path.Combine(folder, name));

    // Account names are checked at login: letters, digits, '-' and '_'.
    string PathOf(string account) => Path.Combine(folder, account + ".save");
}

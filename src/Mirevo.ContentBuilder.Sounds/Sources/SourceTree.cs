namespace Mirevo.ContentBuilder;

/// <summary>Everything below the content folder, in the same order on every machine.</summary>
public sealed class SourceTree
{
    readonly SortedDictionary<string, SourceFile> _files = new(StringComparer.Ordinal);

    public SourceTree(IEnumerable<SourceFile> sources)
    {
        foreach (var source in sources)
            _files.Add(source.Path, source);
    }

    /// <summary>Without hidden files: editors keep locks and half-written copies in them.</summary>
    public static SourceTree Read(string folder)
        => new(Directory.EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = false })
            .AsParallel()
            .Select(file => new SourceFile(Path.GetRelativePath(folder, file).Replace('\\', '/'), File.ReadAllBytes(file))).ToArray());

    public SourceFile? Find(string path) => _files.GetValueOrDefault(path);

    /// <summary>All files below a folder whose names end so.</summary>
    public IEnumerable<SourceFile> Under(string folder, string ending = "")
        => _files.Values.Where(file => file.Path.StartsWith(folder + "/", StringComparison.Ordinal)
            && file.Path.EndsWith(ending, StringComparison.Ordinal));

    /// <summary>Names of the folders directly below one.</summary>
    public IEnumerable<string> FoldersIn(string folder)
        => Under(folder).Select(file => file.Path[(folder.Length + 1)..]).Where(rest => rest.Contains('/'))
            .Select(rest => rest[..rest.IndexOf('/')]).Distinct();

    /// <summary>As messages name a source: from the root of the repository.</summary>
    public static string Shown(string path) => "content/" + path;
}

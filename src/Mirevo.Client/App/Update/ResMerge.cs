namespace Mirevo.Client.App;

/// <summary>
/// Merges files into the installed resources one by one, then the list, and finally deletes the download. If interrupted at any point, the
/// download is still complete and the merge can be repeated.
/// </summary>
sealed class ResMerge
{
    readonly string _source;
    readonly string[] _sourceLines;
    readonly Dictionary<string, string> _lineOf = [];

    ResMerge(string source, string[] lines)
    {
        (_source, _sourceLines) = (source, lines);
        foreach (var line in lines)
            if (line.Split('|') is { Length: ResUpdateMgr.FileListSplitLength } fields && !_lineOf.TryAdd(fields[0], line))
                Log.Error($"Fatal Error ResCombine key ={fields[0]}  >>>>>> is exist");
        Files = [.. NamesIn(source)];
    }

    /// <summary>Names of the files to merge, as in the list.</summary>
    public string[] Files { get; }

    static string Target => ResUtility.LocalizedDataPath;

    /// <returns>Null if there is nothing to merge.</returns>
    public static ResMerge? Begin(CombineType type)
    {
        var source = type == CombineType.Cach ? ResUtility.ResDownloadTmpDataPath : ResUtility.LocalizelAppContentPath();
        Log.Info($"准备目录合并source:{source}; target:{Target}");
        if (!File.Exists(source + ResUtility.FilesName))
        {
            Log.Info("无需合并 - 缓存目录无资源");
            return null;
        }
        var merge = new ResMerge(source, File.ReadAllLines(source + ResUtility.FilesName));
        if (merge._sourceLines.Length == 0 || merge._lineOf.Count > 0)
            return merge;
        Log.Error("临时目录Files文件格式错误，请检查");
        return null;
    }

    /// <summary>All files of a download, by their names in its list.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(folder, path).Replace('\\', '/'))
            .Where(name => !name.EndsWith(".meta", StringComparison.Ordinal) && !IsList(name))
            .Order(StringComparer.Ordinal);

    /// <summary>The list marks a folder as complete, so no other file may have its name.</summary>
    public static bool IsList(string name) => Path.GetFileName(name).Equals(ResUtility.FilesName, StringComparison.OrdinalIgnoreCase);

    /// <summary>Replaces the installed file in one step.</summary>
    public void Copy(string name)
    {
        Utility.EnsureParentFolder(Target + name);
        WholeFile.Copy(_source + name, Target + name);
    }

    /// <summary>Updates the list of installed files from the download's list, or copies that if there is none.</summary>
    /// <exception cref="IOException">The list can't be written.</exception>
    public void Finish()
    {
        var list = Target + ResUtility.FilesName;
        var lines = File.Exists(list) ? File.ReadAllLines(list).Where(IsEntry).ToList() : [.. _lineOf.Values];
        var places = new Dictionary<string, int>();
        for (var i = 0; i < lines.Count; i++)
            places.TryAdd(NameOf(lines[i]), i);
        foreach (var name in Files)
            if (!_lineOf.TryGetValue(name, out var line))
                continue;
            else if (places.TryGetValue(name, out var place))
                lines[place] = line;
            else
                lines.Add(line);
        if (!Utility.SafeWriteAllLines(list, lines))
            throw new IOException("Can't write the list of installed resources. Check free space and permissions.");
        Log.Info($"缓存文件移动结束, 一共移动了: {Files.Length}个文件，当前files文件数量:{lines.Count}");
    }

    public static void DeleteDownload()
    {
        Log.Info("删除临时目录.....");
        Utility.DeleteFolder(ResUtility.ResDownloadTmpDataPath);
    }

    public static bool IsEntry(string line) => line.Split('|').Length == ResUpdateMgr.FileListSplitLength;

    static string NameOf(string line) => line[..line.IndexOf('|')];
}

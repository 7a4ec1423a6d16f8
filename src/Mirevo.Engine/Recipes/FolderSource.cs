namespace Mirevo.Engine;

/// <summary>Files as they lie on disk.</summary>
public sealed class FolderSource(string root) : IFileSource
{
    public Stream? Open(string path)
    {
        var file = Path.Combine(root, path);
        return File.Exists(file) ? File.OpenRead(file) : null;
    }

    public IEnumerable<string> List(string folder, string ending)
    {
        var place = new DirectoryInfo(Path.Combine(root, folder));
        return place.Exists ? place.GetFiles("*" + ending).Select(file => $"{folder}/{file.Name}").Order(StringComparer.Ordinal) : [];
    }
}

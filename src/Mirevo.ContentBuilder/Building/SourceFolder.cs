using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>Lets the engine's readers of recipes read sources. What they object to becomes a fault like all others.</summary>
sealed class SourceFolder(SourceTree sources, string root) : IFileSource
{
    public Stream? Open(string path) => sources.Find(root + path) is { } file ? new MemoryStream(file.Bytes, writable: false) : null;

    public IEnumerable<string> List(string folder, string ending)
        => sources.Under(root + folder, ending).Where(file => file.Folder == root + folder).Select(file => file.Path[root.Length..]);

    public T Read<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (RecipeException exception)
        {
            throw new SourceException(new SourceFault(SourceTree.Shown(root + exception.File), exception.Line, "MC601", exception.Text));
        }
    }
}

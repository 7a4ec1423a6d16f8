using System.Text;

namespace Mirevo.Engine.Tests;

/// <summary>Recipes written in a test.</summary>
sealed class TextSource(params (string Path, string Text)[] files) : IFileSource
{
    public Stream? Open(string path)
    {
        foreach (var (name, text) in files)
            if (name == path)
                return new MemoryStream(Encoding.UTF8.GetBytes(text));
        return null;
    }

    public IEnumerable<string> List(string folder, string ending)
        => files.Select(file => file.Path).Where(path => path.StartsWith(folder + "/") && path.EndsWith(ending));
}

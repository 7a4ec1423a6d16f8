using System.Security.Cryptography;
using System.Text;

namespace Mirevo.ContentBuilder;

/// <summary>A file below the content folder, read once.</summary>
public sealed class SourceFile(string path, byte[] bytes)
{
    string? _text;

    /// <summary>Relative to the content folder, with slashes: "texts/English/Mall.txt".</summary>
    public string Path => path;

    public string Name => System.IO.Path.GetFileNameWithoutExtension(path);
    public string Folder => path[..Math.Max(0, path.LastIndexOf('/'))];
    public byte[] Bytes => bytes;
    public string Text => _text ??= Encoding.UTF8.GetString(bytes);
    public string Digest { get; } = Convert.ToHexString(SHA256.HashData(bytes));

    /// <summary>Lines with something in them; "//" at the beginning makes a comment.</summary>
    public IEnumerable<SourceLine> Lines()
    {
        var number = 0;
        foreach (var line in Text.Split('\n'))
        {
            number++;
            var content = line.Trim();
            if (content.Length > 0 && !content.StartsWith("//", StringComparison.Ordinal))
                yield return new SourceLine(this, number, content);
        }
    }

    /// <summary>Number of the first line that holds a text; 1 when none does.</summary>
    public int LineOf(string part) => 1 + Text.AsSpan(0, Math.Max(0, Text.IndexOf(part, StringComparison.Ordinal))).Count('\n');

    public SourceException Fault(int line, string code, string text) => new(new SourceFault(SourceTree.Shown(path), line, code, text));
}

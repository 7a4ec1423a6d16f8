using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>Files that the game reads before it knows any bundle. Their paths are their names.</summary>
sealed class BuiltInStep : IContentStep
{
    const string Folder = "builtin/";

    public void Plan(Build build)
    {
        foreach (var file in build.Sources.Under(Folder.TrimEnd('/')))
        {
            var (name, key) = (file.Path[Folder.Length..file.Path.LastIndexOf('.')], Key.Of("built in file 1", [file]));
            if (file.Path.EndsWith(".svg", StringComparison.Ordinal)) build.Package.AddBuiltIn(name, "texture", key, () => Paint(file));
            else build.Package.AddBuiltIn(name, "text", key, () => file.Bytes);
        }
    }

    static byte[] Paint(SourceFile file)
    {
        using var drawing = new Drawing(file);
        using var bitmap = drawing.Paint(drawing.Size);
        return Picture.From(bitmap).ToPng();
    }
}

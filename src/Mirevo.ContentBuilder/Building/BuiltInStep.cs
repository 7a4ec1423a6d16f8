namespace Mirevo.ContentBuilder;

/// <summary>Files that the game reads before it knows any bundle. Their paths are their names.</summary>
sealed class BuiltInStep : IContentStep
{
    public const string Folder = "builtin";

    public void Plan(Build build)
    {
        foreach (var file in build.Sources.Under(Folder))
        {
            var (name, key) = (file.Path[(Folder.Length + 1)..file.Path.LastIndexOf('.')], Key.Of("built in file 1", [file]));
            if (file.Path.EndsWith(".svg", StringComparison.Ordinal))
                build.Package.AddBuiltIn(name, "texture", key, () => Drawing.PaintPng(file));
            else if (!file.Path.EndsWith(".xml", StringComparison.Ordinal))
                build.Package.AddBuiltIn(name, "text", key, () => file.Bytes);
        }
    }
}

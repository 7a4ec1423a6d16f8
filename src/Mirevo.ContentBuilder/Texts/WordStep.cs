using System.Text;

namespace Mirevo.ContentBuilder;

/// <summary>Plain texts that are not looked up by a key: forbidden words, parts of names, notices.</summary>
sealed class WordStep : IContentStep
{
    public const string Folder = "texts/words";
    const string Names = "RandomName_";
    const int NameLists = 5;

    public void Plan(Build build)
    {
        foreach (var file in build.Sources.Under(Folder, ".txt"))
            build.Faults.Try(() =>
            {
                var text = file.Name.StartsWith(Names, StringComparison.Ordinal) ? ListNames(file) : file.Text;
                build.Package.Add($"Config/restxt/{file.Name}.bin", Key.Of("words 1", text), () => Encoding.UTF8.GetBytes(text));
            });
    }

    /// <summary>The game never draws the last entry of a list, so each ends with one that it has already.</summary>
    static string ListNames(SourceFile file)
    {
        var lines = file.Lines().ToArray();
        if (lines.Length != NameLists)
            throw file.Fault(1, "MC309",
                $"there must be {NameLists} lines: whole names, then what stands first, second, third and last in a joined name");
        return string.Concat(lines.Select(line => $"{line.Text} {line.Text.Split(' ')[0]}\n"));
    }
}

using System.Text;

namespace Mirevo.ContentBuilder;

/// <summary>Texts of each language. English is the first one: the others have the same keys and placeholders.</summary>
sealed class TextStep : IContentStep
{
    const string Folder = "texts";
    const string First = "English";

    public void Plan(Build build)
    {
        foreach (var file in build.Sources.Under(Folder, ".txt").Where(file => file.Folder == Folder))
            build.Texts.Add(file.Name, TextTable.Read(file, build.Faults));
        var english = build.Texts.GetValueOrDefault(First) ?? throw new SourceException(new SourceFault(SourceTree.Shown($"{Folder}/{First}.txt"), 1, "MC301", "the texts are missing"));

        foreach (var (language, texts) in build.Texts)
        {
            if (texts != english) texts.CheckAgainst(english, build.Faults);
            build.Package.Add($"Config/Localization/{language}.bin", Key.Of("texts 1", texts.Lines), () => Scrambler.Apply(Encoding.UTF8.GetBytes(string.Join('\n', texts.Lines))));
        }
    }
}

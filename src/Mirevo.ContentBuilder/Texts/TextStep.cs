using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Texts of each language, one file for each feature. English is the first one: the others have the same keys and placeholders.
/// </summary>
sealed class TextStep : IContentStep
{
    const string Folder = "texts", BattleFolder = "texts/battle";
    const string First = "English";

    public void Plan(Build build)
    {
        foreach (var language in build.Sources.FoldersIn(Folder).Select(name => $"{Folder}/{name}").Except([BattleFolder, WordStep.Folder]))
            build.Texts.Add(language[(Folder.Length + 1)..], TextTable.Read(language, build.Sources.Under(language, ".txt"), build.Faults));
        var english = build.Texts.GetValueOrDefault(First)
            ?? throw new SourceException(new SourceFault(SourceTree.Shown($"{Folder}/{First}"), 1, "MC301", "the texts are missing"));

        foreach (var (language, texts) in build.Texts)
        {
            if (texts != english)
                texts.CheckAgainst(english, build.Faults);
            if (build.Match is { } match)
                build.Faults.Try(() => AddBattleTexts(build, match, language, texts));
            build.Package.Add($"Config/Localization/{language}.bin", Key.Of("texts 1", texts.Lines),
                () => Scrambled.Bytes(string.Join('\n', texts.Lines)));
        }
    }

    static void AddBattleTexts(Build build, MatchSource match, string language, TextTable texts)
    {
        var names = match.Config.Rows.Where(row => row.Text("name").Length > 0).ToDictionary(row => row.Id, row => row.Text("name"));
        if (build.Sources.Find($"{BattleFolder}/{language}.txt") is { } translated)
            foreach (var line in translated.Lines())
            {
                var (id, name) = line.Pair();
                if (!int.TryParse(id, out var number) || !names.ContainsKey(number))
                    throw line.Fault("MC308", $"the battle data has no row {id}");
                names[number] = name;
            }
        foreach (var (key, text) in new NameWriter(match, names, language == "Chinese" ? "、" : ", ").Write()
            .Concat(new DescriptionWriter(match, texts, names).Write()).DistinctBy(text => text.Key).ToArray())
            texts.AddGenerated(key, text);
    }
}

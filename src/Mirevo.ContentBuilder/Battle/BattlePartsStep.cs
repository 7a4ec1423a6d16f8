using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>
/// What players see of a piece lies in many files. The game goes on without any of them, so only the build can tell who has forgotten one.
/// </summary>
sealed class BattlePartsStep : IContentStep
{
    const string First = "English", Portraits = "art/atlas/pieces/names.txt", SkillPictures = "art/atlas/icons/names.txt",
        Shares = "chessshareinfo";

    public void Plan(Build build)
    {
        if (build.Match is not { } match)
            return;
        var content = new MatchContent(match.Config);
        var offered = match.Modes.Values.SelectMany(mode => content.AddMode(mode).Heroes).ToHashSet();
        foreach (var hero in content.Characters.Values.Where(row => row is { Kind: CharacterKind.Hero, Star: 1 }))
            foreach (var missing in MissingOf(hero, build, isOffered: offered.Contains(hero.Id)))
                Report(build, hero.Id, "MC804", missing);
        foreach (var language in build.Texts.Keys.Where(language => language != First))
            foreach (var row in Untranslated(match, build.Sources.Find($"texts/battle/{language}.txt")))
                Report(build, row.Id, "MC805", $"'{row.Text("name")}' has no name in texts/battle/{language}.txt: {row.Id} = …");
    }

    static IEnumerable<string> MissingOf(CharacterRow hero, Build build, bool isOffered)
    {
        var (card, model) = (new PieceId(hero.Id).Card, new PieceId(hero.Id).Model);
        if (!isOffered)
            yield return $"no shop offers it: put {hero.Id} into a \"ChessList\" of \"modes\"";
        if (build.Sources.Find($"art/models/{model}.model") is null)
            yield return $"it has no figure: write art/models/{model}.model";
        foreach (var name in (string[])[$"hero_{card}", $"IconHero_{card}", $"IconHero_{card}_s"])
            if (!build.Sprites.ContainsKey(name))
                yield return $"it has no portrait '{name}': name its drawing in {Portraits}";
        foreach (var name in (string[])[$"skill_{model}", $"skill_{model}_s"])
            if (!build.Sprites.ContainsKey(name))
                yield return $"its skill has no picture '{name}': name a drawing in {SkillPictures}";
        var words = $"IconHero_{card}_s";
        if (build.Tables.GetValueOrDefault(Shares)?.Rows.Any(row => row.Row is Msg.ChessShareData share && share.Name == words) == false)
            yield return $"nothing is said of it when it is shared: add a row '{words}' to tables/{Shares}.json";
    }

    /// <summary>Rows whose name is shown, and would be so in English.</summary>
    static IEnumerable<ConfigSection> Untranslated(MatchSource match, SourceFile? names)
    {
        var known = (names?.Lines() ?? []).Select(line => line.Pair().Key).ToHashSet();
        return match.Config.Rows.Where(row => NameWriter.IsNamed(row) && !known.Contains(row.Name));
    }

    static void Report(Build build, int row, string code, string text) =>
        build.Faults.AddMissing(MatchStep.PlaceOf(build.Sources, $"{row}").Fault(code, text));
}

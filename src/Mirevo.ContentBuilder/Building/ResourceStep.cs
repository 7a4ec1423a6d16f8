using System.Text.RegularExpressions;

namespace Mirevo.ContentBuilder;

/// <summary>The art, sounds and effects that sources name must be in the package, and the game must find them there.</summary>
sealed partial class ResourceStep : IContentStep
{
    const string Figures = "Role/Templates/", Clothes = "RoleExtend/Templates/";

    public void Plan(Build build)
    {
        foreach (var folder in (string[])["tables", "global", "ui"])
            foreach (var line in build.Sources.Under(folder).SelectMany(file => file.Lines()))
                foreach (Match match in ResourceKey().Matches(line.Text))
                    Check(match.Groups["figure"] is { Success: true } figure ? $"{Figures}{figure.Value}_q1"
                        : match.Groups["dress"] is { Success: true } dress ? Clothes + dress.Value
                        : match.Groups["skin"] is { Success: true } skin ? $"{Figures}{skin.Value}:{skin.Value[..4]}"
                        : match.Groups["key"].Value, line);

        foreach (var line in build.Sources.Under("art", ".model").SelectMany(file => file.Lines()))
            if (line.Text.IndexOf("|Sound/", StringComparison.Ordinal) is var bar and > 0)
                Check(line.Text[(bar + 1)..], line);

        foreach (var file in build.Sources.Under("art/scenes", ".scene"))
            Check($"Scene/Templates/{file.Name}", new SourceLine(file, 1, ""));
        foreach (var file in build.Sources.Under("art/models", ".model"))
            Check($"{Figures}{file.Name[..4]}:{file.Name}{(file.Name[0] == 'p' ? "_q1" : "")}", new SourceLine(file, 1, ""));
        foreach (var piece in build.Match?.Config.Rows.Where(row => row.Has("Entity_Name")) ?? [])
            Check(new PieceId(piece.Id).ModelKey, MatchStep.PlaceOf(build.Sources, piece.Name));

        void Check(string key, SourceLine line)
        {
            var found = LoaderKey.Of(key);
            if (!found.Serves(key))
                build.Faults.Add(line.Fault("MC215", $"the game shows '{found.Asset}' in place of '{key}'").Fault);
            else if (!build.Package.Bundles.TryGetValue(found.Bundle, out var bundle)
                || !bundle.Assets.Any(asset => IsOrBegins(found.Asset, asset)))
                build.Faults.AddMissing(line.Fault("MC214", $"nothing makes '{key}'"));
        }
    }

    /// <summary>Some keys are the beginning of several: the game appends "_hit" and the like.</summary>
    static bool IsOrBegins(string name, string asset) =>
        asset.StartsWith(name, StringComparison.OrdinalIgnoreCase) && (asset.Length == name.Length || asset[name.Length] == '_');

    [GeneratedRegex("""
        "(?:(?<key>(?:Sound|Effect|Scene|Role|Chat|UI/Templates)/[^"]+)|(?<figure>[phm]\d{3}\w*:\w+)|(?<dress>dress:\w+)|(?<skin>h\d{5}))"
        """)]
    private static partial Regex ResourceKey();
}

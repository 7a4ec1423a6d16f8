using System.Text;
using Mirevo.Engine;
using SkiaSharp;

namespace Mirevo.ContentBuilder;

/// <summary>Draws the characters of all texts, so that the game shows them at once and on machines without their fonts.</summary>
sealed class GlyphStep : IContentStep
{
    /// <summary>Family and the package of Debian and its relatives that has it.</summary>
    static readonly (string Family, string Package)[] _fonts =
        [("Lato", "fonts-lato"), ("Noto Sans CJK SC", "fonts-noto-cjk"), ("Noto Sans Arabic", "fonts-noto-core")];

    public void Plan(Build build)
    {
        var missing = _fonts
            .Where(font => SKFontManager.Default.MatchFamily(font.Family) is not { } face || face.FamilyName != font.Family).ToArray();
        foreach (var (family, package) in missing)
            build.Faults.Add(new SourceFault("content", 1, "MC901",
                $"the font {family} is not installed, so letters will look different: {Help(family, package)}", IsWarning: true));

        var texts = build.Texts.Values.SelectMany(table => table.Lines)
            .Concat(build.Sources.Under(WordStep.Folder).Select(file => file.Text));
        var characters =
            string.Concat(texts.SelectMany(text => text.EnumerateRunes()).Where(rune => !Rune.IsControl(rune)).Distinct().Order());
        var key = Key.Of("glyphs 4", missing.Select(font => font.Family).Append(characters));
        build.Package.AddBuiltIn("glyphs", "glyphs", key, () => build.Store.Get(key, () => GlyphSheet.Bake(Font.Default, [characters])));
    }

    static string Help(string family, string package) =>
        File.Exists("/etc/debian_version") ? $"install the package {package}" : $"install the font {family}, which is free";
}

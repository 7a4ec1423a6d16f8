using System.Security.Cryptography;

namespace Mirevo.ContentBuilder;

/// <summary>Windows, panels and rows: one bundle for each file, under the key that its path gives. Built in ones have no bundle.</summary>
sealed class TemplateStep(ClassIndex classes) : IContentStep
{
    const string Suffix = ".xml";

    /// <summary>Windows and what belongs to them; cameras, signs of the scene and places for pictures.</summary>
    static readonly string[] _folders = ["ui/Templates", "common/Templates", "scene/Templates"];

    /// <summary>Here a bundle has the name of the folder.</summary>
    const string SceneAssets = "scene/Assets";

    public void Plan(Build build)
    {
        var parts = new TemplateParts(
            new Theme(build.Sources.Find("ui/theme.xml")),
            new WidgetSet(build.Sources.Under("ui", Suffix).Where(file => file.Path.StartsWith("ui/widgets", StringComparison.Ordinal))),
            classes, new AssetStandIns(build.Sprites, build.Graphs), build.Texts, build.Faults);

        foreach (var folder in _folders)
            Compile(folder, (file, result, key) => build.Package.Add(new BundlePlan(
                BundlePlan.NameOf(file.Path[..^Suffix.Length]), key, [file.Name], result.Needs,
                writer => writer.Add(file.Name, "template", result.Bytes))));

        Compile(SceneAssets, (file, result, key) => build.Package.Add(new BundlePlan(
            BundlePlan.NameOf(file.Path[..file.Path.LastIndexOf('/')]), key, [file.Name], result.Needs,
            writer => writer.Add(file.Name, "template", result.Bytes))));

        Compile(BuiltInStep.Folder, (file, result, key) =>
        {
            if (result.Needs is [var bundle, ..])
                throw file.Fault(1, "MC145", $"a built in template can't use the bundle '{bundle}'");
            build.Package.AddBuiltIn(file.Path[(BuiltInStep.Folder.Length + 1)..^Suffix.Length], "template", key, () => result.Bytes);
        });

        void Compile(string folder, Action<SourceFile, TemplateResult, string> add)
        {
            foreach (var file in build.Sources.Under(folder, Suffix))
                build.Faults.Try(() =>
                {
                    var result = TemplateCompiler.Compile(file, parts);
                    add(file, result, Key.Of("template 1", [Convert.ToHexString(SHA256.HashData(result.Bytes))]));
                });
        }
    }
}

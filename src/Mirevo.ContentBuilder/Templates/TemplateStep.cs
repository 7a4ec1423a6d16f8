using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>Windows, panels and rows: one bundle for each file, under the key that its path gives.</summary>
sealed class TemplateStep(ClassIndex classes) : IContentStep
{
    const string Folder = "ui/Templates";

    public void Plan(Build build)
    {
        var parts = new TemplateParts(
            new Theme(build.Sources.Find("ui/theme.xml")), new WidgetSet(build.Sources.Find("ui/widgets.xml")),
            classes, new AssetStandIns(build.Sprites), build.Texts, build.Faults);
        foreach (var file in build.Sources.Under(Folder, ".xml"))
            build.Faults.Try(() =>
            {
                var result = TemplateCompiler.Compile(file, parts);
                var key = "UI" + file.Path["ui".Length..^".xml".Length];
                build.Package.Add(new BundlePlan(BundlePlan.NameOf(key), Key.Of("template 1", [Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(result.Bytes))]),
                    [file.Name], result.Needs, writer => writer.Add(file.Name, "template", result.Bytes)));
            });
    }
}

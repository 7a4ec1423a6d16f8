using System.Reflection;
using Mirevo.Client.Assets;

namespace Mirevo.ContentBuilder;

/// <summary>A window, panel or row whose class names its file has that file: else only those who open it would notice.</summary>
sealed class OwnTemplateStep(IEnumerable<Assembly> code) : IContentStep
{
    const string Folder = "UI/Templates/";

    public void Plan(Build build)
    {
        foreach (var type in code.SelectMany(assembly => assembly.GetTypes()))
            if (ResourceConfigAttribute.GetResouceKey(type) is { } key && key.StartsWith(Folder, StringComparison.Ordinal)
                && $"ui/Templates/{key[Folder.Length..]}.xml" is var file && build.Sources.Find(file) is null)
                build.Faults.AddMissing(new(new(SourceTree.Shown(file), 1, "UI135",
                    $"there is no such file for {type.Name}: './tools/content new {type.Name} {Path.GetDirectoryName(key[Folder.Length..])}' writes it")));
    }
}

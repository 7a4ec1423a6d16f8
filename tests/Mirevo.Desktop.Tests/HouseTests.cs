using System.Xml.Linq;

namespace Mirevo.Desktop.Tests;

/// <summary>Who may know whom. A new reference between projects is a decision: make it here first.</summary>
public class HouseTests
{
    static readonly Dictionary<string, string[]> _arrows = new()
    {
        ["Engine"] = [],
        ["Protocol"] = [],
        ["BattleCore"] = [],
        ["BindGen"] = [],
        ["Client.Ground"] = ["Engine", "Protocol"],
        ["Client.Home"] = ["Client.Ground"],
        ["Client"] = ["Client.Home"],
        ["LocalServer"] = ["Protocol", "BattleCore"],
        ["Desktop"] = ["Client", "Engine", "LocalServer", "BattleCore"],
        ["ContentBuilder"] = ["ContentBuilder.Sounds", "Engine", "Client", "Protocol", "BattleCore"],
        ["ContentBuilder.Sounds"] = [],
        ["MatchSim"] = ["BattleCore"],
    };

    [Fact]
    public void ProjectsKnowOnlyWhomTheyMay()
    {
        var sources = Path.Combine(Repository.Root, "src");
        var projects = Directory.GetDirectories(sources).Select(folder => Path.GetFileName(folder)).ToArray();
        Assert.Equal(_arrows.Keys.Select(name => "Mirevo." + name).Order(), projects.Order());

        foreach (var (name, allowed) in _arrows)
        {
            var file = XDocument.Load(Path.Combine(sources, "Mirevo." + name, $"Mirevo.{name}.csproj"));
            var known = file.Descendants("ProjectReference")
                // A reference that only orders the build brings no assembly with it.
                .Where(reference => (string?)reference.Attribute("ReferenceOutputAssembly") != "false")
                .Select(reference => Path.GetFileNameWithoutExtension((string)reference.Attribute("Include")!)["Mirevo.".Length..]);
            Assert.Empty(known.Except(allowed).Select(other => $"{name} -> {other}"));
        }
    }
}

using System.Reflection;
using System.Text.RegularExpressions;

namespace Mirevo.Desktop.Tests;

/// <summary>Others look for these names by their letters.</summary>
public partial class AgreedNameTests
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    [Fact]
    public void NamesThatLookLikeSlipsStay()
    {
        var types = ClientCode.Floors.SelectMany(floor => floor.GetTypes()).ToArray();
        var known = types.Concat(types.SelectMany(type => type.GetMembers(Own))).Select(member => member.Name.Split('`')[0]).ToHashSet();
        var gone = File.ReadLines(Path.Combine(Repository.Root, "docs/agreed-names.md")).Where(line => line.StartsWith('|'))
            .SelectMany(line => Name().Matches(line)).Select(name => name.Groups[1].Value).Where(name => !known.Contains(name));
        Assert.True(!gone.Any(), $"These names were agreed on with others and must come back: {string.Join(", ", gone)}");
    }

    [GeneratedRegex(@"`(\w+)`")]
    private static partial Regex Name();
}

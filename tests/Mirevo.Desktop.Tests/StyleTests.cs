using System.Text.RegularExpressions;

namespace Mirevo.Desktop.Tests;

/// <summary>What all files look alike in, beside the rules of .editorconfig.</summary>
public partial class StyleTests
{
    const int LongestLine = 140;

    [Fact]
    public void LinesAreShortAndStatementsHaveTheirOwn()
    {
        var found = new[] { "src", "tests", "benchmarks" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Repository.Root, folder), "*.cs", SearchOption.AllDirectories))
            .Where(path => !Built().IsMatch(path)).AsParallel().SelectMany(Faults).Order(StringComparer.Ordinal).ToArray();
        Assert.True(found.Length == 0, $"{found.Length} places look different from the others:\n{string.Join('\n', found.Take(40))}");
    }

    static List<string> Faults(string path)
    {
        // Texts can be as long as they need to be.
        var code = Text().Replace(File.ReadAllText(path),
            text => "\"" + new string('\n', text.Value.Count(letter => letter == '\n')) + "\"");
        var (name, number, faults) = (Path.GetRelativePath(Repository.Root, path), 0, new List<string>());
        if (code.StartsWith('\n'))
            faults.Add($"{name}:1: begins with an empty line");
        foreach (var line in code.AsSpan().EnumerateLines())
        {
            number++;
            if (line.Length > LongestLine)
                faults.Add($"{name}:{number}: longer than {LongestLine} letters");
        }
        foreach (var match in SameLine().EnumerateMatches(code))
            faults.Add($"{name}:{code.AsSpan(0, match.Index + match.Length).Count('\n') + 1}: what follows belongs on a line of its own");
        if (Zoned().IsMatch(name))
            foreach (var match in OwnTime().EnumerateMatches(code))
                faults.Add($"{name}:{code.AsSpan(0, match.Index).Count('\n') + 1}: days and texts are made of seconds, in the device's zone, "
                    + "by Util.GetSvrDateTime in the client and Calendar in the server");
        return faults;
    }

    /// <summary>Players live everywhere, and their clocks are changed.</summary>
    [GeneratedRegex(@"^src[\\/]Mirevo\.(Client|LocalServer)(?!.*[\\/]Framework[\\/]Clock[\\/])")]
    private static partial Regex Zoned();

    [GeneratedRegex(@"\b(SvrStartDateTime|DateTime(Offset)?\.(Now|Today)|ToLocalTime)\b")]
    private static partial Regex OwnTime();

    [GeneratedRegex(@"[\\/](bin|obj)[\\/]")]
    private static partial Regex Built();

    [GeneratedRegex(""""(?s:"{3}.*?"{3})|"(?:\\.|[^"\\\n])*"|'(?:\\.|[^'\\\n])'"""")]
    private static partial Regex Text();

    /// <summary>"if (…)" and the like with something behind it. The brackets are counted.</summary>
    [GeneratedRegex(@"^ *(?:else (?!if\b)|(?:else )?(?:if|for|foreach|while|lock) \((?>[^()]+|(?<open>\()|(?<-open>\)))*(?(open)(?!))\)[ ]*)(?!//)[^\s;]", RegexOptions.Multiline)]
    private static partial Regex SameLine();
}

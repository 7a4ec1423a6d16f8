using System.Text;
using System.Text.RegularExpressions;

namespace Mirevo.ContentBuilder;

/// <summary>All texts of one language by key.</summary>
/// <param name="folder">Holds a file for each feature: "texts/English".</param>
sealed partial class TextTable(string folder)
{
    readonly SortedDictionary<string, (string Text, SourceLine? Line)> _texts = new(StringComparer.Ordinal);

    /// <summary>As the game reads them.</summary>
    public IEnumerable<string> Lines => _texts.Select(text => $"{text.Key} = {text.Value.Text}");

    public static TextTable Read(string folder, IEnumerable<SourceFile> files, FaultList faults)
    {
        var table = new TextTable(folder);
        foreach (var line in files.SelectMany(file => file.Lines()))
            faults.Try(() => table.Add(line));
        return table;
    }

    public string? Find(string key) => _texts.TryGetValue(key, out var found) ? found.Text : null;

    public void Add(SourceLine line)
    {
        var (key, text) = line.Pair();
        if (key.Contains('|'))
            throw line.Fault("MC302", $"the key '{key}' can't hold '|', which separates a key from its arguments");
        Add(key, text, line);
        if (PlacesIn(text) == null)
            throw line.Fault("MC310", $"'{key}' has a brace that begins or ends no placeholder; write it twice to show it");
    }

    /// <summary>For what follows from other sources.</summary>
    public void AddGenerated(string key, string text) => Add(key, text, null);

    /// <summary>For what no single line is to blame for.</summary>
    public SourceException Fault(string code, string text) => new(new SourceFault(SourceTree.Shown(folder), 1, code, text));

    void Add(string key, string text, SourceLine? line)
    {
        if (_texts.TryGetValue(key, out var other))
            throw line?.Fault("MC303", $"'{key}' has a text already, in {other.Line?.Place}")
                ?? other.Line?.Fault("MC303", $"the build makes the text of '{key}' by itself")
                ?? Fault("MC303", $"the build makes two texts of '{key}'");
        _texts.Add(key, (text, line));
    }

    /// <summary>Both must have the same keys and placeholders. What the build makes is the same in all languages.</summary>
    public void CheckAgainst(TextTable first, FaultList faults)
    {
        foreach (var (key, (text, line)) in first._texts)
        {
            if (!_texts.TryGetValue(key, out var own))
                faults.Add(Fault("MC304",
                    $"'{key}' is missing: {text}").Fault with { File = SourceTree.Shown($"{folder}/{line?.File.Name}.txt") });
            else if (!PlaceholdersOf(text).SetEquals(PlaceholdersOf(own.Text)))
                faults.Add(own.Line!.Value.Fault("MC305", $"'{key}' needs the same placeholders as {line?.Place}: {text}").Fault);
        }
        foreach (var (key, (_, line)) in _texts.Where(text => !first._texts.ContainsKey(text.Key)))
            faults.Add(line!.Value.Fault("MC306", $"'{key}' is not in the first language").Fault);
    }

    /// <summary>For how many values; null if they can't be laid into it.</summary>
    public static int? PlacesIn(string text)
    {
        try
        {
            return CompositeFormat.Parse(text).MinimumArgumentCount;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    static HashSet<string> PlaceholdersOf(string text) => [.. Placeholder().Matches(text.Replace("{{", "")).Select(match => match.Value)];

    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Placeholder();
}

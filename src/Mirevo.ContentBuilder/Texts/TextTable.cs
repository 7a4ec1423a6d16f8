using System.Text;
using System.Text.RegularExpressions;

namespace Mirevo.ContentBuilder;

/// <summary>All texts of one language by key.</summary>
sealed partial class TextTable(SourceFile file)
{
    readonly SortedDictionary<string, (string Text, SourceLine Line)> texts = new(StringComparer.Ordinal);

    public SourceFile File => file;

    /// <summary>As the game reads them.</summary>
    public IEnumerable<string> Lines => texts.Select(text => $"{text.Key} = {text.Value.Text}");

    public static TextTable Read(SourceFile file, FaultList faults)
    {
        var table = new TextTable(file);
        foreach (var line in file.Lines()) faults.Try(() => table.Add(line));
        return table;
    }

    public string? Find(string key) => texts.TryGetValue(key, out var found) ? found.Text : null;

    public void Add(SourceLine line)
    {
        var (key, text) = line.Pair();
        if (key.Contains('|')) throw line.Fault("MC302", $"the key '{key}' can't hold '|', which separates a key from its arguments");
        Add(key, text, line);
        if (!TakesValues(text)) throw line.Fault("MC310", $"'{key}' has a brace that begins or ends no placeholder; write it twice to show it");
    }

    /// <summary>For what follows from other sources.</summary>
    public void AddGenerated(string key, string text) => Add(key, text, new SourceLine(file, 1, ""));

    void Add(string key, string text, SourceLine line)
    {
        if (texts.TryGetValue(key, out var other)) throw line.Fault("MC303", $"'{key}' has a text already, in line {other.Line.Number}");
        texts.Add(key, (text, line));
    }

    public void CheckAgainst(TextTable first, FaultList faults)
    {
        foreach (var (key, (text, line)) in first.texts)
        {
            if (!texts.TryGetValue(key, out var own)) faults.Add(file.Fault(1, "MC304", $"'{key}' is missing ({text})").Fault);
            else if (!PlaceholdersOf(text).SetEquals(PlaceholdersOf(own.Text)))
                faults.Add(own.Line.Fault("MC305", $"'{key}' needs the same placeholders as line {line.Number} of {first.File.Path}: {text}").Fault);
        }
        foreach (var (key, (_, line)) in texts.Where(text => !first.texts.ContainsKey(text.Key)))
            faults.Add(line.Fault("MC306", $"'{key}' is not in {first.File.Path}").Fault);
    }

    static bool TakesValues(string text)
    {
        try
        {
            return CompositeFormat.Parse(text) != null;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    static HashSet<string> PlaceholdersOf(string text) => [.. Placeholder().Matches(text.Replace("{{", "")).Select(match => match.Value)];

    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Placeholder();
}

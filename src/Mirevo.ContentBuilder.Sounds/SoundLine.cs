using System.Globalization;

namespace Mirevo.ContentBuilder;

/// <summary>One line of a sound or tune: a word, plain values, then named values ("vol .4", "env .001 .3").</summary>
public sealed class SoundLine
{
    static readonly HashSet<string> _names =
    [
        "at", "vol", "env", "lp", "hp", "bp", "vib", "trem", "slide", "hard", "step", "loud", "vary", "room",
        "echo", "top", "drive", "note", "bpm", "beats", "key", "scale", "swing", "mix", "order", "shift", "of", "oct", "pan", "layer",
        "on", "loose", "long", "ring",
    ];

    readonly SourceLine _source;
    readonly Dictionary<string, string[]> _named = [];

    public SoundLine(SourceLine source, string? text = null)
    {
        _source = source;
        var words = (text ?? source.Text).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        Word = words[0];
        var at = Math.Min(2, words.Length); // the first value is never a name
        while (at < words.Length && !_names.Contains(words[at]))
            at++;
        Plain = words[1..at];
        while (at < words.Length)
        {
            var start = at++;
            while (at < words.Length && !_names.Contains(words[at]))
                at++;
            if (!_named.TryAdd(words[start], words[(start + 1)..at]))
                throw Fault($"'{words[start]}' is written twice");
        }
    }

    /// <summary>As it is written.</summary>
    public string Source => _source.Text;

    public string Word { get; }
    public string[] Plain { get; }

    /// <summary>The name behind the word.</summary>
    public string Name => Plain.Length > 0 ? Plain[0] : throw Fault($"'{Word}' needs a name");

    public SourceException Fault(string message) => _source.Fault("MC501", message);
    public bool Has(string name) => _named.ContainsKey(name);
    public string[] All(string name) => _named.GetValueOrDefault(name, []);
    public string Text(string name, string other) => _named.TryGetValue(name, out var values) && values.Length > 0 ? values[0] : other;

    /// <summary>Value number <paramref name="index"/> behind a name, or <paramref name="other"/> when it is not written.</summary>
    public double Value(string name, double other, int index = 0)
        => _named.TryGetValue(name, out var values) && index < values.Length ? Number(values[index]) : other;

    public double Number(string text)
        => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value : throw Fault($"'{text}' is not a number");
}

namespace Mirevo.ContentBuilder;

/// <summary>What a part plays in some sections: bars of steps.</summary>
sealed record TunePattern(string Text, SoundLine Line)
{
    /// <summary>
    /// A part without a pattern rests: one bar of one step. The array is shared, so callers must
    /// not write to it.
    /// </summary>
    static readonly string[][] _rest = [["."]];

    public static string[][] BarsOf(TunePattern? pattern, SoundLibrary library) => pattern?.Bars(library) ?? _rest;

    /// <summary>With the notes of all phrases that it names, also of those within phrases.</summary>
    public string WrittenOut(SoundLibrary library) => WrittenOut(Text, library, depth: 0);

    string WrittenOut(string text, SoundLibrary library, int depth) => depth > 6
        ? throw Line.Fault("phrases name each other in a circle")
        : string.Join(' ', text.Split(' ').Select(word => !word.StartsWith('@') ? word : WrittenOut(
            library.Phrases.GetValueOrDefault(word[1..]) ?? throw Line.Fault($"no phrase '{word}'"), library, depth + 1)));

    string[][] Bars(SoundLibrary library)
    {
        var bars = new List<string[]>();
        // Empty bars are dropped, so a "|" at either end adds none.
        foreach (var bar in WrittenOut(library).Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var steps = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // "1 2 | % | %" gives three bars that share one array.
            if (steps is ["%"])
                steps = bars.Count > 0 ? bars[^1] : throw Line.Fault("'%' repeats the bar before, and there is none");
            if (steps.Length is not (1 or 2 or 3 or 4 or 6 or 8 or 12 or 16 or 24))
                throw Line.Fault($"bar {bars.Count + 1} has {steps.Length} steps");
            bars.Add(steps);
        }
        return [.. bars];
    }
}

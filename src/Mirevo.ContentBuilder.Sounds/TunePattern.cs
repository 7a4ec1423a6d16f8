namespace Mirevo.ContentBuilder;

/// <summary>What a part plays in some sections: bars of steps.</summary>
sealed record TunePattern(string Text, SoundLine Line)
{
    static readonly string[][] rest = [["."]];

    public static string[][] BarsOf(TunePattern? pattern, SoundLibrary library) => pattern?.Bars(library) ?? rest;

    string[][] Bars(SoundLibrary library)
    {
        var words = Text.Split(' ')
            .Select(word => !word.StartsWith('@')
                ? word : library.Phrases.GetValueOrDefault(word[1..]) ?? throw Line.Fault($"no phrase '{word}'"));
        var bars = new List<string[]>();
        foreach (var bar in string.Join(' ', words).Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var steps = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (steps is ["%"])
                steps = bars.Count > 0 ? bars[^1] : throw Line.Fault("'%' repeats the bar before, and there is none");
            if (steps.Length is not (1 or 2 or 3 or 4 or 6 or 8 or 12 or 16 or 24))
                throw Line.Fault($"bar {bars.Count + 1} has {steps.Length} steps");
            bars.Add(steps);
        }
        return [.. bars];
    }
}

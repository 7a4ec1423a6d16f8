/*
 * Turns a chord name into half steps above the key note and then into playable notes. Read splits
 * the text into accidental, numeral, suffix and bass, and faults the line on a name it doesn't
 * know. Its tones can pass an octave; Voice adds the key, folds them and compares the inversions.
 * Voice doesn't use Bass.
 */
namespace Mirevo.ContentBuilder;

/// <summary>Half steps above the key note.</summary>
readonly record struct Chord(int[] Tones, int Bass)
{
    static readonly string[] _romans = ["i", "ii", "iii", "iv", "v", "vi", "vii"];
    static readonly int[] _major = [0, 2, 4, 5, 7, 9, 11];

    /// <summary>"vi7", "bVII", "IVM7", "V/3": upper case major, lower case minor.</summary>
    public static Chord Read(string text, SoundLine line, int[] scale)
    {
        var halves = text.Split('/');
        var name = halves[0];
        var shift = name.StartsWith('b') ? -1 : name.StartsWith('#') ? 1 : 0;
        if (shift != 0)
            name = name[1..];
        var end = name.AsSpan().IndexOfAnyExcept("ivIV");
        if (end < 0)
            end = name.Length;
        // A name without a numeral gives "" and faults here, so name[0] exists below.
        var degree = Array.IndexOf(_romans, name[..end].ToLowerInvariant());
        if (degree < 0)
            throw line.Fault($"no chord '{text}'");

        // Plain numerals follow the scale, which needs seven entries; shifted ones count from
        // major, so "bVII" is 11 - 1 = 10 in any scale.
        int root = shift == 0 ? scale[degree] : _major[degree] + shift, third = char.IsUpper(name[0]) ? 4 : 3;
        int[] tones = name[end..] switch
        {
            "" => [0, third, 7],
            "7" => [0, third, 7, 10],
            "M7" => [0, third, 7, 11],
            "9" => [0, third, 7, 14],
            "6" => [0, third, 7, 9],
            "s" => [0, 5, 7],
            "s2" => [0, 2, 7],
            "o" => [0, 3, 6],
            _ => throw line.Fault($"no chord '{text}'"),
        };
        var bass = halves.Length == 1 ? 0 : halves[1] switch
        {
            "3" => tones[1],
            "5" => 7,
            "7" when tones.Length > 3 => tones[3],
            "7" => 10,
            _ => throw line.Fault($"no bass '{text}'"),
        };
        // "V/3" in major: tones 7, 11, 14 and bass 7 + 4 = 11.
        return new Chord([.. tones.Select(tone => tone + root)], root + bass);
    }

    /// <summary>The inversion near <paramref name="centre"/> that moves least from the chord before, as note numbers.</summary>
    public int[] Voice(int key, int centre, int[]? before)
    {
        int[] best = [];
        var least = double.MaxValue;
        for (var turn = 0; turn < Tones.Length; turn++)
        {
            var notes = new int[Tones.Length];
            for (var i = 0; i < notes.Length; i++)
            {
                // Starts below centre and climbs by octaves: the first note lands within centre -
                // 6 to centre + 5, the others above their predecessor. With key and centre 60,
                // tones 0, 4, 7 give 60 64 67, then 64 67 72, then 55 60 64.
                notes[i] = (Tones[(turn + i) % notes.Length] + key) % 12 + centre - centre % 12 - 12;
                while (i == 0 ? notes[i] < centre - 6 : notes[i] <= notes[i - 1])
                    notes[i] += 12;
            }
            // Favours an average three above centre. Those three cost about .5, 3.7 and 2.7, so
            // without a chord before the first wins.
            var cost = Math.Abs(notes.Average() - centre - 3) * .8;
            if (before is not null)
                for (var i = 0; i < notes.Length; i++)
                    cost += Math.Abs(notes[i] - before[Math.Min(i, before.Length - 1)]);
            for (var i = 1; i < notes.Length; i++)
                if (notes[i] - notes[i - 1] == 1)
                    cost += 4;
            if (cost < least)
                (least, best) = (cost, notes);
        }
        return best;
    }
}

using System.Globalization;

namespace Mirevo.Engine;

/// <summary>One line of a recipe: words between blanks. A "#" standing alone begins a comment.</summary>
public sealed class RecipeLine
{
    readonly string _file;
    readonly int _number;
    readonly string[] _words;

    public RecipeLine(string file, int number, params string[] words) => (_file, _number, _words) = (file, number, words);

    public int Count => _words.Length;

    /// <summary>Belongs to the line above that is not.</summary>
    public bool IsIndented { get; private init; }

    public ReadOnlySpan<string> Words => _words;

    public string this[int index] => index < _words.Length ? _words[index] : throw Fault($"something is missing after '{_words[^1]}'");

    /// <summary>All lines with something in them.</summary>
    /// <exception cref="FileNotFoundException">There is no such file.</exception>
    public static List<RecipeLine> ReadAll(IFileSource files, string path)
    {
        using var stream = files.Open(path) ?? throw new FileNotFoundException($"{path} is missing");
        return ReadAll(new StreamReader(stream), path);
    }

    /// <param name="file">For messages.</param>
    public static List<RecipeLine> ReadAll(TextReader reader, string file)
    {
        var lines = new List<RecipeLine>();
        for (var number = 1; reader.ReadLine() is { } text; number++)
        {
            var words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            var comment = Array.IndexOf(words, "#");
            if (comment >= 0)
                words = words[..comment];
            if (words.Length > 0)
                lines.Add(new RecipeLine(file, number, words) { IsIndented = char.IsWhiteSpace(text[0]) });
        }
        return lines;
    }

    public static bool IsNumber(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out _);

    public float Number(int index) => ToNumber(this[index]);

    public int Whole(int index) =>
        int.TryParse(this[index], CultureInfo.InvariantCulture, out var value) ? value : throw Fault($"'{this[index]}' is no whole number");

    public Vector3 Vector(int index) => new(Number(index), Number(index + 1), Number(index + 2));

    public float ToNumber(string word)
        => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value : throw Fault($"'{word}' is no number");

    /// <summary>Numbers between commas.</summary>
    public float[] ToNumbers(string word) => Array.ConvertAll(word.Split(','), ToNumber);

    /// <summary>Index of a word after the first one; −1 when the line lacks it.</summary>
    public int Find(string option) => Array.IndexOf(_words, option, 1);

    public bool Has(string option) => Find(option) > 0;

    public RecipeException Fault(string text) => new(_file, _number, text);
}

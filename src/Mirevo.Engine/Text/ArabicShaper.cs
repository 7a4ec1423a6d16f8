using System.Globalization;
using System.Text;

namespace Mirevo.Engine;

/// <summary>
/// Gives Arabic letters the form that joins them to their neighbours, from the presentation forms that fonts carry for this.
/// </summary>
public static class ArabicShaper
{
    const int Alef = 0x0627, Lam = 0x0644, Bar = 0x0640, FirstLetter = 0x0621, LastLetter = 0x06D3, LamAlefs = 0xFEF5;

    readonly record struct Forms(int Isolated, int Count)
    {
        /// <summary>Only letters with four forms reach to the one after them.</summary>
        public bool JoinsNext => Count == 4;
        public bool JoinsPrevious => Count >= 2;
    }

    static readonly Forms[] _letters = MakeLetters();

    /// <summary>Written, but not yet shaped: such text needs this class and is written from the right.</summary>
    public static bool IsArabic(int character) => character is >= 0x0600 and < 0x0700 or >= 0x0750 and < 0x0780;

    /// <summary>One of the forms that letters get here: such text was turned round for display.</summary>
    internal static bool IsForm(int character) => character is >= 0xFB50 and < 0xFE00 or >= 0xFE70 and < 0xFEFF;

    /// <summary>
    /// For text that is drawn strictly from left to right: letters in their forms, each line reversed,
    /// runs of other letters and of digits in their own order.
    /// </summary>
    /// <param name="origins">Gets for each character of the result the place of the one that it was made of.</param>
    public static string ForLeftToRight(string text, List<int>? origins = null)
    {
        var result = new StringBuilder(text.Length);
        origins?.Clear();
        for (var first = 0; first <= text.Length;)
        {
            var end = text.IndexOf('\n', first);
            if (end < 0)
                end = text.Length;
            AddReversed(text[first..end], first, result, origins);
            if (end < text.Length)
            {
                result.Append('\n');
                origins?.Add(end);
            }
            first = end + 1;
        }
        return result.ToString();
    }

    /// <summary>Replaces letters by their forms. The second half of a joined pair becomes 0, as must be what is not shown.</summary>
    internal static void Shape(Span<int> text)
    {
        var previous = -1;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == 0 || IsMark(text[i]))
                continue;
            if (FormsOf(text[i]) is not { Count: > 0 } forms)
            {
                previous = -1;
                continue;
            }
            var joinsPrevious = previous >= 0 && forms.JoinsPrevious;
            var next = NextLetter(text, i);
            if (text[i] == Lam && next >= 0 && LamAlef(text[next]) is var pair and > 0)
            {
                text[i] = pair + (joinsPrevious ? 1 : 0);
                text[next] = 0;
                previous = -1;
                i = next;
                continue;
            }
            var joinsNext = forms.JoinsNext && next >= 0 && FormsOf(text[next]).JoinsPrevious;
            if (text[i] != Bar)
                text[i] = forms.Isolated + (joinsNext ? joinsPrevious ? 3 : 2 : joinsPrevious ? 1 : 0);
            previous = joinsNext ? i : -1;
        }
    }

    static void AddReversed(string line, int first, StringBuilder result, List<int>? origins)
    {
        var shaped = line.Select(static character => (int)character).ToArray();
        Shape(shaped);
        for (var end = line.Length; end > 0;)
        {
            var start = end - 1;
            if (IsArabic(line[start]))
                while (start > 0 && IsMark(line[start]))
                    start--; // signs follow their letter
            else if (!IsLoose(line, start))
                start = StartOfForeign(line, start);
            for (var i = start; i < end; i++)
            {
                if (shaped[i] == 0)
                    continue;
                result.Append((char)(end - start > 1 ? shaped[i] : WritingOrder.Mirrored(shaped[i])));
                origins?.Add(first + i);
            }
            end = start;
        }
    }

    /// <summary>What keeps its own order ends with a letter, digit or symbol, and begins with one.</summary>
    static int StartOfForeign(string line, int last)
    {
        var start = last;
        for (var i = last; i >= 0 && !IsArabic(line[i]); i--)
            if (!IsLoose(line, i))
                start = i;
        return start;
    }

    /// <summary>Belongs to neither side. Brackets go with the letter that they hold.</summary>
    static bool IsLoose(string line, int index) => char.GetUnicodeCategory(line[index]) switch
    {
        UnicodeCategory.OpenPunctuation => index + 1 >= line.Length || !IsForeign(line[index + 1]),
        UnicodeCategory.ClosePunctuation => index == 0 || !IsForeign(line[index - 1]),
        _ => !IsForeign(line[index]),
    };

    static bool IsForeign(char character) => !IsArabic(character) && !char.IsWhiteSpace(character) && !char.IsPunctuation(character);

    /// <summary>Vowel signs stand over letters and do not part them.</summary>
    static bool IsMark(int character) => character is >= 0x064B and <= 0x065F or 0x0670;

    static int NextLetter(ReadOnlySpan<int> text, int index)
    {
        for (var i = index + 1; i < text.Length; i++)
            if (text[i] != 0 && !IsMark(text[i]))
                return FormsOf(text[i]).Count > 0 ? i : -1;
        return -1;
    }

    static int LamAlef(int alef) => alef switch
    {
        0x0622 => LamAlefs, 0x0623 => LamAlefs + 2, 0x0625 => LamAlefs + 4, Alef => LamAlefs + 6, _ => 0,
    };

    static Forms FormsOf(int character) => character is >= FirstLetter and <= LastLetter ? _letters[character - FirstLetter] : default;

    /// <summary>
    /// The forms of the common letters follow each other in the order of the letters: alone, at the end, at the beginning, in the middle.
    /// </summary>
    static Forms[] MakeLetters()
    {
        var found = new Forms[LastLetter - FirstLetter + 1];
        var form = 0xFE80;
        const string Counts = "12222424244444222244444444------4444444224"; // from U+0621; 2: alone and at the end
        for (var i = 0; i < Counts.Length; i++)
        {
            if (Counts[i] == '-')
                continue;
            found[i] = new Forms(form, Counts[i] - '0');
            form += Counts[i] - '0';
        }
        ReadOnlySpan<(int Letter, int Form, int Count)> others =
        [
            (Bar, Bar, 4), (0x0679, 0xFB66, 4), (0x067E, 0xFB56, 4), (0x0686, 0xFB7A, 4), (0x0688, 0xFB88, 2),
            (0x0691, 0xFB8C, 2), (0x0698, 0xFB8A, 2), (0x06A9, 0xFB8E, 4), (0x06AF, 0xFB92, 4), (0x06BA, 0xFB9E, 2),
            (0x06BE, 0xFBAA, 4), (0x06C1, 0xFBA6, 4), (0x06CC, 0xFBFC, 4), (0x06D2, 0xFBAE, 2),
        ];
        foreach (var (letter, first, count) in others)
            found[letter - FirstLetter] = new Forms(first, count);
        return found;
    }
}

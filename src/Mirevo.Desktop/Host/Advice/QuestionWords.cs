using System.Text.RegularExpressions;

namespace Mirevo.Desktop;

/// <summary>Finds words in a question.</summary>
/// <param name="isKnown">Such a word means only itself: "internet" isn't "interest".</param>
sealed partial class QuestionWords(string question, Func<string, bool> isKnown)
{
    const char FirstSign = '\u2e80';
    const int Stem = 5;

    readonly HashSet<string> _words = [.. Latin.Matches(question).Select(static word => word.Value.ToLowerInvariant())
        .Select(word => isKnown(word) ? word : StemOf(word))];

    [GeneratedRegex("[A-Za-z0-9]+")]
    private static partial Regex Latin { get; }

    /// <summary>Chinese has no spaces, so there a word may stand anywhere.</summary>
    public bool Has(string word) => word[0] >= FirstSign ? question.Contains(word)
        : _words.Contains(word) || _words.Contains(StemOf(word));

    /// <summary>The beginning, as endings differ: of "box" and "boxes", too.</summary>
    static string StemOf(string word)
    {
        var single = word.TrimEnd('e', 's');
        return single[..Math.Min(Stem, single.Length)];
    }
}

using System.Text.RegularExpressions;

namespace Mirevo.Desktop;

/// <summary>Finds words in a question.</summary>
sealed partial class QuestionWords(string question)
{
    const char FirstSign = '\u2e80';
    const int Stem = 5;

    readonly HashSet<string> _stems = [.. Latin.Matches(question).Select(static word => StemOf(word.Value))];

    [GeneratedRegex("[A-Za-z0-9]+")]
    private static partial Regex Latin { get; }

    /// <summary>Chinese has no spaces, so there a word may stand anywhere.</summary>
    public bool Has(string word) => word[0] >= FirstSign ? question.Contains(word) : _stems.Contains(StemOf(word));

    /// <summary>The beginning, as endings differ.</summary>
    static string StemOf(string word)
    {
        var single = word.ToLowerInvariant().TrimEnd('s');
        return single[..Math.Min(Stem, single.Length)];
    }
}

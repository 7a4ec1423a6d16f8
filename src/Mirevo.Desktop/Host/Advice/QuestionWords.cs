namespace Mirevo.Desktop;

/// <summary>Takes questions apart so that they can be compared.</summary>
static class QuestionWords
{
    const char FirstSign = '\u2e80';
    const int Stem = 5;

    /// <summary>They stand in every question.</summary>
    static readonly HashSet<string> _fillers =
    [
        "a", "an", "and", "are", "at", "be", "can", "do", "does", "for", "from", "have", "how", "i", "if", "in", "it",
        "me", "my", "of", "on", "one", "or", "the", "then", "there", "they", "thi", "to", "what", "when", "where", "which",
        "who", "why", "with", "you",
    ];

    /// <summary>The beginnings of words, as endings differ. Chinese has no spaces, so there it is every pair of signs.</summary>
    public static IEnumerable<string> Of(string question)
    {
        for (var i = 0; i < question.Length; i++)
        {
            if (!char.IsLetterOrDigit(question[i]))
                continue;
            if (question[i] >= FirstSign)
            {
                if (i + 1 < question.Length && question[i + 1] >= FirstSign && char.IsLetter(question[i + 1]))
                    yield return question.Substring(i, 2);
                continue;
            }
            var begin = i;
            while (i + 1 < question.Length && question[i + 1] < FirstSign
                && (char.IsLetterOrDigit(question[i + 1]) || question[i + 1] == '\''))
                i++;
            var word = question[begin..(i + 1)].ToLowerInvariant().TrimEnd('s');
            if (!_fillers.Contains(word))
                yield return word[..Math.Min(Stem, word.Length)];
        }
    }
}

namespace Mirevo.Client.Config;

/// <summary>Forbidden words by their first letter. Capital letters don't matter.</summary>
sealed class WordList
{
    /// <summary>From here on scripts have no spaces between words.</summary>
    const char FirstIdeograph = '\u2E80';

    readonly Dictionary<char, List<string>> _words = [];

    /// <param name="text">One word per line. Spaces are part of the word.</param>
    public WordList(string text)
    {
        foreach (var word in text.Split(["\r\n", "\n", "\r"], StringSplitOptions.RemoveEmptyEntries))
        {
            var first = char.ToLowerInvariant(word[0]);
            if (!_words.TryGetValue(first, out var list))
                _words[first] = list = [];
            list.Add(word);
        }
    }

    /// <summary>The longest word at this position, with the length that it has in the text; null if there is none.</summary>
    public (string Word, int Length)? At(string text, int index)
    {
        (string Word, int Length)? longest = null;
        if (_words.TryGetValue(char.ToLowerInvariant(text[index]), out var list))
            foreach (var word in list)
                if (LengthOf(word, text, index) is var length && length > (longest?.Length ?? 0))
                    longest = (word, length);
        return longest;
    }

    public (string Word, int Length)? First(string text)
    {
        for (var i = 0; i < text.Length; i++)
            if (At(text, i) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Spaces between the letters don't hide a word. But then it must stand alone, or "a bit cheaper" would hold one.
    /// </summary>
    /// <returns>0 if the word isn't here.</returns>
    static int LengthOf(string word, string text, int start)
    {
        var (end, hasSpaces) = (start, false);
        foreach (var letter in word)
        {
            while (end < text.Length && char.IsWhiteSpace(text[end]) && !char.IsWhiteSpace(letter))
                (end, hasSpaces) = (end + 1, true);
            if (end == text.Length || char.ToLowerInvariant(text[end]) != char.ToLowerInvariant(letter))
                return 0;
            end++;
        }
        var standsAlone = (start == 0 || !char.IsLetterOrDigit(text[start - 1]))
            && (end == text.Length || !char.IsLetterOrDigit(text[end]));
        return !hasSpaces || word[0] >= FirstIdeograph || standsAlone ? end - start : 0;
    }
}

namespace Mirevo.Client.Config;

/// <summary>Forbidden words by their first character.</summary>
sealed class WordList
{
    readonly Dictionary<char, List<string>> _words = [];

    /// <param name="text">One word per line. Spaces are part of the word.</param>
    public WordList(string text)
    {
        foreach (var word in text.Split(["\r\n", "\n", "\r"], StringSplitOptions.RemoveEmptyEntries))
        {
            if (!_words.TryGetValue(word[0], out var list))
                _words[word[0]] = list = [];
            list.Add(word);
        }
    }

    /// <summary>Returns the first word that passes the test and starts with a character of the text.</summary>
    public string? FindFirst(string text, Predicate<string> passes)
    {
        for (var i = 0; i < text.Length; i++)
        {
            if (text.IndexOf(text[i]) < i || !_words.TryGetValue(text[i], out var list))
                continue;
            foreach (var word in list)
                if (passes(word))
                    return word;
        }
        return null;
    }

    /// <summary>Whether the text is one of the words, ignoring case.</summary>
    public bool Has(string text) => Has(text, char.ToLowerInvariant(text[0])) || Has(text, char.ToUpperInvariant(text[0]));

    bool Has(string text, char first) => _words.TryGetValue(first, out var list) && list.Contains(text, StringComparer.OrdinalIgnoreCase);

    /// <summary>Returns the length of the longest word at this position, or 0 if there is none.</summary>
    public int LengthAt(string text, int index)
    {
        var length = 0;
        if (_words.TryGetValue(text[index], out var list))
            foreach (var word in list)
                if (word.Length > length && string.CompareOrdinal(text, index, word, 0, word.Length) == 0)
                    length = word.Length;
        return length;
    }
}

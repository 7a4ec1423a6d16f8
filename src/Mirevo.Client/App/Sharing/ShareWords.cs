namespace Mirevo.Client.App;

/// <summary>Draws from the texts that make each shared picture a little different.</summary>
public static class ShareWords
{
    /// <summary>One of several numbered texts.</summary>
    /// <param name="counter">Key of the text that says how many there are.</param>
    public static string Line(string key, string counter) => Lines(key, counter, 1) is [var line] ? line : "";

    /// <summary>Different ones, fewer if there aren't so many.</summary>
    public static string[] Lines(string key, string counter, int count)
    {
        _ = int.TryParse(Localization.GetText(counter), out var all);
        return [.. Shuffled(Enumerable.Range(1, Math.Max(0, all))).Take(count).Select(number => Localization.GetText(key + number))];
    }

    /// <summary>Different parts of a text that is a list, fewer if there aren't so many.</summary>
    public static string[] Parts(string list, int count) =>
        [.. Shuffled(list.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)).Take(count)];

    static T[] Shuffled<T>(IEnumerable<T> all)
    {
        T[] cards = [.. all];
        Random.Shared.Shuffle(cards);
        return cards;
    }
}

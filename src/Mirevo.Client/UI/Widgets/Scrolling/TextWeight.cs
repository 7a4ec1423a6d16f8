namespace Mirevo.Client.UI;

/// <summary>Estimates the width of a text without measuring it. Chinese characters count as two Latin ones.</summary>
static class TextWeight
{
    public static int Of(string text)
    {
        var weight = 0;
        foreach (var character in text)
            weight += Of(character);
        return weight;
    }

    /// <summary>Returns how many characters have this much weight. The last one can exceed it.</summary>
    public static int CountFor(string text, int weight)
    {
        var count = 0;
        while (count < text.Length && weight > 0)
            weight -= Of(text[count++]);
        if (count > 0 && count < text.Length && char.IsSurrogatePair(text[count - 1], text[count]))
            count++;
        return count;
    }

    /// <summary>Question marks count as wide, because the widths of all name fields were chosen that way.</summary>
    static int Of(char character) => character is '?' or > '\x7F' ? 2 : 1;
}

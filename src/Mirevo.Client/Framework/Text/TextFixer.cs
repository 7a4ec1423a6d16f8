namespace Mirevo.Client.Framework;

/// <summary>
/// Joins Arabic letters and puts them into the order of display, for whatever draws and cuts texts from the left. Tags and the places
/// of values stay as they are around their words.
/// </summary>
public class TextFixer
{
    readonly List<int> _origins = [];

    public static TextFixer getInstance { get; } = new();

    /// <summary>Texts without Arabic letters don't change. That includes texts that were already converted.</summary>
    public string GetArabicStr(string? text)
    {
        if (string.IsNullOrEmpty(text) || !text.Any(static character => ArabicShaper.IsArabic(character)))
            return text ?? "";
        var tagged = new TaggedText(text);
        return tagged.Write(ArabicShaper.ForLeftToRight(tagged.Plain, _origins), _origins);
    }

    /// <summary>Splits a converted text into lines. It is read from its end, so the last words become the first line.</summary>
    /// <param name="ArabicText">The text that the control now shows.</param>
    public void FixText(TextGraphic myText, string EnterText, out string ArabicText)
    {
        var tagged = new TaggedText(EnterText);
        var lines = new List<string>();
        var first = 0;
        foreach (var paragraph in tagged.Plain.Split('\n'))
        {
            AddLines(myText, tagged, first, first + paragraph.Length, lines);
            first += paragraph.Length + 1;
        }
        myText.Content = ArabicText = string.Join('\n', lines);
    }

    static void AddLines(TextGraphic control, TaggedText text, int first, int end, List<string> lines)
    {
        var room = control.RectNode.Size.X;
        while (true)
        {
            var (start, line) = (first, text.Write(first, end));
            while (control.Measure(line).X > room && text.Plain.IndexOf(' ', start, end - start) is var space and >= 0)
                line = text.Write(start = space + 1, end);
            lines.Add(line);
            if (start <= first)
                return;
            end = start - 1;
        }
    }
}

namespace Mirevo.ContentBuilder;

static class Pitch
{
    /// <summary>"A4", "F#3" or "Eb5" as a note number (A4 = 69), or null.</summary>
    public static int? Note(string text)
    {
        var tone = text.Length < 2 || text[0] == ' ' ? -1 : "C D EF G A B".IndexOf(text[0]);
        if (tone < 0)
            return null;
        var at = 1;
        if (text[at] == '#')
        {
            tone++;
            at++;
        }
        else if (text[at] == 'b')
        {
            tone--;
            at++;
        }
        return int.TryParse(text.AsSpan(at), out var octave) ? (octave + 1) * 12 + tone : null;
    }

    public static double Hertz(double note) => 440 * Math.Pow(2, (note - 69) / 12);
}

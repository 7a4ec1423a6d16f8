using System.Globalization;

namespace Mirevo.ContentBuilder;

/// <summary>A name by which the game asks for a drawing or a part of it.</summary>
/// <param name="Size">In canvas units; none for the drawing's own.</param>
/// <param name="View">Left, top, width and height of the part to show; none for the whole drawing.</param>
sealed record SpriteName(string Name, string Drawing, Vector2? Size, Vector4? View, SourceLine Line)
{
    /// <summary>"name = drawing widthxheight view x,y,w,h"; everything but the name may be missing.</summary>
    public static SpriteName Read(SourceLine line)
    {
        var text = line.Text;
        var comment = text.IndexOf("//", StringComparison.Ordinal);
        if (comment >= 0)
            text = text[..comment];
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var name = words[0];
        var at = words is [_, "=", ..] ? 3 : 1;
        if (words.Length < at)
            throw line.Fault("MC401", "the drawing behind '=' is missing");
        var result = new SpriteName(name, at == 3 ? words[2] : name, null, null, line);
        for (; at < words.Length; at++)
        {
            if (words[at] == "view" && at + 1 < words.Length)
                result = result with { View = new Vector4(Numbers(line, words[++at], ',', 4)) };
            else
                result = result with { Size = new Vector2(Numbers(line, words[at], 'x', 2)) };
        }
        return result;
    }

    static float[] Numbers(SourceLine line, string text, char between, int count)
    {
        var parts = text.Split(between);
        var numbers = new float[count];
        for (var i = 0; i < count; i++)
            if (parts.Length != count || !float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                throw line.Fault("MC401", $"'{text}' should be {count} numbers with '{between}' between them");
        return numbers;
    }
}

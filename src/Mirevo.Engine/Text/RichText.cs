/*
 * Walks through a text once and gives each letter its style, size and colour. Letters of a valid
 * tag are hidden, not removed, so an index means the same in the text and in the letters. Apply
 * carries the current look along; Read changes it at an opening tag, keeps the earlier look on a
 * stack and restores it at the closing one. The stack is shared by all calls, so they must not
 * overlap.
 */
using System.Globalization;

namespace Mirevo.Engine;

/// <summary>
/// Reads the tags &lt;b&gt;, &lt;i&gt;, &lt;size=n&gt; and &lt;color=#RRGGBB&gt;. They nest; whatever else looks like a tag is text.
/// </summary>
static class RichText
{
    enum Tag { Bold, Italic, Size, Color }

    /// <summary>
    /// Holds the look from before the tag, which its closing tag brings back.
    /// </summary>
    readonly record struct Open(Tag Tag, FontStyle Style, float Size, ByteColor Color);

    static readonly Dictionary<string, ByteColor> _names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = new(255, 255, 255), ["black"] = new(0, 0, 0), ["red"] = new(255, 0, 0), ["green"] = new(0, 128, 0),
        ["blue"] = new(0, 0, 255), ["yellow"] = new(255, 255, 0), ["orange"] = new(255, 165, 0), ["purple"] = new(128, 0, 128),
        ["grey"] = new(128, 128, 128), ["gray"] = new(128, 128, 128), ["cyan"] = new(0, 255, 255), ["magenta"] = new(255, 0, 255),
        ["lime"] = new(0, 255, 0), ["brown"] = new(165, 42, 42), ["silver"] = new(192, 192, 192), ["teal"] = new(0, 128, 128),
        ["navy"] = new(0, 0, 128), ["olive"] = new(128, 128, 0), ["maroon"] = new(128, 0, 0), ["lightblue"] = new(173, 216, 230),
        ["darkblue"] = new(0, 0, 160),
    };

    /// <summary>
    /// Looks names up without making a string of them, and ignores case as the dictionary does. It
    /// must stay below the names, since static fields are set in the order they are written.
    /// </summary>
    static readonly Dictionary<string, ByteColor>.AlternateLookup<ReadOnlySpan<char>> _namesBySpan =
        _names.GetAlternateLookup<ReadOnlySpan<char>>();
    static readonly Stack<Open> _open = new();

    /// <summary>Gives each character its look and hides the tags.</summary>
    public static void Apply(string text, Span<Letter> letters, FontStyle style, float size, ByteColor color)
    {
        // An earlier text may have left tags open.
        _open.Clear();
        for (var i = 0; i < text.Length;)
        {
            var length = text[i] == '<' ? Read(text.AsSpan(i), ref style, ref size, ref color) : 0;
            // Plain text moves on by one letter, a tag by its whole length: a "<b>" at 4 hides 4
            // to 6 and goes on at 7.
            for (var end = i + Math.Max(1, length); i < end; i++)
            {
                (letters[i].Style, letters[i].Size, letters[i].Color) = (style, size, color);
                if (length > 0)
                    letters[i].Kind = LetterKind.Hidden;
            }
        }
    }

    /// <summary>Length of the tag at the beginning of the text; 0 when there is none.</summary>
    static int Read(ReadOnlySpan<char> text, ref FontStyle style, ref float size, ref ByteColor color)
    {
        var end = text.IndexOf('>');
        // Rules out a missing bracket (-1) and the empty "<>" (1); "<b>" gives 2. At most 31
        // characters may stand between the brackets.
        if (end is < 2 or > 32)
            return 0;
        var tag = text[1..end];
        if (tag[0] == '/')
        {
            // Only the innermost open tag can be closed: in "<b><i>x</b>" the last tag stays
            // visible as text. The count is checked first because Peek fails on an empty stack.
            if (_open.Count == 0 || NameOf(_open.Peek().Tag) is var name && !tag[1..].Equals(name, StringComparison.OrdinalIgnoreCase))
                return 0;
            (_, style, size, color) = _open.Pop();
            return end + 1;
        }
        // Kept now, because the branches below overwrite the caller's values.
        var before = (style, size, color);
        // The sign must follow the name directly, at 4 for size and 5 for color, so "<size =20>"
        // is text. Quotes around the value are dropped.
        var equals = tag.IndexOf('=');
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');
        Tag kind;
        if (tag.Equals("b", StringComparison.OrdinalIgnoreCase))
            (kind, style) = (Tag.Bold, style | FontStyle.Bold);
        else if (tag.Equals("i", StringComparison.OrdinalIgnoreCase))
            (kind, style) = (Tag.Italic, style | FontStyle.Italic);
        else if (equals == 4 && tag.StartsWith("size", StringComparison.OrdinalIgnoreCase)
            && float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var newSize) && newSize > 0)
            (kind, size) = (Tag.Size, newSize);
        else if (equals == 5 && tag.StartsWith("color", StringComparison.OrdinalIgnoreCase)
            && TryReadColor(value, color.A, out var newColor))
            (kind, color) = (Tag.Color, newColor);
        else
            return 0;
        _open.Push(new Open(kind, before.style, before.size, before.color));
        return end + 1;
    }

    /// <summary>A colour without alpha takes that of the text around it.</summary>
    static bool TryReadColor(ReadOnlySpan<char> text, byte alpha, out ByteColor color)
    {
        if (_namesBySpan.TryGetValue(text, out color))
        {
            color = color with { A = alpha };
            return true;
        }
        if (!text.StartsWith("#") || !Color.TryParse(text, out var read))
            return false;
        // Nine characters, as in "#FF000080", bring their own alpha. "#FF0000" in a text with
        // alpha 128 gets 128.
        color = text.Length == 9 ? read : (ByteColor)read with { A = alpha };
        return true;
    }

    static string NameOf(Tag tag) => tag switch { Tag.Bold => "b", Tag.Italic => "i", Tag.Size => "size", _ => "color" };
}

namespace Mirevo.Engine;

enum LetterKind : byte
{
    Ink,
    Space,
    /// <summary>A line break, part of a tag, or the second half of a character: takes no room.</summary>
    Hidden,
    Break,
}

/// <summary>One UTF-16 unit of a text: its glyph, look and place.</summary>
struct Letter
{
    public Glyph? Glyph;

    /// <summary>What is drawn, which may be another form of what was written.</summary>
    public int Character;

    public LetterKind Kind;
    public FontStyle Style;
    public ByteColor Color;
    public float Size;

    /// <summary>Moves it towards the letter before it, or away.</summary>
    public float Kerning;

    /// <summary>From the left end of the line to the pen.</summary>
    public float X;

    public readonly float Advance => Glyph is null ? 0 : Glyph.Advance * Size;
}

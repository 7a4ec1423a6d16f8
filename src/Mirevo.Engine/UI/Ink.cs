namespace Mirevo.Engine;

/// <summary>How a vertex finds its picture on the shared pages.</summary>
/// <param name="Channel">0 to 3: a glyph's distance field in that colour channel; or one of the constants.</param>
/// <param name="Edge">Distance at which a glyph ends: 128 is its own edge, less makes it fatter. 0 for pictures.</param>
readonly record struct Ink(byte Page, byte Channel = Ink.Coloured, byte Edge = 0)
{
    /// <summary>A picture with colours; on a page of its own where the control has its own texture.</summary>
    public const byte Coloured = 4;

    /// <summary>No picture at all: a plain area.</summary>
    public const byte Plain = 5;

    public bool IsGlyph => Edge != 0;
}

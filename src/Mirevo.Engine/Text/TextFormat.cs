namespace Mirevo.Engine;

/// <summary>Everything that decides about the size and order of letters, but for the room they have.</summary>
readonly record struct TextFormat(Font Font, float Size, FontStyle Style, float LineSpacing, bool RichText,
    bool RightToLeft, ByteColor Color);

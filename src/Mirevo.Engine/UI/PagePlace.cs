namespace Mirevo.Engine;

/// <summary>A pixel on the pages that sprites and glyphs share.</summary>
readonly record struct PagePlace(byte Page, int X, int Y);

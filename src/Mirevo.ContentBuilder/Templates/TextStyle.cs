namespace Mirevo.ContentBuilder;

/// <summary>How a kind of text looks everywhere.</summary>
/// <param name="OutlineWidth">In canvas units; 0 for none.</param>
sealed record TextStyle(float Size, bool Bold, string Color, float OutlineWidth, string OutlineColor, float LineSpacing);

namespace Mirevo.Engine;

/// <summary>A line as it was broken.</summary>
/// <param name="First">Index of its first character.</param>
/// <param name="End">Index after its last one, spaces and breaks included.</param>
/// <param name="Width">Without spaces at its end.</param>
/// <param name="Top">Distance of its upper edge from that of the text.</param>
/// <param name="Baseline">Distance of its base line from the upper edge of the text.</param>
public readonly record struct TextLine(int First, int End, float Width, float Top, float Height, float Baseline);

/*
 * Gives layouts the space before the content and the sum of both edges, for either axis.
 */
namespace Mirevo.Engine;

/// <summary>Free space along the inner edges.</summary>
public record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public readonly float Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    public readonly float Both(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}

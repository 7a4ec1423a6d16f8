/*
 * Lets layout code serve both directions with one formula.
 */
namespace Mirevo.Engine;

[Flags]
public enum Axes { None = 0, Horizontal = 1, Vertical = 2, Both = 3 }

static class AxesParts
{
    /// <summary>
    /// The axis number picks the bit: 0 tests Horizontal (1), 1 tests Vertical (2).
    /// </summary>
    public static bool Has(this Axes axes, Axis axis) => ((int)axes & 1 << (int)axis) != 0;

    public static float Along(this Vector2 value, Axis axis) => axis == Axis.Horizontal ? value.X : value.Y;

    public static Vector2 With(this Vector2 value, Axis axis, float along) =>
        axis == Axis.Horizontal ? value with { X = along } : value with { Y = along };
}

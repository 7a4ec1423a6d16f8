namespace Mirevo.Engine;

/// <summary>
/// What may be seen of a control, in sixteenths of a canvas unit. It travels with each vertex, so clips need no draw calls of their own.
/// </summary>
readonly record struct ClipArea(short Left, short Bottom, short Right, short Top)
{
    const float Parts = 16;

    public static readonly ClipArea Everything = new(short.MinValue, short.MinValue, short.MaxValue, short.MaxValue);

    public static ClipArea Of(Rect area) => new(Short(area.X), Short(area.Y), Short(area.Right), Short(area.Top));

    static short Short(float value) => (short)Math.Clamp(MathF.Round(value * Parts), short.MinValue, short.MaxValue);
}

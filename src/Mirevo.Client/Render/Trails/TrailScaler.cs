/*
 * Sizes a trail by its node's largest absolute scale, because its direction keeps changing.
 */
namespace Mirevo.Client.Render;

/// <inheritdoc/>
public class TrailScaler : WidthScaler
{
    [Optional] public Trail? Tr;

    protected override float Width
    {
        get => (Tr ??= Get<Trail>())?.WidthFactor ?? 1;
        set
        {
            if ((Tr ??= Get<Trail>()) is { } trail)
                trail.WidthFactor = value;
        }
    }

    /// <summary>
    /// Scale (-3, 2, 1) gives 3; "is var" matches every value.
    /// </summary>
    protected override float? ScaleNow => Vector3.Abs(Node.Scale) is var size ? Math.Max(size.X, Math.Max(size.Y, size.Z)) : null;
}

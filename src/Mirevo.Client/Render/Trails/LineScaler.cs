/*
 * Measures how far the node's scale stretches a line sideways, so the base class can set the
 * line's width from it.
 */
namespace Mirevo.Client.Render;

/// <inheritdoc/>
public class LineScaler : WidthScaler
{
    [Optional] public Line? Lr;

    protected override float Width
    {
        get => (Lr ??= Get<Line>())?.WidthFactor ?? 1;
        set
        {
            if ((Lr ??= Get<Line>()) is { } line)
                line.WidthFactor = value;
        }
    }

    /// <summary>Across the line, not along it.</summary>
    protected override float? ScaleNow
    {
        get
        {
            if ((Lr ??= Get<Line>()) is not { Count: > 1 } line)
                return null;
            var along = line.Get(line.Count - 1) - line.Get(0);
            // A line along X with scale (3, 2, 1) gives 2, since only Y lies across it.
            return along == Vector3.Zero ? null : (new Vector3(-along.Y, along.X, 0) / along.Length() * Node.Scale).Length();
        }
    }
}

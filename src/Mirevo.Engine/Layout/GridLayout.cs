namespace Mirevo.Engine;

public enum GridConstraint { Flexible, Columns, Rows }

public enum Corner { TopLeft, TopRight, BottomLeft, BottomRight }

/// <summary>Places children of equal size in rows and columns.</summary>
public sealed class GridLayout : LayoutGroup
{
    [Authored] Vector2 cellSize = new(100), spacing;
    [Authored] GridConstraint constraint;
    [Authored] int constraintCount = 2;
    [Authored] Corner startCorner;
    [Authored] Axis startAxis;

    public Vector2 CellSize { get => cellSize; set => Set(ref cellSize, value); }
    public Vector2 Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Flexible fills the width that there is.</summary>
    public GridConstraint Constraint { get => constraint; set => Set(ref constraint, value); }

    public int ConstraintCount { get => constraintCount; set => Set(ref constraintCount, Math.Max(1, value)); }
    public Corner StartCorner { get => startCorner; set => Set(ref startCorner, value); }

    /// <summary>Horizontal fills a row before it begins the next.</summary>
    public Axis StartAxis { get => startAxis; set => Set(ref startAxis, value); }

    protected override (float Min, float Preferred, float Flexible) MeasureChildren(Axis axis)
    {
        int least, wanted;
        if (constraint == GridConstraint.Flexible && axis == Axis.Horizontal)
            (least, wanted) = (1, (int)MathF.Ceiling(MathF.Sqrt(Placed.Count)));
        else
            least = wanted = axis == Axis.Horizontal ? Columns() : Lines(Columns());
        return (Extent(least, axis), Extent(wanted, axis), 0);
    }

    protected internal override void Apply(Axis axis)
    {
        if (Placed.Count == 0)
            return;
        var columns = Columns();
        var rows = Lines(columns);
        var perLine = startAxis == Axis.Horizontal ? columns : rows;
        var used = Extent(Math.Min(Placed.Count, axis == Axis.Horizontal ? columns : rows), axis);
        var start = Padding.Before(axis) + (RectNode.Size.Along(axis) - used) * ChildAlign.Share(axis);
        var isReversed = axis == Axis.Horizontal
            ? startCorner is Corner.TopRight or Corner.BottomRight : startCorner is Corner.BottomLeft or Corner.BottomRight;
        for (var i = 0; i < Placed.Count; i++)
        {
            var cell = axis == startAxis ? i % perLine : i / perLine;
            if (isReversed)
                cell = (axis == Axis.Horizontal ? columns : rows) - 1 - cell;
            Place(Placed[i], axis, start + cell * (cellSize.Along(axis) + spacing.Along(axis)), cellSize.Along(axis));
        }
    }

    float Extent(int cells, Axis axis) =>
        cells * (cellSize.Along(axis) + spacing.Along(axis)) - (cells > 0 ? spacing.Along(axis) : 0) + Padding.Both(axis);

    int Columns() => constraint switch
    {
        GridConstraint.Columns => constraintCount,
        GridConstraint.Rows => Lines(constraintCount),
        _ => Math.Max(1, (int)((RectNode.Size.X - Padding.Both(Axis.Horizontal) + spacing.X + .001f) / (cellSize.X + spacing.X))),
    };

    int Lines(int perLine) => constraint == GridConstraint.Rows && perLine != constraintCount
        ? constraintCount
        : (Placed.Count + perLine - 1) / Math.Max(1, perLine);
}

/*
 * Measures and places children in cells of one set size, whatever the children ask for.
 * LayoutGroup fills Placed before MeasureChildren runs, and Apply works on that same list. Both
 * take the shape of the grid from Columns and Lines, which read the constraint. A flexible grid
 * derives its columns from the node's width, so the width must be settled before the vertical axis
 * is measured, as Layout does.
 */
namespace Mirevo.Engine;

public enum GridConstraint { Flexible, Columns, Rows }

public enum Corner { TopLeft, TopRight, BottomLeft, BottomRight }

/// <summary>Places children of equal size in rows and columns.</summary>
public sealed class GridLayout : LayoutGroup
{
    [Authored] Vector2 _cellSize = new(100), _spacing;
    [Authored] GridConstraint _constraint;
    [Authored] int _constraintCount = 2;
    [Authored] Corner _startCorner;
    [Authored] Axis _startAxis;

    public Vector2 CellSize { get => _cellSize; set => Set(ref _cellSize, value); }
    public Vector2 Spacing { get => _spacing; set => Set(ref _spacing, value); }

    /// <summary>Flexible fills the width that there is.</summary>
    public GridConstraint Constraint { get => _constraint; set => Set(ref _constraint, value); }

    public int ConstraintCount { get => _constraintCount; set => Set(ref _constraintCount, Math.Max(1, value)); }
    public Corner StartCorner { get => _startCorner; set => Set(ref _startCorner, value); }

    /// <summary>Horizontal fills a row before it begins the next.</summary>
    public Axis StartAxis { get => _startAxis; set => Set(ref _startAxis, value); }

    protected override (float Min, float Preferred, float Flexible) MeasureChildren(Axis axis)
    {
        int least, wanted;
        // A flexible grid can shrink to one column and prefers a nearly square shape: 7 children
        // ask for 3 columns.
        if (_constraint == GridConstraint.Flexible && axis == Axis.Horizontal)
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
        var perLine = _startAxis == Axis.Horizontal ? columns : rows;
        var used = Extent(Math.Min(Placed.Count, axis == Axis.Horizontal ? columns : rows), axis);
        // Extent already holds the padding, so the difference is only the room left over.
        var start = Padding.Before(axis) + (RectNode.Size.Along(axis) - used) * ChildAlign.Share(axis);
        var isReversed = axis == Axis.Horizontal
            ? _startCorner is Corner.TopRight or Corner.BottomRight : _startCorner is Corner.BottomLeft or Corner.BottomRight;
        for (var i = 0; i < Placed.Count; i++)
        {
            var cell = axis == _startAxis ? i % perLine : i / perLine;
            if (isReversed)
                cell = (axis == Axis.Horizontal ? columns : rows) - 1 - cell;
            Place(Placed[i], axis, start + cell * (_cellSize.Along(axis) + _spacing.Along(axis)), _cellSize.Along(axis));
        }
    }

    float Extent(int cells, Axis axis) =>
        cells * (_cellSize.Along(axis) + _spacing.Along(axis)) - (cells > 0 ? _spacing.Along(axis) : 0) + Padding.Both(axis);

    /// <summary>
    /// Flexible adds one spacing because n cells have n − 1 gaps, and .001 against rounding: width
    /// 320, cells of 100 and spacing 10 give 330.001 / 110, so 3.
    /// </summary>
    int Columns() => _constraint switch
    {
        GridConstraint.Columns => _constraintCount,
        GridConstraint.Rows => Lines(_constraintCount),
        _ => Math.Max(1, (int)((RectNode.Size.X - Padding.Both(Axis.Horizontal) + _spacing.X + .001f) / (_cellSize.X + _spacing.X))),
    };

    /// <summary>
    /// Rounds up: 7 children at 3 per line need 3 lines. Under Rows, Columns passes the row count
    /// to learn the columns; any other argument returns the fixed row count.
    /// </summary>
    int Lines(int perLine) => _constraint == GridConstraint.Rows && perLine != _constraintCount
        ? _constraintCount
        : (Placed.Count + perLine - 1) / Math.Max(1, perLine);
}

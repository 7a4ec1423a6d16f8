/*
 * Holds authored sizes and hands them to Layout, which asks each source on a node and lets the
 * highest priority decide. A changed value marks the node, so that the layout around it is solved
 * again before the next drawing.
 */
namespace Mirevo.Engine;

/// <summary>Says how large its node should be, whatever text, picture or group on it would ask for. −1 leaves the answer to them.</summary>
public sealed class LayoutElement : Component, ILayoutSource
{
    [Authored] float _minWidth = -1, _minHeight = -1, _preferredWidth = -1, _preferredHeight = -1;
    [Authored] float _flexibleWidth = -1, _flexibleHeight = -1;
    /// <summary>
    /// Counts only while this component is enabled, since LayoutGroup.Measure tests both.
    /// </summary>
    [Authored] bool _ignore;

    public float MinWidth { get => _minWidth; set => Set(ref _minWidth, value); }
    public float MinHeight { get => _minHeight; set => Set(ref _minHeight, value); }
    public float PreferredWidth { get => _preferredWidth; set => Set(ref _preferredWidth, value); }
    public float PreferredHeight { get => _preferredHeight; set => Set(ref _preferredHeight, value); }
    public float FlexibleWidth { get => _flexibleWidth; set => Set(ref _flexibleWidth, value); }
    public float FlexibleHeight { get => _flexibleHeight; set => Set(ref _flexibleHeight, value); }

    /// <summary>The group above neither counts nor moves this node.</summary>
    public bool Ignore { get => _ignore; set => Set(ref _ignore, value); }

    /// <summary>
    /// Beats the default of 0 that groups have: a min width of 50 here wins over a group that asks
    /// for 80. Negative answers are skipped before priorities are compared, so −1 lets the others
    /// through.
    /// </summary>
    int ILayoutSource.LayoutPriority => 1;

    public float LayoutSize(Axis axis, LayoutMeasure measure) => (axis, measure) switch
    {
        (Axis.Horizontal, LayoutMeasure.Min) => _minWidth,
        (Axis.Horizontal, LayoutMeasure.Preferred) => _preferredWidth,
        (Axis.Horizontal, _) => _flexibleWidth,
        (_, LayoutMeasure.Min) => _minHeight,
        (_, LayoutMeasure.Preferred) => _preferredHeight,
        _ => _flexibleHeight,
    };

    protected override void HookEnable() => Node.TouchTree();

    protected override void HookDisable() => Node.TouchTree();

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Mark();
    }

    void Mark()
    {
        // Nodes outside the active tree are not marked.
        if (Node is RectNode { ActiveInTree: true } rect)
            Layout.Mark(rect);
    }
}

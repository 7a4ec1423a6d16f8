namespace Mirevo.Engine;

/// <summary>Says how large its node should be, whatever text, picture or group on it would ask for. −1 leaves the answer to them.</summary>
public sealed class LayoutElement : Component, ILayoutSource
{
    [Authored] float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth = -1, flexibleHeight = -1;
    [Authored] bool ignore;

    public float MinWidth { get => minWidth; set => Set(ref minWidth, value); }
    public float MinHeight { get => minHeight; set => Set(ref minHeight, value); }
    public float PreferredWidth { get => preferredWidth; set => Set(ref preferredWidth, value); }
    public float PreferredHeight { get => preferredHeight; set => Set(ref preferredHeight, value); }
    public float FlexibleWidth { get => flexibleWidth; set => Set(ref flexibleWidth, value); }
    public float FlexibleHeight { get => flexibleHeight; set => Set(ref flexibleHeight, value); }

    /// <summary>The group above neither counts nor moves this node.</summary>
    public bool Ignore { get => ignore; set => Set(ref ignore, value); }

    int ILayoutSource.LayoutPriority => 1;

    public float LayoutSize(Axis axis, LayoutMeasure measure) => (axis, measure) switch
    {
        (Axis.Horizontal, LayoutMeasure.Min) => minWidth,
        (Axis.Horizontal, LayoutMeasure.Preferred) => preferredWidth,
        (Axis.Horizontal, _) => flexibleWidth,
        (_, LayoutMeasure.Min) => minHeight,
        (_, LayoutMeasure.Preferred) => preferredHeight,
        _ => flexibleHeight,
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
        if (Node is RectNode { ActiveInTree: true } rect)
            Layout.Mark(rect);
    }
}

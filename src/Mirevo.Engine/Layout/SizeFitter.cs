namespace Mirevo.Engine;

public enum Fit { None, Min, Preferred }

/// <summary>Gives its node the size that the content asks for.</summary>
public sealed class SizeFitter : Component
{
    [Authored] Fit width, height;

    public Fit Width { get => width; set => Set(ref width, value); }
    public Fit Height { get => height; set => Set(ref height, value); }

    /// <summary>Sets the size at once.</summary>
    public void Apply(Axis axis)
    {
        var fit = axis == Axis.Horizontal ? width : height;
        if (fit == Fit.None || !Layout.IsAsked(RectNode))
            return;
        RectNode.SetSize(axis, Layout.Size(RectNode, axis, fit == Fit.Min ? LayoutMeasure.Min : LayoutMeasure.Preferred));
    }

    protected override void HookEnable() => Mark();

    protected override void HookRectChanged() => Mark();

    void Set(ref Fit field, Fit value)
    {
        if (field == value)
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

/*
 * Sets a node's size from what its layout sources ask for. Layout calls Apply after measuring an
 * axis and before the node's groups place their children, as these divide the new size.
 */
namespace Mirevo.Engine;

public enum Fit { None, Min, Preferred }

/// <summary>Gives its node the size that the content asks for.</summary>
public sealed class SizeFitter : Component
{
    [Authored] Fit _width, _height;

    public Fit Width { get => _width; set => Set(ref _width, value); }
    public Fit Height { get => _height; set => Set(ref _height, value); }

    /// <summary>Sets the size at once.</summary>
    public void Apply(Axis axis)
    {
        var fit = axis == Axis.Horizontal ? _width : _height;
        // With no source at work Layout.Size would return 0 and the node would collapse, so its
        // size is left alone.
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

namespace Mirevo.Engine;

/// <summary>Cuts everything below its node to the shape of the picture on it: clear parts hide, and take no presses.</summary>
public sealed class ShapeMask : Component, IHitFilter
{
    [Authored] bool _showGraphic = true;

    /// <summary>Whether the picture itself is seen, too.</summary>
    public bool ShowGraphic
    {
        get => _showGraphic;
        set
        {
            if (_showGraphic == value)
                return;
            _showGraphic = value;
            Shape?.MarkMaterial();
        }
    }

    /// <summary>The picture that cuts.</summary>
    public Image? Shape => Get<Image>();

    public bool Accepts(Vector2 point, Camera? camera)
    {
        if (Shape is not { } shape || shape.Canvas is not { } canvas)
            return true;
        return shape.CoverageAt(Node.PointToLocal(canvas.ScreenToWorld(point)).AsVector2()) > .5f;
    }

    protected override void HookEnable() => Node.TouchTree();

    protected override void HookDisable() => Node.TouchTree();
}

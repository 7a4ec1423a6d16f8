namespace Mirevo.Engine;

/// <summary>Cuts everything on its node and below to the node's rectangle, also for presses.</summary>
public sealed class RectClip : Component
{
    [Authored] Padding _padding;

    /// <summary>Drawn in from the edges; below 0 lets the content stand out.</summary>
    public Padding Padding { get => _padding; set => _padding = value; }

    internal Rect Area
    {
        get
        {
            var rect = RectNode.Rect;
            return new Rect(rect.X + _padding.Left, rect.Y + _padding.Bottom, rect.Width - _padding.Left - _padding.Right,
                rect.Height - _padding.Top - _padding.Bottom);
        }
    }

    protected override void HookEnable() => Node.TouchTree();

    protected override void HookDisable() => Node.TouchTree();
}

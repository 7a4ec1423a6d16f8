namespace Mirevo.Engine;

/// <summary>Cuts everything on its node and below to the node's rectangle, also for presses.</summary>
public sealed class RectClip : Component
{
    [Authored] Padding padding;

    /// <summary>Drawn in from the edges; below 0 lets the content stand out.</summary>
    public Padding Padding { get => padding; set => padding = value; }

    internal Rect Area
    {
        get
        {
            var rect = RectNode.Rect;
            return new Rect(rect.X + padding.Left, rect.Y + padding.Bottom, rect.Width - padding.Left - padding.Right,
                rect.Height - padding.Top - padding.Bottom);
        }
    }

    protected override void HookEnable() => Node.TouchTree();

    protected override void HookDisable() => Node.TouchTree();
}

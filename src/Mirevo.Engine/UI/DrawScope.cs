namespace Mirevo.Engine;

/// <summary>
/// What controls share because of the nodes above them: transparency, clip, mask, and whether they take presses. Canvases use their
/// scopes again and again: rows come and go all the time while a list is scrolled.
/// </summary>
sealed class DrawScope
{
    /// <summary>All there is, for controls without a clip.</summary>
    static readonly Rect _everything = new(-1e6f, -1e6f, 2e6f, 2e6f);

    /// <summary>What fades so slowly need not do it in every frame.</summary>
    const float Slight = 1 / 50f;

    DrawScope? _parent;

    /// <summary>A group, a clip, a mask or a canvas; none while the scope is not in use.</summary>
    Component? _cause;

    /// <summary>Whether the canvases take pointers, and whether the groups stop them.</summary>
    bool _isHeard = true, _isSolid = true;

    /// <summary>Of the mask's picture.</summary>
    uint _cut;

    public float Alpha { get; private set; } = 1;

    /// <summary>In the space of the canvas.</summary>
    public Rect Area { get; private set; } = _everything;

    public bool TakesHits => _isHeard && _isSolid;

    /// <summary>The nearest one.</summary>
    public ShapeMask? Mask { get; private set; }

    /// <summary>The one around <see cref="Mask"/>.</summary>
    public ShapeMask? OuterMask { get; private set; }

    /// <summary>Rises when controls must be drawn anew because of it.</summary>
    public uint Version { get; private set; }

    public void Begin(DrawScope? parent, Component cause)
    {
        (_parent, _cause) = (parent, cause);
        Mask = cause as ShapeMask ?? parent?.Mask;
        OuterMask = cause is ShapeMask ? parent?.Mask : parent?.OuterMask;
    }

    public void End() => (_parent, _cause, Mask, OuterMask) = (null, null, null, null);

    /// <summary>Parents come first.</summary>
    public void Refresh(in Matrix4x4 toCanvas)
    {
        var (alpha, area) = _parent == null ? (1, _everything) : (_parent.Alpha, _parent.Area);
        (_isHeard, _isSolid) = _parent == null ? (true, true) : (_parent._isHeard, _parent._isSolid);
        var shape = _parent?._cut ?? 0;
        switch (_cause)
        {
            case CanvasGroup group:
                if (group.IgnoreParentGroups)
                    (alpha, _isSolid) = (1, true);
                alpha *= group.Alpha;
                _isSolid &= group.BlocksHits;
                break;
            case RectClip clip: area = area.Clipped(InCanvas(clip.RectNode, clip.Area, toCanvas)); break;
            case ShapeMask mask:
                area = area.Clipped(InCanvas(mask.RectNode, mask.RectNode.Rect, toCanvas));
                shape = mask.Shape?.DrawVersion ?? 0;
                break;
            case Canvas canvas:
                _isHeard &= canvas.Get<CanvasRaycaster>() is { IsActive: true };
                if (canvas.IsScreen)
                    area = area.Clipped(InCanvas(canvas.RectNode, canvas.RectNode.Rect, toCanvas));
                break;
        }
        var isSame = alpha == Alpha || Quality.WorldWaits && MathF.Abs(alpha - Alpha) < Slight;
        if (isSame && area == Area && shape == _cut)
            return;
        (Alpha, Area, _cut) = (alpha, area, shape);
        Version++;
    }

    /// <summary>The upright rectangle around a rectangle of a node.</summary>
    static Rect InCanvas(RectNode node, Rect rect, in Matrix4x4 toCanvas)
    {
        var matrix = node.Matrix * toCanvas;
        return rect.Transformed(new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42));
    }
}

namespace Mirevo.Client.UI;

/// <summary>On each panel that the player opens, or that explains what the mouse rests on. <see cref="Unasked"/> things keep off it.</summary>
public class Reading : Component
{
    static readonly List<Reading> _open = [];

    /// <summary>Whether a panel in this place lies on any of it, seen or not.</summary>
    public static bool IsBelow(RectNode place)
    {
        var area = AreaOf(place);
        foreach (var panel in _open) // each frame: a lambda would need memory
            if (AreaOf(panel.RectNode).Overlaps(area))
                return true;
        return false;
    }

    protected override void HookEnable() => _open.Add(this);

    protected override void HookDisable() => _open.Remove(this);

    static Rect AreaOf(RectNode panel)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        panel.GetWorldCorners(corners);
        return Rect.Between(corners[0].AsVector2(), corners[2].AsVector2());
    }
}

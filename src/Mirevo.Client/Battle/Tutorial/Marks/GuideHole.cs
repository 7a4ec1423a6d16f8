namespace Mirevo.Client.Battle;

/// <summary>
/// Covers the screen around the tutorial's frame, with four panes. They darken, or keep presses away from everything that isn't framed.
/// </summary>
[Order(1000)]
public class GuideHole : Component
{
    /// <summary>Left free. Without one, what the tutorial frames.</summary>
    [Optional] public RectNode? Frame;

    /// <summary>Left, right, below and above.</summary>
    public RectNode[] Panes = [];

    /// <summary>Keeps presses away, also from the frame unless the player is asked to do something with it.</summary>
    public bool IsForPresses;

    /// <summary>The frame is round outside, and this far from there its line covers the corners of the hole.</summary>
    const float Corner = 8;

    Rect _hole = new(0, 0, -1, -1);

    protected override void HookWake()
    {
        if (IsForPresses)
            foreach (var pane in Panes)
                InputListenerManager.RegisterInputEvent(pane, new InputCallback(), PriorityType.UITigger);
    }

    protected override void HookEnable() => Follow();

    protected override void HookLateUpdate() => Follow();

    void Follow()
    {
        var isAway = UIBattleHelper.IsHandFull; // what is dragged has to find its place
        foreach (var pane in Panes)
            pane.SetActive(!isAway);
        var area = RectNode.Rect;
        var hole = HoleIn(area);
        if (isAway || hole == _hole)
            return;
        _hole = hole;
        var (left, below) = (hole.X - area.X, hole.Y - area.Y);
        Lay(Panes[0], 0, left, 0, area.Height);
        Lay(Panes[1], left + hole.Width, area.Width - left - hole.Width, 0, area.Height);
        Lay(Panes[2], left, hole.Width, 0, below);
        Lay(Panes[3], left, hole.Width, below + hole.Height, area.Height - below - hole.Height);
    }

    Rect HoleIn(Rect area)
    {
        if ((Frame ?? UIGuideTipView.Instance?.ImageSwitch_Target.RectTrans) is not { ActiveInTree: true } frame
            || IsForPresses && UIGuideTipView.Instance?.ViewData is not { GuideWindowType: GuideTipViewData.GuideWindow.Presenter })
            return new Rect(area.X, area.Y, 0, 0);
        var middle = Node.PointToLocal(frame.PointToWorld(new Vector3(frame.Rect.Center, 0))).AsVector2();
        var half = frame.Size / 2 - new Vector2(Corner);
        var (low, high) = (middle - half, middle + half);
        low = Vector2.Clamp(low, new(area.X, area.Y), new(area.Right, area.Top));
        high = Vector2.Clamp(high, low, new(area.Right, area.Top));
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    static void Lay(RectNode pane, float x, float width, float y, float height)
    {
        pane.SetInset(Edge.Left, x, Math.Max(0, width));
        pane.SetInset(Edge.Bottom, y, Math.Max(0, height));
    }
}

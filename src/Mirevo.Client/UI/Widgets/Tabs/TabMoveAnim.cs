namespace Mirevo.Client.UI;

/// <summary>Slides a highlight or panel between two points.</summary>
public class TabMoveAnim : Component
{
    public RectNode OriginPoint;
    public RectNode TargetPoint;

    /// <summary>Defaults to the usual curve of tweens.</summary>
    [Optional] public Curve? AnimCurve;

    /// <summary>Duration in seconds, despite its name.</summary>
    public float MoveSpeed;

    /// <summary>True to move horizontally, false to move vertically.</summary>
    public bool MoveXAxis = true;

    /// <summary>Slides in automatically the first time it appears.</summary>
    public bool TagAuto = true;

    /// <summary>Slides to the target or back. Always starts from the other end, even in the middle of a slide.</summary>
    public void Show(bool bShow)
    {
        Tween.KillAll(Node);
        var (from, to) = bShow ? (OriginPoint, TargetPoint) : (TargetPoint, OriginPoint);
        Node.LocalPosition = from.LocalPosition;
        var slide = MoveXAxis
            ? Tween.MoveLocalX(Node, to.LocalPosition.X, MoveSpeed) : Tween.MoveLocalY(Node, to.LocalPosition.Y, MoveSpeed);
        if (AnimCurve is not null)
            slide.SetEase(AnimCurve);
    }

    protected override void HookStart()
    {
        if (TagAuto)
            Show(bShow: true);
    }
}

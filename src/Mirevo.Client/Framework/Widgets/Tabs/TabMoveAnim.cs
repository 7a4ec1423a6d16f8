namespace Mirevo.Client.Framework;

/// <summary>Slides a highlight or panel between two points.</summary>
public class TabMoveAnim : Component
{
    public RectNode OriginPoint;
    public RectNode TargetPoint;

    /// <summary>None means the usual way of all tweens.</summary>
    [Optional] public Curve? AnimCurve;

    /// <summary>Duration in seconds, despite its name.</summary>
    public float MoveSpeed;

    /// <summary>Sideways; otherwise up and down.</summary>
    public bool MoveXAxis = true;

    /// <summary>Slides once by itself when it is first seen.</summary>
    public bool TagAuto = true;

    /// <summary>Slides to the target, or back. It always begins at the other point, also in the middle of a slide.</summary>
    public void Show(bool bShow)
    {
        Tween.KillAll(Node);
        var (from, to) = bShow ? (OriginPoint, TargetPoint) : (TargetPoint, OriginPoint);
        Node.LocalPosition = from.LocalPosition;
        var slide = MoveXAxis ? Tween.MoveLocalX(Node, to.LocalPosition.X, MoveSpeed) : Tween.MoveLocalY(Node, to.LocalPosition.Y, MoveSpeed);
        if (AnimCurve is not null)
            slide.SetEase(AnimCurve);
    }

    protected override void HookStart()
    {
        if (TagAuto)
            Show(bShow: true);
    }
}

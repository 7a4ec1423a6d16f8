using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Base of all that is followed. A kind only says where its target is.</summary>
public abstract class BaseFollow : IGuideFollow
{
    public Node? FollowObj;
    public Vector3 OffsetPos;

    /// <summary>The mark takes the size of a control and this much more on each side. Below 0 it keeps its own.</summary>
    public float Margin = -1;

    static readonly Color _glow = Palette.Of("lantern");

    Node? _findTarget;
    OutLineTargetComponent? _outline;
    Routine? _followRoutine;

    public void Start()
    {
        if (_followRoutine is not null || FollowObj == null)
            return;
        _findTarget = FindTarget();
        _followRoutine = GuideManager.Instance.StartRoutine(Run());
    }

    public void Cancel()
    {
        if (_followRoutine is null)
            return;
        _followRoutine.Stop();
        _followRoutine = null;
        _findTarget = null;
        Outline(null);
        FollowOver();
    }

    public Node? GetFollowPoint() => FollowObj;

    protected abstract Node? FindTarget();

    /// <summary>The target moves to something else, as when a card was bought.</summary>
    protected virtual bool IsChanging => false;

    /// <summary>A control in the same row, up to which the mark reaches. Null for the target alone.</summary>
    protected virtual RectNode? End => null;

    /// <summary>What glows meanwhile; null for nothing.</summary>
    protected virtual Node? FigureOf(Node target) => null;

    protected virtual void FollowOver() { }

    IEnumerator Run()
    {
        while (true)
        {
            if (IsChanging || _findTarget == null || _findTarget.IsDestroyed)
                _findTarget = FindTarget();
            FollowObj!.SetActive(_findTarget is { ActiveInTree: true });
            if (_findTarget is { } target)
                Put(FollowObj, target);
            Outline(_findTarget is { } found ? FigureOf(found) : null);
            yield return null;
        }
    }

    void Outline(Node? figure)
    {
        if (ReferenceEquals(_outline?.Node, figure))
            return;
        _outline.Destroy();
        _outline = figure?.Add<OutLineTargetComponent>();
        _outline?.color = _glow;
    }

    void Put(Node mark, Node target)
    {
        if (target is not RectNode control)
        {
            mark.Position = GuidePlaces.OnScreen(target.Position) + OffsetPos * mark.Scale;
            return;
        }
        var way = End is { } end ? end.LocalPosition - control.LocalPosition : default;
        mark.Position = control.PointToWorld(new Vector3(control.Rect.Center, 0) + way / 2 + OffsetPos);
        if (Margin >= 0 && mark is RectNode frame)
            frame.SetSize(control.Size + Vector2.Abs(way.AsVector2()) + new Vector2(2 * Margin));
    }
}

/*
 * Moves a node along one axis of its local position. Left, Right, Up and Down first displace the
 * node by the offset and bring it back, while the To variants start at its current place and lead
 * away from it. Begin records that place, and HookDestroy relies on it to undo a slide in that was
 * cut short.
 */
namespace Mirevo.Client.UI;

/// <summary>Slides a control in or out.</summary>
/// <inheritdoc/>
public class UITweenMove : SelfTween
{
    public MoveType moveType;

    /// <summary>Distance in units.</summary>
    public float offset;

    /// <summary>
    /// Local position at the time Begin runs, not when Play is called.
    /// </summary>
    Vector3 _place;

    public static UITweenMove Play(Node go, float offset, float duration, float delay = 0, LoopKind loopType = LoopKind.Yoyo,
        MoveType moveType = MoveType.None, bool playOnce = false, bool isPush = false, Curve? curve = null, Action? action = null)
    {
        var tween = Put<UITweenMove>(go, duration, delay, loopType, playOnce, isPush, curve, action);
        (tween.moveType, tween.offset) = (moveType, offset);
        return tween;
    }

    /// <summary>Restores the position, so that a new tween doesn't start from a wrong place.</summary>
    protected override void HookDestroy()
    {
        // Has to come before the base call, which can kill the tween and so make IsUnderWay false.
        // Only the animated axis is written back, so changes to the other axes survive. Slides out
        // stay where they were stopped.
        if (IsUnderWay && moveType is (MoveType.Left or MoveType.Right))
            Node.LocalPosition = Node.LocalPosition with { X = _place.X };
        else if (IsUnderWay && moveType is (MoveType.Up or MoveType.Down))
            Node.LocalPosition = Node.LocalPosition with { Y = _place.Y };
        base.HookDestroy();
    }

    protected override Tween Begin()
    {
        _place = Node.LocalPosition;
        switch (moveType)
        {
            case MoveType.Left: return ComeAlong(new Vector3(-offset, 0, 0));
            case MoveType.Right: return ComeAlong(new Vector3(offset, 0, 0));
            case MoveType.Up: return ComeAlong(new Vector3(0, offset, 0));
            case MoveType.Down: return ComeAlong(new Vector3(0, -offset, 0));
            case MoveType.ToUp: return Tween.MoveLocalY(Node, _place.Y + offset, duration);
            case MoveType.ToDown: return Tween.MoveLocalY(Node, _place.Y - offset, duration);
            case MoveType.TOLeft: return Tween.MoveLocalX(Node, _place.X - offset, duration);
            case MoveType.ToRight: return Tween.MoveLocalX(Node, _place.X + offset, duration);
            default: return default;
        }

        // Displaces the node at once, so it already waits there during a delay. With Left, offset
        // 100 and X at 20, it jumps to -80 and slides back to 20.
        Tween ComeAlong(Vector3 way)
        {
            Node.LocalPosition = _place + way;
            return way.X != 0 ? Tween.MoveLocalX(Node, _place.X, duration) : Tween.MoveLocalY(Node, _place.Y, duration);
        }
    }
}

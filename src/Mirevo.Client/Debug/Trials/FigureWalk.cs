/*
 * Repeats a cycle of setting off, advancing and resting as long as Way is not None. SetOff picks a
 * goal and turns the figure, Advance moves it by Speed each update, and Arrive puts it on the goal
 * and starts the rest. The stretch lies between _from and _to, and the share of it already covered
 * decides the height of a jump and the moment of its animation.
 */
namespace Mirevo.Client.Debug;

/// <summary>A figure that wanders over a small board, from one random cell to the next.</summary>
public class FigureWalk : Component
{
    const float Height = 5, Near = .1f, Fade = .2f, ShortestRest = .5f, LongestRest = 1;

    static readonly NameHash _run = "run", _jump = "jump";

    Vector3 _from, _to;
    float _rest;
    bool _isMoving;

    public enum AnimType { None = 0, Jump = 1, Run = 2 }

    public AnimType Way { get; set; }

    /// <summary>Units per second.</summary>
    public float Speed { get; set; }

    /// <summary>How much of the jump has been played when it lands.</summary>
    public float LandingRatio { get; set; } = .8f;

    public Animator RoleAnimator { get; private set; }

    public void Play(string movement)
    {
        if (!RoleAnimator.HasState(movement))
            throw new DebugFault(Localization.GetText("Debug_NoMovement", movement));
        RoleAnimator.Play(movement);
    }

    /// <summary>A point of the arc between two places.</summary>
    internal static Vector3 GetJumpPos(Vector3 start, Vector3 target, float t)
    {
        t = Math.Clamp(t, 0, 1);
        // Being a control point, it lifts the arc by only half of Height, 2.5 at t = .5.
        var middle = (start + target) / 2 + new Vector3(0, Height, 0);
        return Vector3.Lerp(Vector3.Lerp(start, middle, t), Vector3.Lerp(middle, target, t), t);
    }

    protected override void HookWake()
    {
        RoleAnimator = GetBelow<Animator>(includeInactive: true)!;
        // The first stretch begins where the figure already stands.
        _from = _to = Node.LocalPosition;
    }

    protected override void HookUpdate()
    {
        if (Way == AnimType.None)
            return;
        if (_rest > 0)
        {
            _rest -= Time.Delta;
            return;
        }
        if (!_isMoving)
            SetOff();
        Advance();
    }

    void SetOff()
    {
        _isMoving = true;
        _to = new Vector3(Rand.Shared.Range(-3, 3) - .5f, 0, Rand.Shared.Range(-4, 4) - .5f);
        // The angle is measured from the Z axis: a goal straight along Z gives 0, one along X
        // gives 90 degrees.
        Node.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(_to.X - _from.X, _to.Z - _from.Z));
        if (Way == AnimType.Run)
            RoleAnimator.CrossFade(_run, Fade);
    }

    void Advance()
    {
        // A jump has lifted the node, so the height is dropped to measure progress along the
        // ground alone.
        var place = Node.LocalPosition with { Y = 0 };
        var left = _to - place;
        // A step that would overshoot ends on the goal. At Speed 2 and .05 seconds that applies to
        // the last .1 units.
        place = left.Length() <= Speed * Time.Delta ? _to : place + Vector3.Normalize(left) * Speed * Time.Delta;
        var way = Vector3.Distance(_from, _to);
        // If the new goal equals the old one, the way is 0 and counts as covered, which avoids a
        // division by zero.
        var covered = way > 0 ? Vector3.Distance(_from, place) / way : 1;
        if (Way == AnimType.Jump && RoleAnimator.HasState(_jump))
        {
            Node.LocalPosition = GetJumpPos(_from, _to, covered);
            // With a ratio of .8 the animation stands at .4 halfway and at .8 on landing. A figure
            // without this state slides along the ground instead.
            RoleAnimator.Play(_jump, Math.Clamp(covered * LandingRatio, 0, 1));
        }
        else
        {
            Node.LocalPosition = place;
        }
        if (Vector3.Distance(place, _to) < Near)
            Arrive();
    }

    void Arrive()
    {
        (_from, _isMoving) = (_to, false);
        // Advance may stop up to Near short of the goal, in a jump still slightly above the
        // ground; this removes the remainder before the next stretch.
        Node.LocalPosition = _to;
        _rest = Rand.Shared.Range(ShortestRest, LongestRest);
        if (Way == AnimType.Run)
            RoleAnimator.CrossFade("idle", Fade);
    }
}

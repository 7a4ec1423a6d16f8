/*
 * Works out each step from the rotation that Begin noted, not from the step before, so rounding
 * errors do not add up and the clock may seek either way.
 */
namespace Mirevo.Engine;

/// <summary>Turns a node by angles, on top of how it stood.</summary>
sealed class TurnRun : TweenRun
{
    Quaternion _start;
    Vector3 _angles;
    bool _inWorld;

    public static Tween Start(Node node, Vector3 angles, bool inWorld, float duration)
    {
        var run = TweenPool<TurnRun>.Take();
        (run._angles, run._inWorld) = (angles, inWorld);
        run.Open(node, duration);
        return new(run);
    }

    protected override void Begin() => _start = _inWorld ? ((Node)Target!).Rotation : ((Node)Target!).LocalRotation;

    protected override void Show(float share, int rounds)
    {
        // Scaling the angles keeps full turns: 720 degrees at a share of 0.25 are 180. Below, the
        // right factor applies first, so the order picks world or own axes.
        var turn = Node.FromAngles(_angles * (share + rounds));
        if (_inWorld)
            ((Node)Target!).Rotation = turn * _start;
        else
            ((Node)Target!).LocalRotation = _start * turn;
    }

    protected override void GiveBack() => TweenPool<TurnRun>.Return(this);
}

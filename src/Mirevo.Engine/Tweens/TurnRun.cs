namespace Mirevo.Engine;

/// <summary>Turns a node by angles, on top of how it stood.</summary>
sealed class TurnRun : TweenRun
{
    Quaternion start;
    Vector3 angles;
    bool inWorld;

    public static Tween Start(Node node, Vector3 angles, bool inWorld, float duration)
    {
        var run = TweenPool<TurnRun>.Take();
        (run.angles, run.inWorld) = (angles, inWorld);
        run.Open(node, duration);
        return new(run);
    }

    protected override void Begin() => start = inWorld ? ((Node)Target!).Rotation : ((Node)Target!).LocalRotation;

    protected override void Show(float share, int rounds)
    {
        var turn = Node.FromAngles(angles * (share + rounds));
        if (inWorld)
            ((Node)Target!).Rotation = turn * start;
        else
            ((Node)Target!).LocalRotation = start * turn;
    }

    protected override void GiveBack() => TweenPool<TurnRun>.Return(this);
}

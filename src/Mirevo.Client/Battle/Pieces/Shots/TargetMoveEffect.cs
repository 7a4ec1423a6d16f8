namespace Mirevo.Client.Battle;

/// <summary>Flies an effect to a node, swaying a little, and stays there for a while before it goes back to its pool.</summary>
public class TargetMoveEffect : Component
{
    const float Sway = .1f, SwaySpeed = 10;

    State _state;
    Node? _target;
    Vector3 _from;
    float _time, _flyTime, _standTime;

    public enum State { UN_KNOW, FLY, STAND }

    /// <param name="flyTime">Seconds, like the other.</param>
    public void SetData(float flyTime, float standTime, Node target)
    {
        (_flyTime, _standTime, _target) = (flyTime, standTime, target);
        (_state, _time, _from) = (State.FLY, 0, Node.Position);
    }

    protected override void HookUpdate()
    {
        if (_state == State.UN_KNOW)
            return;
        if (_target is not { IsDestroyed: false } target)
            End(); // the match is over, or the piece is gone
        else if (_state == State.FLY)
            Fly(target);
        else if ((_time -= Time.Delta) <= 0)
            End();
    }

    void Fly(Node target)
    {
        _time += Time.Delta;
        if (_flyTime <= _time)
        {
            (Node.Position, _state, _time) = (target.Position, State.STAND, _standTime);
            return;
        }
        var side = Vector3.Cross(target.Position - Node.Position, Vector3.UnitY);
        if (side.LengthSquared() > 1e-8f)
            side = Vector3.Normalize(side);
        Node.Position = Vector3.Lerp(_from, target.Position, _time / _flyTime) + side * (MathF.Sin(_time * SwaySpeed) * Sway);
    }

    void End()
    {
        (_target, _state) = (null, State.UN_KNOW);
        if (Get<PoolNodePerformer>() is { } pooled)
            pooled.attachNode.FreeSelf(false);
        else
            Node.Destroy();
    }
}

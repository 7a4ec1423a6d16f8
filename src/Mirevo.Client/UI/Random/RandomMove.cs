namespace Mirevo.Client.UI;

/// <summary>Lets an object wander around its position. The further away it is, the more it is pulled back.</summary>
public class RandomMove : Component
{
    const float Pull = .3f;

    public float Speed = 1, Radius = 10;

    /// <summary>Seconds until it turns the other way.</summary>
    public float TurnRefreshMin = .3f, TurnRefreshMax = 2;

    /// <summary>Maximum, in radians per second.</summary>
    public float RotSpeed = 3;

    /// <summary>Only faces left or right instead of rotating.</summary>
    public bool FlipMode;

    float _angle, _nextTurnTime;
    bool _left;

    protected override void HookWake() => _angle = Any(0, MathF.Tau);

    protected override void HookUpdate()
    {
        _nextTurnTime -= Time.Delta;
        if (_nextTurnTime < 0)
            (_nextTurnTime, _left) = (Any(TurnRefreshMin, TurnRefreshMax), Any(0, 1) >= .5f);
        var turn = Any(0, RotSpeed) * Time.Delta;
        _angle = (_angle + (_left ? -turn : turn) + MathF.Tau) % MathF.Tau;
        var way = new Vector3(MathF.Cos(_angle), MathF.Sin(_angle), 0);
        Node.LocalPosition += (way - Node.LocalPosition * (Pull / Radius)) * Speed * Time.Delta;
        if (FlipMode)
            Node.LocalScale = Node.LocalScale with { X = MathF.Abs(Node.LocalScale.X) * (way.X > 0 ? 1 : -1) };
        else
            Node.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(_angle));
    }

    static float Any(float min, float max) => min + (max - min) * System.Random.Shared.NextSingle();
}

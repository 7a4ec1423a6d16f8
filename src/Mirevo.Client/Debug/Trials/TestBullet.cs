namespace Mirevo.Client.Debug;

/// <summary>Flies ahead and turns towards its target, until it is there.</summary>
public class TestBullet : Component
{
    const float Reach = .5f;

    [Optional] public Node? Target;

    /// <summary>How fast it turns.</summary>
    public float Traceability = 3;

    public float LaunchSpeed = 5, Acceleration = 2;

    /// <summary>The slowest and the fastest that it flies.</summary>
    public Vector2 SpeedRange = new(1, 20);

    float _speed;

    protected override void HookStart() => _speed = Math.Clamp(LaunchSpeed, SpeedRange.X, SpeedRange.Y);

    protected override void HookUpdate()
    {
        if (Target == null || Vector3.Distance(Node.Position, Target.Position) < Reach)
        {
            Node.Destroy();
            return;
        }
        _speed = Math.Clamp(_speed + Acceleration * Time.Delta, SpeedRange.X, SpeedRange.Y);
        var ahead = Node.Forward;
        Node.Position += ahead * _speed * Time.Delta;
        var wanted = Vector3.Normalize(Target.Position - Node.Position);
        Node.LookAt(Node.Position + Vector3.Lerp(ahead, wanted, Math.Min(1, Traceability * Time.Delta)));
    }
}

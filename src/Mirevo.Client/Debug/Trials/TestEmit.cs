using System.Collections;

namespace Mirevo.Client.Debug;

/// <summary>Fires bullets that turn towards random targets.</summary>
public class TestEmit : Component
{
    public Node Bullet;
    public List<Node> Targets = [];

    /// <summary>Degrees around the emitter: the middle, and how far it scatters.</summary>
    public float LaunchingAngleDir, LaunchingAngleRange;

    /// <summary>Seconds between bursts.</summary>
    public float Interval = 1;

    public int EmitNum = 1;

    /// <summary>Level, clockwise from ahead.</summary>
    internal static Vector3 DirectionOf(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector3(sin, 0, cos);
    }

    protected override void HookStart()
    {
        Bullet.SetActive(false);
        StartRoutine(Emit());
    }

    IEnumerator Emit()
    {
        while (Targets.Count > 0)
        {
            for (var i = 0; i < EmitNum; i++)
                Launch();
            yield return Wait.Seconds(Interval);
        }
    }

    void Launch()
    {
        var bullet = Bullet.Copy();
        bullet.Position = Node.Position;
        var degrees = LaunchingAngleDir + LaunchingAngleRange * (Rand.Shared.Value() - .5f) + Node.Angles.Y;
        var direction = DirectionOf(degrees);
        bullet.LookAt(bullet.Position + direction);
        bullet.Get<TestBullet>()!.Target = Targets[Rand.Shared.Range(0, Targets.Count)];
        bullet.SetActive(true);
        Log.Info($"{degrees:0},{direction}");
    }
}

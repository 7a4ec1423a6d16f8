namespace Mirevo.Client.Render;

/// <summary>Turns its node about its own axes.</summary>
public class RotateXYZ : Component
{
    /// <summary>Degrees per second.</summary>
    public float XSpeed, YSpeed, ZSpeed;

    protected override void HookUpdate() => Node.Turn(new Vector3(XSpeed, YSpeed, ZSpeed) * Time.Delta);
}

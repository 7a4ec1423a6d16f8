namespace Mirevo.Client.Render;

/// <summary>Lies another way each time it is shown.</summary>
public class RandomRotation : Component
{
    protected override void HookEnable() => Node.LocalAngles = new Vector3(0, 0, Rand.Shared.Range(0, 360));
}

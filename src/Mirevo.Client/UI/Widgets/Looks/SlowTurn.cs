namespace Mirevo.Client.UI;

/// <summary>Turns its node all the time, like the light behind rewards.</summary>
public class SlowTurn : Component
{
    public float DegreesPerSecond = 12;

    protected override void HookUpdate() => Node.LocalAngles += new Vector3(0, 0, -DegreesPerSecond * Time.Delta);
}

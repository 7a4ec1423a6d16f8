namespace Mirevo.Client.Battle;

/// <summary>How a thrown thing flies: along a line, and aside from it and back.</summary>
[Authored]
public class ParabolaMoveConfigData
{
    /// <summary>Degrees to which it may swing: 0 is to the right of the line, 90 above it.</summary>
    public float minRotate, maxRotate;

    /// <summary>Its speed aside at the beginning.</summary>
    public float minInitSpeed, maxInitSpeed;

    /// <summary>Speed and acceleration along the line.</summary>
    public float flySpeed, flyASpeed;

    /// <summary>Seconds for a distance. Without any speed it is there at once.</summary>
    public float TimeFor(float distance)
    {
        if (distance <= 0)
            return 0;
        if (flyASpeed > 0)
            return (MathF.Sqrt(flySpeed * flySpeed + 2 * flyASpeed * distance) - flySpeed) / flyASpeed;
        return flySpeed > 0 ? distance / flySpeed : 0;
    }
}

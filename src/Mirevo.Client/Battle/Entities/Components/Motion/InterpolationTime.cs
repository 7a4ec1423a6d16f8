namespace Mirevo.Client.Battle;

/// <summary>Seconds in which a node changes: all, and gone by.</summary>
public struct InterpolationTime : IEntityData
{
    public float time;
    public float currentTime;
}

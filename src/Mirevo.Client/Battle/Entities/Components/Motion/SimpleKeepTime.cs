namespace Mirevo.Client.Battle;

/// <summary>Seconds of a simple animation: gone by, and all.</summary>
public struct SimpleKeepTime : IEntityData
{
    public float interpolationTime;
    public float time;
}

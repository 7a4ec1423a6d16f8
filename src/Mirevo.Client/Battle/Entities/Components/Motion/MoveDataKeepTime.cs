namespace Mirevo.Client.Battle;

/// <summary>Seconds of a move: gone by, and all.</summary>
public struct MoveDataKeepTime : IEntityData
{
    public float interpolationTime;
    public float totalTime;
}

namespace Mirevo.Client.Battle;

/// <summary>The way of a ship.</summary>
public struct ChuanMoveData : IEntityData
{
    /// <summary>Seconds.</summary>
    public float totalTime, currentTime;
    public Vector3 startPosition, targetPosition;
}

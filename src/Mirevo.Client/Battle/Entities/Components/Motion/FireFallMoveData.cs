namespace Mirevo.Client.Battle;

/// <summary>Makes a move a jump. Below 0 the speed follows from the time.</summary>
public struct FireFallMoveData : IEntityData
{
    public float initSpeed;
}

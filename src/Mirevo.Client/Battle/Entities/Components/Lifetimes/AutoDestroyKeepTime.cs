namespace Mirevo.Client.Battle;

/// <summary>Seconds left until it goes by itself.</summary>
public struct AutoDestroyKeepTime : IEntityData
{
    public float destroyTime;
    public bool isUsedPool;
}

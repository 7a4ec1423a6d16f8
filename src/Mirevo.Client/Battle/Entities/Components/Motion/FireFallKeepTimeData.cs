namespace Mirevo.Client.Battle;

/// <summary>The arc of a skill object.</summary>
public struct FireFallKeepTimeData : IEntityData
{
    public float keepTime;
    public float currentTime;
    public float initSpeed;
    public bool isUseSelfGrivateSpeed;
    public float grivateSpeed;
}

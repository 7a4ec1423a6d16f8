namespace Mirevo.Client.Battle;

/// <summary>An effect between two figures.</summary>
public struct WithSourceEffectInfoData : IEntityData
{
    public int configIndex;
    public int index;
    public Entity targetEntity;
    public Entity attachEntity;
}

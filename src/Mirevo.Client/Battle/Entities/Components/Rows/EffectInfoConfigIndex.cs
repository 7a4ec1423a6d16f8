namespace Mirevo.Client.Battle;

/// <summary>Row of the effects; -1 for none.</summary>
public struct EffectInfoConfigIndex : IEntityData
{
    public int configIndex;
}

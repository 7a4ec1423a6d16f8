namespace Mirevo.Client.Battle;

/// <summary>A guardian. Index 1 if it guards somebody else.</summary>
public struct ChenLunShouWeiInfo : IEntityData
{
    public int configIndex;
    public int index;
}

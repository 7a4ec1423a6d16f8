namespace Mirevo.Client.Battle;

/// <summary>The player on whose board the thing is drawn.</summary>
public struct AreaOwner : IEntityData
{
    public int index;
}

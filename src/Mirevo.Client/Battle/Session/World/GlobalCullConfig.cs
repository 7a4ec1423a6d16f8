namespace Mirevo.Client.Battle;

/// <summary>How many things the camera can leave out of the picture.</summary>
public struct GlobalCullConfig : IEntityData
{
    public int maxCount;
}

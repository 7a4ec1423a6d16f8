namespace Mirevo.Client.Battle;

/// <summary>How a <see cref="Position"/> becomes a place in the scene. Without this the thing is not moved.</summary>
public struct RefreshTrans : IEntityData
{
    public enum Type { SCENE_GRID, BAG, SCENE, SHARED_1, SHARED_2 }

    public Type type;
}

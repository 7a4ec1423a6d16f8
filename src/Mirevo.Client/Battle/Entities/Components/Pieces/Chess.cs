namespace Mirevo.Client.Battle;

/// <summary>A piece of a player, or the copy of one that a team mate shares.</summary>
public struct Chess : IEntityData
{
    public bool isSharedPosition;
    public Entity attachSharedEntity;
    public int ownerId;
}

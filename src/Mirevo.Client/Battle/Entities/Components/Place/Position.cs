namespace Mirevo.Client.Battle;

/// <summary>Where a thing of the battle is, in board cells. What that means in the scene says <see cref="RefreshTrans"/>.</summary>
public struct Position : IEntityData
{
    public Vector3 position;
    public Vector3 lastPosition;
    public byte version;
}

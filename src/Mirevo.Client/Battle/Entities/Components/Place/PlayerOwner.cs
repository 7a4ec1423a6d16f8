namespace Mirevo.Client.Battle;

/// <summary>The player whose piece it is; 8 for nobody.</summary>
public struct PlayerOwner : IEntityData
{
    public int playerIndex;
}

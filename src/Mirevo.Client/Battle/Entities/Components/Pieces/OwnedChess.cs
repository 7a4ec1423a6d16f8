namespace Mirevo.Client.Battle;

/// <summary>On what shows a piece: that piece.</summary>
public struct OwnedChess : IEntityData
{
    public Entity sourceChess;
}

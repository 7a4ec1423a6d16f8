namespace Mirevo.Client.Battle;

/// <summary>On the ghost of the next opponent's piece: what shows that piece on its own board.</summary>
public struct ForeastChess : IEntityData
{
    public Entity attachChessEntity;
}

namespace Mirevo.Client.Battle;

/// <summary>On a piece: the thing that shows it.</summary>
public struct ChessCharacterData : IStateData
{
    public Entity chessDataEntity;
}

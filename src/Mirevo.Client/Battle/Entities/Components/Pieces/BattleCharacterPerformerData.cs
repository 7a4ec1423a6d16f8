namespace Mirevo.Client.Battle;

/// <summary>On a piece that fights: its fighters on both boards.</summary>
public struct BattleCharacterPerformerData : IEntityData
{
    public Entity selfPerformerEntity;
    public Entity enemyPerformerEntity;
}

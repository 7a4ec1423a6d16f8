namespace Mirevo.Client.Battle;

/// <summary>A piece leaves the board while the player builds.</summary>
public class RemoveBattleChessListener : PlayerDataListener
{
    protected override bool IsMeant(in PlayerDataUpdateEvent news) =>
        BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION
        && news is { DataType: PlayerDataUpdateEvent.Type.BattleCardChange, OperateTp: PlayerDataUpdateEvent.OperateType.Remove };
}

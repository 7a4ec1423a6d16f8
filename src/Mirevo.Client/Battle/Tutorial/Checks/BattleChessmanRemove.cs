namespace Mirevo.Client.Battle;

/// <summary>A piece has left the board.</summary>
public class BattleChessmanRemove : PlayerNewsCheck
{
    protected override bool IsMeant(in PlayerDataUpdateEvent news) =>
        news is { DataType: PlayerDataUpdateEvent.Type.BattleCardChange, OperateTp: PlayerDataUpdateEvent.OperateType.Remove };
}

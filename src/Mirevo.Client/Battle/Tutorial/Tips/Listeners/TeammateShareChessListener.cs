namespace Mirevo.Client.Battle;

/// <summary>The team mate gives a piece away.</summary>
public class TeammateShareChessListener : PlayerDataListener
{
    protected override ChessPlayerBridge? Whose => BattleLogicHelper.HostPlayer?.Teammate;

    protected override bool IsMeant(in PlayerDataUpdateEvent news) => news.DataType == PlayerDataUpdateEvent.Type.GiveCard;
}

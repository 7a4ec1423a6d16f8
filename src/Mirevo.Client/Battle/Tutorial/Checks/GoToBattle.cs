namespace Mirevo.Client.Battle;

/// <summary>The board has changed.</summary>
public class GoToBattle : PlayerNewsCheck
{
    protected override bool IsMeant(in PlayerDataUpdateEvent news) => news.DataType == PlayerDataUpdateEvent.Type.BattleCardChange;
}

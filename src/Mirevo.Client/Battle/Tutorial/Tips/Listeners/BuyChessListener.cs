namespace Mirevo.Client.Battle;

/// <summary>The player buys a piece.</summary>
public class BuyChessListener : PlayerDataListener
{
    protected override bool IsMeant(in PlayerDataUpdateEvent news) => news.DataType == PlayerDataUpdateEvent.Type.Buy;
}

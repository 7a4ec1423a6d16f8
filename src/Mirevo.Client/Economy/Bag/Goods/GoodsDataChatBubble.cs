namespace Mirevo.Client.Economy;

public class GoodsDataChatBubble(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override string ModelPath => "Chat/Bubble/" + ModelRes;

    public override string HighModelPath => ModelPath;
}

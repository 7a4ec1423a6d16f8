namespace Mirevo.Client.Economy;

public class GoodsDataDanmaku(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override string ModelPath => "Chat/Danmaku/" + ModelRes;

    public override string HighModelPath => ModelPath;
}

namespace Mirevo.Client.Economy;

public class GoodsDataPicFrame(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override string HighModelPath => ModelPath;
}
